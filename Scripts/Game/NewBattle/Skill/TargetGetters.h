#pragma once

namespace Game {

class NewSkillBase;

// One way to choose a skill's targets and its direction: writes them into the skill; false when it can't start now.
using TargetGetter = bool (*)(NewSkillBase& skill);

// By the targetRule of the skill's row; throws for one that doesn't exist.
TargetGetter TargetGetterOf(int targetRule, int skillId);

}
