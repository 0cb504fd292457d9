using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Giving the user the skill that is taught, and his own ones back.</content>
public sealed partial class TrainingManager
{
    private readonly Dictionary<int, TrainingBehaviour> trainingBundle = [];
    /// <summary>The level from which a skill turns into everything that belongs to it.</summary>
    private const uint LevelThatTurns = 3;

    private readonly List<ID> _lent = [];
    private TrainingBehaviour? currentTraining;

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

        PutOn((ID)id);
        foreach (ID action in User.fsmSkillList)
        {
            User.GetZanraBehaviour(action)?.Initialize();
        }

        if (isNew)
        {
            User.skillIndicator.OrNull()?.Initialize(User);
        }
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
        User.SetGamePositionWithTable();
        User.Reset(Define.POS_FREETHROW, 0);
        SoundManager.Instance?.ResetSettingCharacterSounds();
        User.effect.Reset();
        ResetCharacterSkills(data.characterID);
        trainingMenu?.OnCharacterChanged(data, User.skill.vimor?.member ?? []);
        UpdateTrainingState(State.Free);
        CameraManager.Current.ResetCameraPosition();
    }

    /// <summary>A character as he looks at first, or none.</summary>
    public CharacterTable.Row? GetCharTable(CharacterData data)
        => CharacterTable.FindAll_characterid(data.characterID).FirstOrDefault(row => row.skin_index == 1);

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

        User.skill.ResetSkills(common, originVimorStyles);
        User.stat.statuesEffect.ResetPassiveSkill(passives);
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
    /// Takes away what the last skill needed and the user has not learned: one button can begin many skills.
    /// </summary>
    private void TakeBack()
    {
        if (User.currentBehaviour is { charBehavID: var current } && _lent.Contains(current))
        {
            User.Reset(User.position, User.yaw);
        }

        foreach (ID action in _lent)
        {
            User.RemoveBehaviour(action);
        }

        _lent.Clear();
    }

    private void PutOn(ID skill)
    {
        List<CharacterBehaviour> actions = ActionsFor(skill);
        foreach (CharacterBehaviour action in actions)
        {
            action.ResetSetAnimationInventory();
            action.Initialize();
            User.skill.cooldownTime?.InitializeStructs(action.charBehavID);
            User.skill.UpdateSkillEffect(action.charBehavID, 1, true);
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

        SkillsThatBring(skill).ToList().ForEach(id => Lend(id, LevelThatTurns));
        List<ID> candidates = [skill];
        candidates.AddRange(User.skill.GetRelatedSkillInfoList((int)skill).Select(related => (ID)related.id));
        if (UserSkillDataInterface.GetPrereqSkillID((uint)skill, 1) is > 0 and int needed)
        {
            candidates.Add((ID)needed);
        }

        return
        [
            .. candidates
                .Select(id => User.GetZanraBehaviour(id) ?? Lend(id, 1))
                .OfType<CharacterBehaviour>(),
        ];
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
        _lent.Add(skill);
        return action;
    }
}
