"""Skills with the bullets, buffs and effects they use. A skill is one of a few moves; its numbers grow by level."""

from rows import TextBlock, add

text = TextBlock(300300000)

# kinds of skills, which buffs ask for
KIND_HERO_ATTACK, KIND_MONSTER_ATTACK, KIND_MONSTER_SKILL = 1, 2, 3

# kinds of buffs
HEAL, BOON, HARM = 1, 2, 3

HITS_ENEMIES, HITS_TARGET = "10", "10000"

# the hero levels at which the two skills gain a level
SKILL_LEVELS = {1: (1, 10, 25), 2: (5, 15, 30)}
GROWTH = (1.0, 1.3, 1.7)

EFFECTS = {
    "slash": (1, "VFX_Slash", 0.5), "flash": (2, "VFX_Flash", 0.6), "burn": (3, "VFX_Burn", 0),
    "stun": (4, "VFX_Stun", 0), "slow": (5, "VFX_Slow", 0), "shield": (6, "VFX_Shield", 0),
    "power": (7, "VFX_Power", 0), "haste": (8, "VFX_Haste", 0), "heal": (9, "VFX_Heal", 0.8),
    "taunt": (10, "VFX_Taunt", 0.8), "smash": (11, "VFX_Smash", 0.6), "drum": (12, "VFX_Drum", 0.8),
}

ARROW, LANTERN, INK, KITE, BEAD, STAR, WAVE, PUDDLE, LIGHT, PETAL, SPIT, KNIFE, BEAM = range(1, 14)

DAMAGE_GROWS = text("伤害提高 {0}%", "Damage +{0}%")
HEALING_GROWS = text("治疗量提高 {0}%", "Healing +{0}%")
EFFECT_GROWS = text("效果提高 {0}%", "Effect +{0}%")


def effect(name):
    return EFFECTS[name][0] if name else 0


def buff(id, script, params, seconds, kind, show=None, every=0, **more):
    """A buff that acts once, or every so many seconds."""
    conditions = {"triggerConditions": [7], "triggerConditionParams": f"[{every},0]"} if every else {}
    add("Buff", id, name=f"{script} {params}", maxLayers=1, objectType=kind, overlayType=1, scriptId=script,
        effectParam=params, durationTime=seconds, effectName=effect(show), isLoop=seconds > 1, **conditions, **more)
    return id


def bullet(id, look, damage, speed, **more):
    row = {"bulletType": 1, "lifeTime": 2.5, "damageInterval": 5, "bulletCollisionLayer": HITS_ENEMIES,
           "hitSound": "sfx_skill_arrow_hit"}
    add("Bullet", id, blueprintId=look, damageScale=round(damage, 2), speed=speed, **(row | more))
    return id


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
    """Blows on enemies around the hero; `also` is a buff that stays on them."""

    def at(self, id, growth):
        damage, count, reach, also = (self.settings.get(key) for key in ("damage", "count", "reach", "also"))
        buffs = [buff(id * 10 + 1, *also[:1], also[1], also[2], HARM, also[3], every=also[4])] if also else []
        return {"scriptId": 1, "targetRule": 8, "rangeParam": reach, "targetCount": count,
                "damageScale": round(damage * growth, 2), "buffs": buffs, "effectName": effect(self.settings.get("show", "slash"))}


class Volley(Move):
    """A fan of flying things."""

    def at(self, id, growth):
        s = self.settings
        flight = {key: s[key] for key in ("penetrateCount", "rotationSpeed") if key in s}
        return {"scriptId": 2, "targetRule": 1, "bulletPerWave": s["count"], "bulletGapAngle": s.get("gap", 12),
                "bulletWaveCount": s.get("waves", 1), "waveInterval": 0.35,
                "bulletId": bullet(id, s["look"], s["damage"] * growth, s.get("speed", 14), **flight)}


class Fall(Move):
    """Things that come down right on several enemies."""

    def at(self, id, growth):
        s = self.settings
        return {"scriptId": 5, "targetRule": 8, "rangeParam": s.get("reach", 12), "targetCount": s["count"],
                "bulletPerWave": s["count"], "bulletWaveCount": s.get("waves", 1), "waveInterval": 0.5,
                "bulletId": bullet(id, s["look"], s["damage"] * growth, 0, lifeTime=0.6, bulletCollisionLayer=HITS_TARGET,
                                   hitSound="sfx_skill_explosion")}


class Ground(Move):
    """An area that keeps hurting whoever stands in it."""

    def at(self, id, growth):
        s = self.settings
        buffs = [buff(id * 10 + 1, "Modifier", "[18,-0.4]", 1, HARM, "slow")] if s.get("slows") else []
        return {"scriptId": 3, "targetRule": 3, "bulletPerWave": s.get("count", 1), "bulletGenerateRange": 2,
                "warningBlueprintId": 1,
                "bulletId": bullet(id, s["look"], s["damage"] * growth, 0, lifeTime=s.get("seconds", 3), damageInterval=0.5,
                                   intervalType=1, penetrateCount=999, buffOnCollision=buffs, hitSound="")}


class Mend(Move):
    """Heals the mates that need it most, by the hero's attack."""

    grows = HEALING_GROWS

    def at(self, id, growth):
        s = self.settings
        amount = f"[101,{round(s['amount'] * growth, 2)}]"
        healing = buff(id * 10 + 1, "HealByAttribute", amount, s.get("seconds", 0.8), HEAL, "heal", every=s.get("every", 0))
        return {"scriptId": 1, "targetRule": 5, "rangeParam": 15, "targetCount": s["count"], "buffs": [healing]}


class Bless(Move):
    """Strengthens mates for a while."""

    grows = EFFECT_GROWS

    def at(self, id, growth):
        s = self.settings
        params = f"[{s['attribute']},{round(s['value'] * growth, 2)}]"
        boon = buff(id * 10 + 1, "Modifier", params, s["seconds"], BOON, s["show"])
        alone = s.get("count", 0) == 0
        return {"scriptId": 1, "targetRule": 6 if alone else 7, "rangeParam": 15, "targetCount": s.get("count", 1),
                "buffs": [boon]}


class Taunt(Move):
    """Draws enemies to the hero and hardens him meanwhile."""

    grows = EFFECT_GROWS

    def at(self, id, growth):
        s = self.settings
        provoked = buff(id * 10 + 1, "Taunt", "[1]", s["seconds"], HARM, "taunt")
        hardened = buff(id * 10 + 2, "Modifier", f"[11,{round(s['defence'] * growth, 2)}]", s["seconds"], BOON, "shield")
        return {"scriptId": 1, "targetRule": 8, "rangeParam": 7, "targetCount": s["count"], "buffs": [provoked],
                "selfBuffs": [hardened]}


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


def build():
    for id, name, seconds in EFFECTS.values():
        add("VFX", id, blueprintName=name, isLoop=seconds == 0, durationTime=seconds)

    attack = {"isNormalAttack": True, "priority": 1}
    hero = attack | {"objectType": KIND_HERO_ATTACK}
    skill(400101, name="刀击", scriptId=1, targetRule=3, damageScale=1, releaseSound="sfx_skill_melee_attack_1", **hero)
    skill(400201, name="射箭", scriptId=2, targetRule=1, bulletPerWave=1, bulletId=bullet(400201, ARROW, 1, 16),
          releaseSound="sfx_skill_arrow", **hero)
    for id, name, look in ((400301, "掷灯", LANTERN), (400401, "甩墨", INK)):
        skill(id, name=name, scriptId=2, targetRule=3, bulletPerWave=1, releaseSound="sfx_skill_nj" if look == INK else "sfx_skill_hz",
              bulletId=bullet(id, look, 1, 11, bulletType=3), **hero)

    monster = attack | {"objectType": KIND_MONSTER_ATTACK}
    skill(600101, name="顶撞", scriptId=1, targetRule=2, damageScale=1, releaseSound="sfx_skill_monster_attack", **monster)
    skill(600102, name="吐泡", scriptId=2, targetRule=2, bulletPerWave=1, releaseSound="sfx_skill_monster_attack",
          bulletId=bullet(600102, SPIT, 0.8, 8, bulletType=3, lifeTime=4, bulletCollisionLayer=HITS_TARGET), **monster)

    trick = {"objectType": KIND_MONSTER_SKILL, "priority": 5}
    skill(600201, name="猛撞", scriptId=1, targetRule=2, damageScale=2, cd=14, effectName=effect("smash"),
          releaseSound="sfx_skill_zyzf", **trick)
    skill(600202, name="大吼", scriptId=1, targetRule=8, rangeParam=5, targetCount=2, damageScale=0.6, cd=24,
          buffs=[buff(6002021, "Vertigo", "", 1.2, HARM, "stun")], effectName=effect("drum"), releaseSound="sfx_skill_shxw", **trick)
    skill(600203, name="催促", scriptId=1, targetRule=7, rangeParam=8, targetCount=5, cd=20,
          buffs=[buff(6002031, "Modifier", "[18,0.3]", 5, BOON, "haste")], releaseSound="sfx_skill_add_buff", **trick)
    skill(600204, name="吐墨", scriptId=3, targetRule=2, bulletPerWave=2, bulletGenerateRange=2, warningBlueprintId=1, cd=18,
          bulletId=bullet(600204, PUDDLE, 0.4, 0, lifeTime=3, damageInterval=0.5, intervalType=1, penetrateCount=999, hitSound=""),
          releaseSound="sfx_skill_nj", **trick)
