using System.Collections;
using Sideline;
using static SkillCommonTable;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The banner that names a skill, a special move or a style as somebody plays it.</summary>
public partial class UISkillName : Component
{
    public Color defaultColor = Color.White;
    public Color vimorStyleColor = Color.White;
    public Color vimorSkillColor = Color.White;
    public Animator animator = null!;
    public Label? skillName;

    /// <summary>The trigger that shows the banner, or nothing.</summary>
    public string triggerName = "";

    /// <summary>The state that takes the banner away, or nothing.</summary>
    public string defaultStateName = "";

    /// <summary>Seconds from a clip's event to the banner.</summary>
    public float delayTime = 0.05f;

    /// <summary>The last banner was for a block that passed the ball; the catch that follows gets none.</summary>
    public bool m_WasBlockAndPass;

    public SkillNameStruct skillNameStruct;

    private Routine? _pending;

    /// <summary>Whose action the last banner was for.</summary>
    public readonly record struct SkillNameStruct(uint charID, ID characterBehaviourID);

    /// <summary>Names the skills that count as they begin, while they can win something.</summary>
    public void OnCharacterStateChanged(CharacterState state, Character character)
    {
        if (GameManager.Current.state.behaviour is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear
            && state.stateID == default && Counts(state.behaviour, ConditionType.Invoke) && IsMainPart(state))
        {
            Show(state.behaviour, state, character);
        }
    }

    /// <summary>Names the skills that count once they have moved the ball.</summary>
    public void OnBallStateChanged(BallState? state)
    {
        if (state is null || state.charBehaviour == ID.None)
        {
            return;
        }

        if (m_WasBlockAndPass)
        {
            m_WasBlockAndPass = false;
            return;
        }

        int wanted = GetSkillInfo(state.charBehaviour)?.ball_behaviour ?? 0;
        if ((wanted <= 0 || wanted == (int)state.behaviour)
            && state.behaviour is BallBehaviour.ID.PHYSICS or BallBehaviour.ID.OWNED or BallBehaviour.ID.PASS
            && Counts(state.charBehaviour, ConditionType.InteractionSuccess))
        {
            Show(state);
        }
    }

    public void Show(BallState state)
    {
        if (GameModeHelper.isNotMainMode || Character.GetByID(state.charID) is not { } character)
        {
            return;
        }

        bool isBlockAndPass = state.behaviour == BallBehaviour.ID.PASS
            && state.charBehaviour is ID.SideBlock or ID.ShotBlock;
        m_WasBlockAndPass |= isBlockAndPass;
        Show(isBlockAndPass ? ID.BlockAndPass : state.charBehaviour, character.state, character);
    }

    public void Show(ID id, CharacterState state, Character character)
    {
        if (GameModeHelper.isNotMainMode || ReplayManager.isHighlightMode || !Object.ActiveInScene
            || state.actionmode == CharacterState.ActionMode.Continue
            || (id == ID.AlleyoopDunk && !character.state.success)
            || GetSkillInfo(id) is not { } row)
        {
            return;
        }

        if (skillName != null)
        {
            if (NameOf(row, state.vimorStyle, character) is not (string words, Color colour))
            {
                return;
            }

            (skillName.Text, skillName.Tint) = (words, colour);
        }

        float delay = row.useSkillNameEvent && character.AnimEvent(state.charanim, CharAnimEvents.skillName) is { } moment
            ? moment.time + delayTime
            : 0;
        StopCurrentAnimaton();
        _pending = Run(ActiveSkillname(delay));
        skillNameStruct = new SkillNameStruct(character.charID, id);
    }

    /// <summary>An action has come to nothing: a banner that still waits for its moment stays away.</summary>
    public void Stop(uint charID, ID id)
    {
        if (skillNameStruct == new SkillNameStruct(charID, id))
        {
            StopCurrentAnimaton();
        }
    }

    public void StopCurrentAnimaton()
    {
        _pending?.Stop();
        _pending = null;
    }

    public IEnumerator ActiveSkillname(float seconds)
    {
        if (defaultStateName.Length > 0)
        {
            animator.Play(defaultStateName);
        }

        yield return Wait.Seconds(seconds);
        if (triggerName.Length > 0)
        {
            animator.SetTrigger(triggerName);
        }
    }

    private static bool Counts(ID id, ConditionType condition)
        => GetSkillInfo(id)?.skill_invoke_condition == (int)condition;

    /// <summary>A move of several parts is named in one of them only.</summary>
    private static bool IsMainPart(CharacterState state) => state.behaviour switch
    {
        ID.BackstepJumpShot => state.charanim != "backstep_quickjumpshot_passreq",
        ID.StealAndCatch => state.charanim != "steal_catch_vimor_ready",
        ID.VimorDashSteal
            => state.actionmode == CharacterState.ActionMode.Prepare && !string.IsNullOrEmpty(state.charanim),
        _ => true,
    };

    private (string Words, Color Colour)? NameOf(Row row, uint style, Character character)
    {
        switch ((DisplayType)row.skill_name_display_type)
        {
            case DisplayType.VimorSkill:
                return (Localization.Localize(row.name_string_key), vimorSkillColor);
            case DisplayType.VimorStyle or DisplayType.All when style != 0:
                return SkillVimorStyleTable.Find_id((int)style) is { } styleRow
                    ? (Localization.Localize(styleRow.skill_name_key), vimorStyleColor)
                    : null;
            case DisplayType.All:
                string name = Localization.Localize(row.name_string_key);
                CharacterSkill.Skill learned = character.GetSpecificSkill((ID)row.skill_id);
                return (
                    learned.id != 0 ? string.Format(Localization.Localize("SIGN_SKILL"), name, learned.level) : name,
                    defaultColor);
            default:
                return null;
        }
    }
}
