"""Skills with the bullets, buffs and effects they use. A skill is one of a few moves; its numbers grow by level."""

from names import CASTER_ATTACK, CASTER_HEALTH, MORE_DEFENCE, MORE_MOVE_SPEED
from rows import TextBlock, add

text = TextBlock(300300000)


SIZZLE, HUM, CRACKER, CHIME, OMEN = (
    "sfx_skill_sizzle", "sfx_skill_beam", "sfx_skill_cracker", "sfx_skill_petal", "sfx_skill_omen")

# kinds of skills, which buffs ask for
KIND_HERO_ATTACK, KIND_MONSTER_ATTACK, KIND_MONSTER_SKILL = 1, 2, 3

# kinds of buffs; what a bonus card gives stays, whatever ends boons and harm
HEAL, BOON, HARM, CARD = 1, 2, 3, 4

# when buffs act
HITS, HAS_HIT, WAS_HIT, IS_STRUCK, DIES, BUFF_ENDS, EVERY, HAS_BUFF, HEALTH_BELOW, BY_CHANCE = range(1, 11)

HITS_ENEMIES, HITS_MATES, HITS_TARGET = "10", "100", "10000"
STRAIGHT, SPIRAL, TRACKING, HEAL_CHAIN, BEAM_OF_CASTER = range(1, 6)
CIRCLE, LANE, FAN = 1, 2, 3  # warnings on the ground

# the hero levels at which the two skills gain a level
SKILL_LEVELS = {1: (1, 10, 25), 2: (5, 15, 30)}
GROWTH = (1.0, 1.3, 1.7)

EFFECTS = {
    "slash": (1, "VFX_Slash", 0.5), "flash": (2, "VFX_Flash", 0.6), "burn": (3, "VFX_Burn", 0),
    "stun": (4, "VFX_Stun", 0), "slow": (5, "VFX_Slow", 0), "shield": (6, "VFX_Shield", 0),
    "power": (7, "VFX_Power", 0), "haste": (8, "VFX_Haste", 0), "heal": (9, "VFX_Heal", 0.8),
    "taunt": (10, "VFX_Taunt", 0.8), "smash": (11, "VFX_Smash", 0.6), "drum": (12, "VFX_Drum", 0.8),
    "glue": (13, "VFX_Glue", 0), "burst": (14, "VFX_Burst", 0.5), "drain": (15, "VFX_Drain", 0), "clean": (16, "VFX_Clean", 0.8),
    "crack": (17, "VFX_Crack", 0.6), "quick": (18, "VFX_Quick", 0.8),
    "paint": (19, "VFX_Paint", 0), "sweep": (20, "VFX_Sweep", 0.5), "dawn": (21, "VFX_Dawn", 0.9),
}

(ARROW, LANTERN, INK, KITE, BEAD, STAR, WAVE, PUDDLE, LIGHT, PETAL, SPIT, KNIFE, BEAM, BURST, STROKE, SOUND_WAVE,
 SLEEVE) = range(1, 18)

DAMAGE_GROWS = text("伤害提高 {0}%", "Damage +{0}%")
HEALING_GROWS = text("治疗量提高 {0}%", "Healing +{0}%")
EFFECT_GROWS = text("效果提高 {0}%", "Effect +{0}%")


def effect(name):
    return EFFECTS[name][0] if name else 0


def buff(id, script, parameters, seconds, kind, show=None, when=None, **more):
    """A buff that acts once, or when all its conditions are met: {EVERY: (2, 0), BY_CHANCE: (0.3,)}."""
    conditions = ",".join(f"[{','.join(map(str, values))}]" for values in when.values()) if when else ""
    add("Buff", id, name=f"{script} {parameters}", maxLayers=1, objectType=kind, overlayType=1, scriptId=script,
        effectParam=parameters, durationTime=seconds, effectName=effect(show), isLoop=seconds > 1,
        triggerConditions=list(when or ()), triggerConditionParams=conditions, **more)
    return id


def every(seconds):
    return {EVERY: (seconds, 0)}


def params(*values):
    """A buff's parameters: numbers, or the ids of other rows."""
    return f"[{','.join(map(str, values))}]"


def bullet(id, look, damage, speed, **more):
    row = {"bulletType": STRAIGHT, "lifeTime": 2.5, "damageInterval": 5, "bulletCollisionLayer": HITS_ENEMIES,
           "hitSound": "sfx_skill_arrow_hit"}
    add("Bullet", id, blueprintId=look, damageScale=round(damage, 2), speed=speed, **(row | more))
    return id


def burst(id, damage, **more):
    """What bursts where it is, and hurts all around."""
    return bullet(id, BURST, damage, 0, lifeTime=0.4, penetrateCount=20, initSound=CRACKER, hitSound="", **more)


def skill(id, **values):
    row = {"level": 1, "maxLevel": 1, "bulletWaveCount": 1, "skillTriggerStage": 4, "skillAnimName": "attack",
           "skillForward": 0.3, "isInitiative": True}
    add("Skill", id, **(row | values))
    return id


class Move:
    """What a hero skill does; `at` gives the fields of its skill row for one level."""

    grows = DAMAGE_GROWS

    def __init__(self, cd, sound, **settings):
        self.cd, self.sound, self.settings = cd, sound, settings

    def at(self, id, growth):
        raise NotImplementedError


class Strike(Move):
    """Blows on enemies around the hero; `also` is a buff that stays on them, and `last` bursts when that ends."""

    def at(self, id, growth):
        damage, count, reach, also, last = (self.settings.get(key) for key in ("damage", "count", "reach", "also", "last"))
        if last and not also:
            raise ValueError(f"skill {id}: `last` bursts when `also` ends, and there is no `also`")
        buffs = []
        if also:
            script, parameters, seconds, show, pause = also
            buffs.append(buff(id * 10 + 1, script, parameters, seconds, HARM, show, every(pause) if pause else None))
        if last:
            shot = params(burst(id * 10 + 2, round(last * growth, 2)))
            buffs.append(buff(id * 10 + 2, "ShootBullet", shot, seconds, HARM, when={BUFF_ENDS: ()}))
        return {"scriptId": 1, "targetRule": 8, "rangeParam": reach, "targetCount": count,
                "damageScale": round(damage * growth, 2), "buffs": buffs, "effectName": effect(self.settings.get("show", "slash"))}


class Volley(Move):
    """A fan of flying things; `sparks` fly on in all directions where one ends."""

    def at(self, id, growth):
        s = self.settings
        flight = {key: s[key] for key in ("penetrateCount", "rotationSpeed", "lifeTime") if key in s}
        if "sparks" in s:
            spark = bullet(id * 10 + 1, BEAD, s["damage"] * growth / 5, 9, lifeTime=0.3, initSound=CRACKER)
            flight |= {"deadBullet": spark, "deadBulletCount": s["sparks"], "separateAngle": 360 // s["sparks"]}
        return {"scriptId": 2, "targetRule": 1, "bulletPerWave": s["count"], "bulletGapAngle": s.get("gap", 12),
                "bulletWaveCount": s.get("waves", 1), "waveInterval": 0.35,
                "bulletId": bullet(id, s["look"], s["damage"] * growth, s.get("speed", 14), **flight)}


class Whirl(Move):
    """Things that wind outward around the hero and fly on."""

    def at(self, id, growth):
        s = self.settings
        return {"scriptId": 2, "targetRule": 1, "bulletPerWave": s["count"], "bulletGapAngle": 360 // s["count"],
                "bulletId": bullet(id, s["look"], s["damage"] * growth, 0, bulletType=SPIRAL, penetrateCount=3, lifeTime=3,
                                   maxSpiralRadius=4, spiralCircleCount=1, rotSpeed=240)}


class Ray(Move):
    """A beam that holds on to one enemy and hurts all who stand in it."""

    def at(self, id, growth):
        s = self.settings
        dazed = buff(id * 10 + 1, "Vertigo", "", s["stuns"], HARM, "stun")
        return {"scriptId": 2, "targetRule": 3, "bulletPerWave": 1,
                "bulletId": bullet(id, s["look"], s["damage"] * growth, 0, bulletType=BEAM_OF_CASTER, lifeTime=s["seconds"],
                                   damageInterval=0.4, intervalType=1, penetrateCount=999, buffOnCollision=[dazed],
                                   initSound=HUM, hitSound=SIZZLE)}


class Overhead(Move):
    """Something above the hero shoots up the street for a while, whatever he does himself."""

    def at(self, id, growth):
        s = self.settings
        shooting = skill(id * 10 + 1, objectType=id // 10, name="", scriptId=2, targetRule=0, cd=999, bulletPerWave=s["count"],
                         bulletGapAngle=s["gap"], bulletWaveCount=s["seconds"], waveInterval=1,
                         bulletId=bullet(id, s["look"], s["damage"] * growth, 16, penetrateCount=1, initSound="sfx_skill_slj"))
        return {"scriptId": 1, "targetRule": 6,
                "buffs": [buff(id * 10 + 1, "ReleaseSkill", "", s["seconds"], BOON, s["show"], learnSkill=shooting)]}


class Fall(Move):
    """Things that come down right on several enemies."""

    def at(self, id, growth):
        s = self.settings
        return {"scriptId": 5, "targetRule": 8, "rangeParam": s.get("reach", 12), "targetCount": s["count"],
                "bulletPerWave": s["count"], "bulletWaveCount": s.get("waves", 1), "waveInterval": 0.5,
                "bulletId": bullet(id, s["look"], s["damage"] * growth, 0, lifeTime=0.6, bulletCollisionLayer=HITS_TARGET,
                                   buffOnCollision=[IMPACT], hitSound="sfx_skill_explosion")}


class Ground(Move):
    """An area that keeps hurting whoever stands in it."""

    def at(self, id, growth):
        s = self.settings
        buffs = [buff(id * 10 + 1, "Modifier", params(MORE_MOVE_SPEED, -0.4), 1, HARM, "slow")] if s.get("slows") else []
        return {"scriptId": 3, "targetRule": 3, "bulletPerWave": s.get("count", 1), "bulletGenerateRange": 2,
                "bulletId": bullet(id, s["look"], s["damage"] * growth, 0, lifeTime=s.get("seconds", 3), damageInterval=0.5,
                                   intervalType=1, penetrateCount=999, buffOnCollision=buffs, hitSound=SIZZLE)}


class Mend(Move):
    """Heals the mates that need it most, by the hero's attack; `cleans`: and takes all harm off them."""

    grows = HEALING_GROWS

    def at(self, id, growth):
        s = self.settings
        amount = params(CASTER_ATTACK, round(s["amount"] * growth, 2))
        when = every(s["every"]) if "every" in s else None
        buffs = [buff(id * 10 + 1, "HealByAttribute", amount, s.get("seconds", 0.8), HEAL, "heal", when)]
        if s.get("cleans"):
            buffs.append(buff(id * 10 + 2, "EndBuffByType", params(HARM), 0.8, HEAL, "clean"))
        return {"scriptId": 1, "targetRule": 5, "rangeParam": 15, "targetCount": s["count"], "buffs": buffs}


class Chain(Move):
    """A petal that heals the mate who needs it most, and goes on to the others."""

    grows = HEALING_GROWS

    def at(self, id, growth):
        s = self.settings
        healing = buff(id * 10 + 1, "HealByAttribute", params(CASTER_ATTACK, round(s["amount"] * growth, 2)), 0.8, HEAL, "heal")
        return {"scriptId": 2, "targetRule": 5, "rangeParam": 15, "targetCount": 1, "bulletPerWave": 1,
                "bulletId": bullet(id, PETAL, 0, 9, bulletType=HEAL_CHAIN, lifeTime=6, bulletCollisionLayer=HITS_TARGET,
                                   penetrateCount=s["count"] - 1, buffOnCollision=[healing], hitSound=CHIME)}


class Bless(Move):
    """Strengthens mates for a while; `hurries` another skill of the hero by a share of its cooldown."""

    grows = EFFECT_GROWS

    def at(self, id, growth):
        s = self.settings
        alone = s.get("count", 0) == 0
        row = {"scriptId": 1, "targetRule": 6 if alone else 7, "rangeParam": 15, "targetCount": s.get("count", 1),
               "buffs": [self.boon(id * 10 + 1, growth)]}
        if "hurries" in s:
            kind, share = s["hurries"]
            row["selfBuffs"] = [buff(id * 10 + 2, "ReduceSkillCoolDownByType", params(kind, share), 0.8, BOON, "quick")]
        return row

    def boon(self, id, growth):
        s = self.settings
        return buff(id, "Modifier", params(s["attribute"], round(s["value"] * growth, 2)), s["seconds"], BOON, s["show"])


class Ward(Bless):
    """Takes a share off all blows that mates suffer."""

    def boon(self, id, growth):
        s = self.settings
        return buff(id, "ChangeValue", params(round(1 - s["share"] * growth, 2)), s["seconds"], BOON, s["show"],
                    {IS_STRUCK: (KIND_MONSTER_ATTACK, KIND_MONSTER_SKILL)})


class Hurry(Bless):
    """Another skill of the hero cools faster for a while."""

    def boon(self, id, growth):
        s = self.settings
        return buff(id, "ChangeCoolDown", params(s["skill"], round(s["speed"] * growth, 2)), s["seconds"], BOON, s["show"])


class Taunt(Move):
    """Draws enemies to the hero, who is larger and harder meanwhile."""

    grows = EFFECT_GROWS

    def at(self, id, growth):
        s = self.settings
        provoked = buff(id * 10 + 1, "Taunt", params(1), s["seconds"], HARM, "taunt")
        hardened = buff(id * 10 + 2, "Modifier", params(MORE_DEFENCE, round(s["defence"] * growth, 2)), s["seconds"], BOON, "shield")
        grown = buff(id * 10 + 3, "ChangeScale", "", s["seconds"], BOON, scaleCoefficient=0.25)
        bracing = buff(id * 10 + 4, "DeriveBuffs", params(hardened, grown), s["seconds"], BOON)
        return {"scriptId": 1, "targetRule": 8, "rangeParam": 7, "targetCount": s["count"], "buffs": [provoked],
                "selfBuffs": [bracing]}


def add_hero_skill(hero, slot, zh, en, describe_zh, describe_en, move):
    """Writes the three levels of a hero's skill and gives the id of the first."""
    first = hero * 100 + slot * 10 + 1
    for step, growth in enumerate(GROWTH):
        id = first + step
        last = step == len(GROWTH) - 1
        skill(id, objectType=hero * 10 + slot, name=zh, level=step + 1, maxLevel=len(GROWTH), targetSkill=0 if last else id + 1,
              unlockHeroLevel=SKILL_LEVELS[slot][step], priority=10 - slot, cd=move.cd, skillClassify=slot,
              skillName=text(zh, en), skillDescribe=text(describe_zh, describe_en), skillUpgradeDescribe=move.grows,
              skillUpgradeDescribeValue=round(growth - 1, 2), releaseSound=move.sound, **move.at(id, growth))
    return first


IMPACT = 90  # what falls down on somebody can be seen


def build_hero_attacks():
    attack = {"isNormalAttack": True, "priority": 1, "objectType": KIND_HERO_ATTACK}
    skill(400101, name="刀击", scriptId=1, targetRule=3, damageScale=1, releaseSound="sfx_skill_melee_attack_1", effectName=effect("slash"), **attack)
    skill(400201, name="射箭", scriptId=2, targetRule=1, bulletPerWave=1, bulletId=bullet(400201, ARROW, 1, 16),
          releaseSound="sfx_skill_arrow", **attack)
    for id, name, look in ((400301, "掷灯", LANTERN), (400401, "甩墨", INK)):
        skill(id, name=name, scriptId=2, targetRule=3, bulletPerWave=1, releaseSound="sfx_skill_nj" if look == INK else "sfx_skill_hz",
              bulletId=bullet(id, look, 1, 11, bulletType=TRACKING), **attack)


def build_spirit_attacks():
    attack = {"isNormalAttack": True, "priority": 1, "objectType": KIND_MONSTER_ATTACK}
    skill(600101, name="顶撞", scriptId=1, targetRule=2, damageScale=1, releaseSound="sfx_skill_monster_attack", **attack)
    skill(600102, name="吐泡", scriptId=2, targetRule=2, bulletPerWave=1, releaseSound="sfx_skill_monster_attack",
          bulletId=bullet(600102, SPIT, 0.8, 8, bulletType=TRACKING, lifeTime=4, bulletCollisionLayer=HITS_TARGET), **attack)

    trick = {"objectType": KIND_MONSTER_SKILL, "priority": 5}
    skill(600201, name="猛撞", scriptId=1, targetRule=2, damageScale=2, cd=14, effectName=effect("smash"),
          releaseSound="sfx_skill_zyzf", **trick)
    skill(600202, name="大吼", scriptId=1, targetRule=8, rangeParam=5, targetCount=2, damageScale=0.6, cd=24,
          buffs=[buff(6002021, "Vertigo", "", 1.2, HARM, "stun")], effectName=effect("drum"), releaseSound="sfx_skill_shxw", **trick)
    skill(600203, name="催促", scriptId=1, targetRule=7, rangeParam=8, targetCount=5, cd=20,
          buffs=[buff(6002031, "Modifier", params(MORE_MOVE_SPEED, 0.3), 5, BOON, "haste")], releaseSound="sfx_skill_add_buff", **trick)
    sips = buff(6002092, "HealByAttribute", params(CASTER_HEALTH, 0.01), 0.8, HEAL, "heal")
    skill(600209, name="偷灯油", scriptId=1, targetRule=8, rangeParam=9, targetCount=2, damageScale=0.4, cd=20,
          buffs=[buff(6002091, "GainBuff4Caster", params(sips), 5, HARM, "drain", every(1))], releaseSound="sfx_skill_nj", **trick)
    skill(600208, name="盯", scriptId=2, targetRule=3, bulletPerWave=1, cd=22, releaseSound="sfx_skill_add_buff",
          bulletId=bullet(600208, BEAM, 0.3, 0, bulletType=BEAM_OF_CASTER, lifeTime=2.5, damageInterval=0.5, intervalType=1,
                          penetrateCount=999, initSound=HUM, hitSound=SIZZLE), **trick)
    skill(600207, name="水袖", scriptId=2, targetRule=2, bulletPerWave=6, bulletGapAngle=60, cd=20, releaseSound="sfx_skill_lycj",
          bulletId=bullet(600207, SLEEVE, 0.5, 0, bulletType=SPIRAL, penetrateCount=3, lifeTime=3, maxSpiralRadius=4,
                          spiralCircleCount=1, rotSpeed=240), **trick)

    # these take a while, and show where they will strike
    slow_trick = trick | {"skillForward": 1.1, "windupAnimation": "idle", "windupSound": OMEN}
    skill(600204, name="吐墨", scriptId=3, targetRule=2, bulletPerWave=2, bulletGenerateRange=2, warningBlueprintId=CIRCLE, cd=18,
          bulletId=bullet(600204, PUDDLE, 0.4, 0, lifeTime=3, damageInterval=0.5, intervalType=1, penetrateCount=999,
                          hitSound=SIZZLE),
          releaseSound="sfx_skill_nj", **slow_trick)
    deafened = buff(6002051, "Vertigo", "", 1.2, HARM, "stun")
    waves = bullet(6002051, SOUND_WAVE, 0.3, 9, lifeTime=1.1, penetrateCount=9, buffOnCollision=[deafened])
    skill(600205, name="声浪", scriptId=2, targetRule=1, bulletPerWave=1, warningBlueprintId=FAN, cd=24,
          bulletId=bullet(600205, SOUND_WAVE, 0, 0, lifeTime=0, bulletCollisionLayer="", deadBullet=waves, deadBulletCount=5,
                          separateAngle=13),
          effectName=effect("drum"), releaseSound="sfx_skill_shxw", **slow_trick)
    skill(600206, name="纸刃", scriptId=2, targetRule=1, bulletPerWave=3, bulletGapAngle=30, warningBlueprintId=LANE, cd=18,
          bulletId=bullet(600206, KITE, 0.6, 9, lifeTime=0.95, penetrateCount=9), releaseSound="sfx_skill_hyfb", **slow_trick)


def build():
    for id, name, seconds in EFFECTS.values():
        add("VFX", id, blueprintName=name, isLoop=seconds == 0, durationTime=seconds)
    buff(IMPACT, "Null", "", 0.4, HARM, "burst")
    build_hero_attacks()
    build_spirit_attacks()
