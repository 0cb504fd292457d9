-- The skills that a character can own. A skill is an action, a style or a passive of the match's tables (its "group")
-- at a level (its "quality"). Its id is the group, and 100000 more for each level above the first.
local Actions = import "SkillCommonTable"
local Styles = import "SkillVimorStyleTable"
local Passives = import "SkillPassiveTable"
local Drills = import "SkillTrainingTable"
local Localization = import "Localization"
local Characters = import "CharacterDataManager"

SkillHandleCtrl = {}

local levelStep, levels = 100000, 5
local ordinary, style, passive = 1, 2, 3

local function typeAndNameKey(group)
  local row = Actions.Find_skill_id(group)
  if row then return ordinary, row.name_string_key end
  row = Styles.Find_id(group)
  if row then return style, row.skill_name_key end
  if Passives.Find_id(group) then return passive, "SKILLNAME" .. group end
end

function SkillHandleCtrl.GetPlayerSkillDataByGroupIDAndQuality(group, quality)
  local kind, nameKey = typeAndNameKey(group)
  if not kind or quality < 1 or quality > (kind == ordinary and levels or 1) then return nil end

  local id = group + (quality - 1) * levelStep
  return {
    id = id, group = group, quality = quality, type = kind, icon = group,
    name = Localization.Localize(nameKey),
    preSkillId = quality > 1 and id - levelStep or 0,
  }
end

local function skillOf(id)
  return SkillHandleCtrl.GetPlayerSkillDataByGroupIDAndQuality(id % levelStep, math.floor(id / levelStep) + 1)
end

-- A function that gives one field of a skill, and nil for an id that is none.
local function field(name)
  return function(id) return (skillOf(id) or {})[name] end
end

SkillHandleCtrl.GetPlayerSkillDataById = skillOf
SkillHandleCtrl.GetPlayerSkillGroupById = field "group"
SkillHandleCtrl.GetPlayerSkillQualityById = field "quality"
SkillHandleCtrl.GetPlayerSkillTypeById = field "type"

-- A special move is an action, and has one level.
function SkillHandleCtrl.GetVimorSkillDataById(id)
  return SkillHandleCtrl.GetPlayerSkillDataByGroupIDAndQuality(id, 1)
end

-- A fragment has the id of the skill that it is a part of.
SkillHandleCtrl.GetSkillFragSkillId = field "id"

function SkillHandleCtrl.GetSkillFragDataInfo(id)
  local skill = skillOf(id) or {}
  return skill.icon, skill.name, skill.quality
end

-- The big men's layups have no styles.
local function plays(characterId, id)
  local style = Styles.Find_id(id)
  local position = Characters.instance:GetCharacterPositionByID(characterId)
  return not (style and style.behaviour == "Layup" and (position == "C" or position == "PF"))
end

-- Every character can be taught every ordinary skill and style that has a drill. His special moves are his own, and what
-- a skill turns into comes with it.
function SkillHandleCtrl.PlayerSuitableSkillTable(characterId)
  local skills = {}
  for _, drill in each(Drills.GetRowList()) do
    local action = Actions.Find_skill_id(drill.charBehavID)
    local isOrdinary = action and (action.skill_name_display_type == ordinary or action.defaultSkill)
    if not action and plays(characterId, drill.charBehavID) or isOrdinary and not action.isDerived then
      skills[#skills + 1] = skillOf(drill.charBehavID)
    end
  end
  return skills
end
