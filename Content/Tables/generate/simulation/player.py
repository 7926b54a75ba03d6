"""What a player does with the time of a session."""

from collections import Counter

from names import BUNS, ENERGY, EXPERIENCE, GEMS, PARCELS, POINTS, TOKENS

from .account import Account, hero_power, make_piece
from .battle import fight, hero_fighter, monsters_of
from .tables import CONST, GROWTH, HEROES, LEVELS, RESOURCES, T, articles, pick, whole

MOVE_SECONDS, CHEST_SECONDS, TAP_SECONDS, BATTLE_SPEED, BATTLE_EXTRA = 3.2, 3, 2, 4, 14
ERRANDS = 0.1  # the part of a session that goes by in screens
BLOCKS_PER_MOVE = (3, 3, 3, 3, 3, 3, 6, 6, 8, 14)  # measured on the board, tenth by tenth
BLOCKS_PER_CHEST = 9
MATCHES_PER_MOVE, SPECIALS_PER_MOVE = 2.0, 0.07  # as tasks count them
CASCADES_PER_MOVE = {2: 0.24, 3: 0.1}  # by their least length
MOVES_PER_BATTLE = 20  # the rhythm between board and battles

# the steps that a player notices
MILESTONES = ("level", "hero", "hero level", "chapter", "floor", "chest level", "talent", "room", "gear")


class Player(Account):
    # -- the board and its chests --
    def play_board(self):
        for _ in range(MOVES_PER_BATTLE):
            if not self.pay(PARCELS, 1):
                return
            self.seconds -= MOVE_SECONDS
            self.count_task("Match", MATCHES_PER_MOVE)
            self.count_task("MatchSpecific", SPECIALS_PER_MOVE)
            for length, count in CASCADES_PER_MOVE.items():
                self.count_task("MatchContinuous", count, length)
            self.pips += self.rng.choice(BLOCKS_PER_MOVE)
            while self.pips >= BLOCKS_PER_CHEST:
                self.pips -= BLOCKS_PER_CHEST
                self.open_chest()

    def open_chest(self):
        self.seconds -= CHEST_SECONDS
        self.mark("chests")
        row = T["TreasureOutput"][self.chest]
        quality, slot = pick(self.rng, row["outputQuality"]), pick(self.rng, row["outputPosition"])
        level = whole(self.rng, LEVELS[self.level]["equipmentOutputLevel"])
        piece = make_piece(self.rng, slot, level, quality)
        share = 1 + T["Strengthen"][slot * 1000 + self.slots[slot][0]]["percentAddition"]  # belongs to the slot
        piece["attributes"] = {key: value * share for key, value in piece["attributes"].items()}
        piece["power"] *= share
        worn = self.gear.get(slot)
        if not worn or piece["power"] > worn["power"]:
            self.gear[slot], piece = piece, worn
            self.mark("gear")
        if piece:
            self.gain(articles(T["EquipmentLevel"][piece["level"]]["breakdownOutput"]))
        self.count_task("OpenBox")

    # -- battles --
    def battle(self):
        """The newest chapter when there is hope, else the one before it, for its rewards; before all, the one of the task."""
        team = list(self.team())
        power = sum(hero_power(own) for _, _, _, own in team)
        last = max(T["Level"])
        level = self.chapter if self.chapter <= last and power > 1.04 * self.lost_with else max(1, self.chapter - 1)
        level = self.street_of_task() or level
        if not self.pay(*articles([T["Level"][level]["enterConsume"]])[0]):
            return False
        won, seconds, fallen = self.defend(level, team)
        self.seconds -= seconds / BATTLE_SPEED + BATTLE_EXTRA
        self.mark("battles")
        for id in fallen:
            self.count_task("KillSubtypeOfMonster", what=T["Monster"][id]["objectSubType"])
            drops = T["MonsterLevel"][level]["randomOutputKill"]
            for drop, factor in zip(drops, T["Monster"][id]["randomOutputKillParam"], strict=True):
                amount = drop["rate"] * factor
                self.gain([(drop["id"], int(amount) + (self.rng.random() < amount % 1))])
        if won:
            self.gain(articles(T["Level"][level]["completeReward"]))
            if level == self.chapter:
                self.chapter += 1
                self.lost_with = 0
                self.mark("chapter")
                self.count_task("PassLevel", what=level)
        elif level == self.chapter:
            self.lost_with = power
            self.stuck[f"chapter {level}"] += 1
        return True

    def street_of_task(self):
        """The last one won whose leader the task asks for; 0 when there is none."""
        return (self.chapter - 1) // 5 * 5 if self.asks_for("KillSubtypeOfMonster", 3) else 0

    def defend(self, level, team):
        """Whether the chapter was won, after how many seconds, and who has fallen."""
        crowd = list(monsters_of(level, self.rng))
        heroes = [hero_fighter(id, own, hero_level) for _, id, hero_level, own in team]
        won, seconds = fight(self.rng, heroes, [enemy for _, enemy in crowd], LEVELS[self.level]["wallBlood"])
        return won, seconds, [id for id, enemy in crowd if enemy.left <= 0]

    def storm(self, team):
        """Whether the next floor was won, and after how many seconds."""
        row = T["Tower"][self.floor]
        lineup = zip(row["enemyLineup"], row["enemyLineupLevel"], strict=True)
        enemies = [hero_fighter(id, self.attributes(id, level), level) for id, level in lineup]
        return fight(self.rng, [hero_fighter(id, own, level) for _, id, level, own in team], enemies)

    def climb(self):
        while self.floor in T["Tower"]:
            team = list(self.team())
            power = sum(hero_power(own) for _, _, _, own in team)
            if power < 1.04 * self.tower_lost_with:
                return
            won, seconds = self.storm(team)
            self.seconds -= seconds / BATTLE_SPEED + BATTLE_EXTRA
            if not won:
                self.tower_lost_with = power
                return
            self.gain(articles(T["Tower"][self.floor]["reward"]))
            self.floor += 1
            self.mark("floor")

    # -- growing --
    def improve(self):
        self.recruit_and_upgrade()
        best = [id for _, id, _, _ in self.team()]
        while True:
            ready = [id for id in best if self.heroes[id][1] >= GROWTH[self.heroes[id][0]]["upgradePiecesCost"] > 0]
            ready.sort(key=lambda id: self.heroes[id][0])
            row = GROWTH[self.heroes[ready[0]][0]] if ready else None
            if not row or not self.pay(*articles([row["upgradeOtherCost"]])[0]):
                break
            self.heroes[ready[0]][1] -= row["upgradePiecesCost"]
            self.heroes[ready[0]][0] += 1
            self.seconds -= TAP_SECONDS
            self.mark("hero level")
            self.count_task("UpgradeHero")
        while self.talents + 1 in T["Talent"] and T["Talent"][self.talents + 1]["playerLevel"] <= self.level \
                and self.pay(*articles([T["Talent"][self.talents + 1]["normalConsume"]])[0]):
            self.talents += 1
            self.learned(self.talents)
        while self.great < len(self.great_rows()) and self.great_rows()[self.great]["playerLevel"] <= self.level \
                and self.pay(*articles([self.great_rows()[self.great]["greatConsume"]])[0]):
            self.great += 1
            self.learned()
        self.strengthen()

    def learned(self, talent=0):
        self.seconds -= TAP_SECONDS
        self.mark("talent")
        self.count_task("UpgradeGene", what=talent)

    def strengthen(self):
        while self.gear:
            slot = min(self.gear, key=lambda slot: self.slots[slot][0])
            level, chance = self.slots[slot]
            row = T["Strengthen"][slot * 1000 + level]
            if level >= 100 or not self.pay(*articles(row["consume"])[0]):
                return
            self.seconds -= TAP_SECONDS / 2
            if self.rng.random() > chance:
                self.slots[slot][1] += row["increaseRate"]
                continue
            after = T["Strengthen"][slot * 1000 + level + 1]
            self.slots[slot] = [level + 1, after["successRate"]]
            factor = (1 + after["percentAddition"]) / (1 + row["percentAddition"])
            piece = self.gear[slot]
            piece["attributes"] = {key: value * factor for key, value in piece["attributes"].items()}
            piece["power"] *= factor
            self.mark("strengthened")

    def recruit_and_upgrade(self):
        """Tokens go to both, a third of them to heroes; first to what the task asks for."""
        if self.asks_for("Lottery"):
            self.recruit()
        while True:
            cost = T["TreasureOutput"][self.chest]["upgradeConsume"]["count"]
            if self.tokens_for_heroes <= self.tokens_for_chest / 2 + 12:
                if not self.recruit():
                    return
            elif self.chest < len(T["TreasureOutput"]) and self.pay(TOKENS, cost):
                self.chest += 1
                self.tokens_for_chest += cost
                self.mark("chest level")
            elif self.chest < len(T["TreasureOutput"]) or not self.recruit():
                return

    def recruit(self):
        if self.now > self.board_until or not any(HEROES[slot[0]]["quality"] > 3 and not slot[3] for slot in self.board):
            self.fixed += any(slot[3] for slot in self.board)
            self.new_board()
        drawn = sum(slot[3] for slot in self.board)
        item, count = ((610, 611), (615, 616), (617, 618))[min(drawn, 2)]
        if not self.pay(CONST[item], CONST[count]):
            return False
        self.tokens_for_heroes += CONST[count]
        slot = self.board[self.order[drawn]]
        slot[3] = True
        self.gain([(slot[0], slot[1]), (POINTS, slot[2])])
        self.seconds -= 2 * TAP_SECONDS
        self.count_task("Lottery")
        return True

    def new_board(self):
        fixed = list(T["FixedLottery"].values())
        if self.fixed < len(fixed):
            row = fixed[self.fixed]
            heroes, self.order = row["freshCombination"], row["lotteryOrder"]
        else:
            due = self.pity >= CONST[606]
            rows = list(T["Lottery"].values())
            row = self.rng.choices(rows, [row["weight"] + due * row["weightAddition"] for row in rows])[0]
            self.pity *= not due
            heroes = [pick(self.rng, T["SpecialOutput"][id]["weightOutput"]) for id in row["freshCombination"]]
            self.order = self.rng.sample(range(len(heroes)), len(heroes))
        self.board = [[hero, whole(self.rng, span), points, False]
                      for hero, span, points in zip(heroes, row["piecesNum"], row["purchasePointReward"], strict=True)]
        self.board_until = self.now + CONST[603]
        self.pity += 1

    # -- what time and the calendar bring --
    def catch_up(self):
        """Energy, idle output and training since the last time."""
        gap = LEVELS[self.level]["strengthRestoreGapTime"]
        points = int((self.now - self.energy_from) // gap)
        self.energy_from += points * gap
        back = max(0, min(points, self.energy_limit() - self.items[ENERGY]))
        self.gain([(ENERGY, back)])

    def collect(self):
        row = T["Level"][min(self.chapter, max(T["Level"]))]
        steps = int((self.now - self.offline_from) // row["outputTime"])
        if steps:
            pool = Counter()
            for _ in range(steps):
                pool[pick(self.rng, row["randomOutputA"])] += whole(self.rng, row["randomOutputCountA"])
            self.gain(pool.items())
            self.offline_from = self.now
        for id, seat in self.rooms.items():
            room = T["SecretRoom"][id]
            if seat and self.now - seat[1] >= room["outputTime"] * room["outputLimit"]:
                self.gain([(seat[0], room["outputLimit"])])
                seat = None
            if not seat:
                busy = {other[0] for other in self.rooms.values() if other}
                free = [id for _, id, _, _ in self.team() if id not in busy]
                self.rooms[id] = (free[0], self.now) if free else None
        room = T["SecretRoom"].get(len(self.rooms) + 1)
        if room and self.pay(room["unlockConsumeType"], room["unlockConsume"]):
            self.rooms[room["id"]] = None
            self.mark("room")

    def calendar(self, hour):
        """Once a day each: sign-in, supper, the chapter's gift, the month card, passes."""
        def once(key, rewards):
            if (self.day, key) not in self.claimed:
                self.claimed.add((self.day, key))
                self.gain(articles(rewards) if rewards and isinstance(rewards[0], dict) else rewards)

        sign_in = [row for row in T["ActivityReward"].values() if row["activityId"] == 1]
        if self.day <= len(sign_in):
            once("sign-in", sign_in[self.day - 1]["reward"])
        for id, row in T["FixedTimeReward"].items():
            if row["startTime"] <= hour <= row["endTime"]:
                once(f"supper {id}", row["reward"])
        chapter = T["Chapter"][min(self.chapter, max(T["Chapter"]))]
        for time in range(CONST[2009]):
            once(f"gift {time}", chapter["dailyGiftReward"])
        once("free", [(CONST[2104], CONST[2105])])
        if self.card_until >= self.day:
            once("card", [(GEMS, CONST[2102])])
        if self.vip():
            once("vip", T["Vip"][self.vip()]["dailyGiftReward"])
        for id in self.purchases.get(self.day, ()):
            if (0, id) not in self.claimed:
                self.claimed.add((0, id))
                self.buy(id)

    def buy(self, id):
        row = T["Purchase"][id]
        self.recharge += row["vipExp"]
        self.gain(articles(row["reward"]))
        if id in T["RecommendGift"]:
            self.gain(articles(T["RecommendGift"][id]["giftReward"]))
        if row["type"] == 3:
            self.card_until = self.day + CONST[2101]
        if row["type"] == 9:
            self.extra_seats += 1

    def passes(self):
        """The free tracks, and what waiting online brings."""
        for id, row in T["GrowthFund"].items():
            if self.energy_spent >= row["consumeVitality"] and ("growth", id) not in self.claimed:
                self.claimed.add(("growth", id))
                self.gain(articles(row["freeRewards"]))
        for id, row in T["LevelFund"].items():
            if self.level >= row["needLevel"] and ("level", id) not in self.claimed:
                self.claimed.add(("level", id))
                self.gain(articles(row["freeRewards"]))
        for id, row in T["ActivityReward"].items():
            if row["activityId"] == 2 and self.online >= row["onlineTime"] and (self.day, id) not in self.claimed:
                self.claimed.add((self.day, id))
                self.gain(articles(row["reward"]))

    def shop(self):
        """Buys what is running low with copper and left-over gems; points buy pieces."""
        if self.now - self.shop_from < 1800 and self.shop_from:
            return
        self.shop_from = self.now
        for shelf in range(1, 10):
            row = self.rng.choice([row for row in T["FairShop"].values() if row["refreshGroup"] == shelf])
            (goods, count), (currency, price) = articles([row["goods"], row["price"]])
            room = T["SecretRoom"].get(len(self.rooms) + 1)  # the next one is saved for
            spare = room["unlockConsume"] if room and room["unlockConsumeType"] == currency else 0
            wanted = goods not in RESOURCES or self.items[goods] < 5 * count
            if wanted and not row["adBuy"] and self.items[currency] - price >= spare:
                self.pay(currency, price)
                self.gain([(self.special(goods), count)])
                self.seconds -= TAP_SECONDS
        for goods in self.rng.sample(list(T["BonusPointShop"].values()), 3):
            if self.pay(POINTS, goods["price"]["count"]):
                self.gain([(self.special(goods["goods"]["id"]), goods["goods"]["count"])])

    def special(self, id):
        return pick(self.rng, T["SpecialOutput"][id]["weightOutput"]) if id in T["SpecialOutput"] else id

    # -- a session --
    def play(self, hour, minutes):
        self.now = max(self.now, ((self.day - 1) * 24 + hour) * 3600)
        self.seconds = minutes * 60 * (1 - ERRANDS)
        before = Counter(self.marks)
        self.catch_up()
        self.calendar(hour)
        self.collect()
        while self.seconds > 0:
            left = self.seconds
            self.climb()
            self.shop()
            self.improve()
            if self.items[PARCELS]:
                self.play_board()
            self.battle()
            passed = left - self.seconds
            self.now += passed
            self.online += passed
            self.catch_up()
            self.passes()
            if passed < 5:
                self.stuck["nothing to do, minutes"] += round(self.seconds / 60)
                break
            if not self.items[PARCELS]:
                self.stuck["no parcels"] += 1
        steps = self.marks - before
        return sum(steps[what] for what in MILESTONES), self.nearest()

    def nearest(self):
        """How far the goal has come that is closest to being reached."""
        done = sum(row["needExp"] for id, row in LEVELS.items() if id < self.level)
        shares = [(self.items[EXPERIENCE] - done) / LEVELS[self.level]["needExp"],
                  self.items[TOKENS] / T["TreasureOutput"][self.chest]["upgradeConsume"]["count"]]
        for _, id, level, _ in self.team():
            if level < len(GROWTH):
                row = GROWTH[level]
                shares.append(min(self.heroes[id][1] / row["upgradePiecesCost"], self.items[BUNS] / row["upgradeOtherCost"]["count"]))
        return max(share for share in shares if share < 1) if any(share < 1 for share in shares) else 1
