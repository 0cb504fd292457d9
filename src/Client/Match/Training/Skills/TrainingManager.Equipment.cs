using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Giving the user the skill that is taught, and his own ones back.</content>
public sealed partial class TrainingManager
{
    /// <summary>The level from which a skill turns into everything that belongs to it.</summary>
    private const uint LevelThatTurns = 3;

    private readonly Dictionary<int, TrainingBehaviour> trainingBundle = [];

    /// <summary>What the trained skill needs and the user has not learned.</summary>
    private readonly List<ID> _lent = [];

    /// <summary>What he has learned, and what the buttons of the trained skill might begin instead of it.</summary>
    private readonly List<CharacterSkill.Skill> _resting = [];

    private TrainingBehaviour? currentTraining;

    /// <summary>The floor shows where the trained skill works.</summary>
    public bool isZoneShown => Zone > 0;

    private int Zone => currentTraining?.table?.zoneIndex ?? 0;

    /// <summary>Equips the user for a skill and sets up its drill.</summary>
    public void UpdateSkillBehaviour(int id)
    {
        currentTraining?.OnExit();
        int previous = (int)currentBehaviour;
        bool isNew = currentTraining is not null && previous != id;
        if (!trainingBundle.TryGetValue(id, out TrainingBehaviour? training))
        {
            trainingBundle.Add(id, training = TrainingBehaviourFactory.Create(id));
        }

        currentTraining = training;
        training.SetAI();
        TakeOff((ID)(SkillVimorStyleTable.Find_id(previous)?.connect_skill ?? previous));
        if (isNew)
        {
            TakeBack();
        }

        if (SkillVimorStyleTable.Find_id(id) is { } style)
        {
            User.skill.UpdateEquippedVimorStyle([new VimorStyle { index = (uint)id }]);
            id = style.connect_skill;
        }

        if (isNew && id != 0)
        {
            LetOthersRest((ID)id);
        }

        PutOn((ID)id);
        foreach (ID action in User.fsmSkillList)
        {
            User.GetZanraBehaviour(action)?.Initialize();
        }

        if (isNew)
        {
            User.skillIndicator.OrNull()?.Initialize(User);
        }

        ShowWhereItWorks();
    }

    /// <summary>Lets the user train with another of his characters.</summary>
    public void UpdateCharacterData(CharacterData data)
    {
        Ball.Reset(Define.POS_FREETHROW);
        GameManager.Current.animationContainer.ResetCharacterAnimationWithNewBodyShapes(
        [
            CharacterTable.Find_characterid(data.characterID)?.bodyShape ?? "",
            .. aiController.BodyShapes,
        ]);
        if (GetCharTable(data) is not { } row)
        {
            return;
        }

        Character.ResetModelToCharacter(User, row.id);
        User.DressFor(0);
        User.SetGamePositionWithTable();
        User.Reset(Define.POS_FREETHROW, 0);
        SoundManager.Instance?.ResetSettingCharacterSounds();
        User.effect.Reset();
        ResetCharacterSkills(data.characterID);
        trainingMenu?.OnCharacterChanged(data, User.skill.vimor?.member ?? []);
        UpdateTrainingState(State.Free);
        CameraManager.Current.ResetCameraPosition();
    }

    /// <summary>A character in what he wears, or none.</summary>
    public CharacterTable.Row? GetCharTable(CharacterData data) => CharacterTable.Find_characterid(data.characterID) is null
        ? null
        : CharacterTable.Find_id(LineUp.SkinOf(data.characterID).model);

    /// <summary>Gives the user what one of his characters has equipped in the lobby.</summary>
    public void ResetCharacterSkills(int characterID)
    {
        List<uint> common = [];
        List<uint> passives = [];
        originVimorStyles = [];
        foreach (int skill in UserSkillDataInterface.GetEquipedSkills(characterID).Select(equipped => equipped.id))
        {
            common.AddRange(User.skill.GetRelatedSkillInfoList(skill).Select(related => related.id));
            if (SkillVimorStyleTable.Find_id(skill) is not null)
            {
                originVimorStyles.Add(new VimorStyle { index = (uint)skill });
            }
            else
            {
                (SkillPassiveTable.Find_id(skill) is null ? common : passives).Add((uint)skill);
            }
        }

        _lent.Clear();
        _resting.Clear();
        User.skill.ResetSkills(common, originVimorStyles, skill => LevelOf((ID)skill));
        User.stat.statuesEffect.ResetPassiveSkill(passives);
    }

    private void ShowWhereItWorks()
    {
        if (User.GetZanraBehaviour(currentBehaviour) is { } skill)
        {
            Stage.Current.PrepareZone(Zone, skill);
            Stage.Current.SetActiveStageObjects(Zone, true);
        }
    }

    private void TakeOff(ID skill)
    {
        if (User.GetZanraBehaviour(skill) is { } action)
        {
            User.skill.UpdateEquippedVimorStyle([.. originVimorStyles]);
            User.skill.UpdateSkillEffect(skill, action.level, false);
            action.ResetSetAnimationInventory();
        }
    }

    /// <summary>
    /// Takes away what the last skill needed and the user has not learned, and gives him back what he has.
    /// </summary>
    private void TakeBack()
    {
        Remove(_lent);
        _lent.Clear();
        foreach (CharacterSkill.Skill skill in _resting)
        {
            User.skill.GenerateZanraBehaviour(skill.id, skill.level);
            User.skill.cooldownTime?.InitializeStructs((ID)skill.id);
        }

        _resting.Clear();
    }

    /// <summary>Leaves the user the trained skill alone: one button can begin many, and the first one wins.</summary>
    private void LetOthersRest(ID trained)
    {
        HashSet<int> needed = [.. CharacterSkill.defaultSkills];
        needed.UnionWith(FamilyOf(trained).Concat(SkillsThatBring(trained)).Select(static id => (int)id));
        _resting.AddRange(User.skillList.Where(
            skill => User.IsContainZanraBehaviour((ID)skill.id) && !needed.Contains((int)skill.id)));
        Remove([.. _resting.Select(static skill => (ID)skill.id)]);
    }

    private static void Remove(List<ID> actions)
    {
        if (User.currentBehaviour is { charBehavID: var current } && actions.Contains(current))
        {
            User.Reset(User.position, User.yaw);
        }

        actions.ForEach(User.RemoveBehaviour);
    }

    private void PutOn(ID skill)
    {
        List<CharacterBehaviour> actions = ActionsFor(skill);
        foreach (CharacterBehaviour action in actions)
        {
            action.ResetSetAnimationInventory();
            action.Initialize();
            User.skill.cooldownTime?.InitializeStructs(action.charBehavID);
            User.skill.UpdateSkillEffect(action.charBehavID, action.level, false);
            User.skill.UpdateSkillEffect(action.charBehavID, action.level, true);
        }

        if (actions.Count > 0)
        {
            GameManager.Current.ui.plays.cooldownTime?.AddCooldownTimeElements(User);
        }
    }

    /// <summary>The user's action; if he lacks it, it is made with all that belongs to it.</summary>
    private List<CharacterBehaviour> ActionsFor(ID skill)
    {
        if (User.GetZanraBehaviour(skill) is { } own)
        {
            return [own];
        }

        if (skill == ID.None)
        {
            return [];
        }

        SkillsThatBring(skill).ToList().ForEach(id => Lend(id, Math.Max(LevelThatTurns, LevelOf(id))));
        return
        [
            .. FamilyOf(skill)
                .Select(id => User.GetZanraBehaviour(id) ?? Lend(id, LevelOf(id)))
                .OfType<CharacterBehaviour>(),
        ];
    }

    /// <summary>How well the user's character knows a skill, or one that brings it along. Nobody knows one less than this.</summary>
    private static uint LevelOf(ID skill) => (uint)SkillsThatBring(skill).Append(skill)
        .Max(id => Math.Max(UsersDataManager.instance.LevelOf(User.characterid, (int)id), 1));

    /// <summary>A skill with what it turns into and what it needs.</summary>
    private static List<ID> FamilyOf(ID skill)
    {
        List<ID> family = [skill, .. User.skill.GetRelatedSkillInfoList((int)skill).Select(related => (ID)related.id)];
        if (UserSkillDataInterface.GetPrereqSkillID((uint)skill, 1) is > 0 and int needed)
        {
            family.Add((ID)needed);
        }

        return family;
    }

    /// <summary>What turns into a skill that no button begins by itself.</summary>
    private static IEnumerable<ID> SkillsThatBring(ID skill)
        => SkillCommonTable.GetRowList()
            .Where(row => row.relatedCharBehavID.Split<ID>(StringUtil.CsvSeparator).Contains(skill))
            .Select(row => (ID)row.skill_id);

    /// <summary>Gives the user an action until he trains something else.</summary>
    private CharacterBehaviour? Lend(ID skill, uint level)
    {
        if (User.skill.GenerateZanraBehaviour(skill, level) is not { } action)
        {
            return null;
        }

        action.Initialize();
        User.skill.cooldownTime?.InitializeStructs(skill);
        _lent.Add(skill);
        return action;
    }
}
