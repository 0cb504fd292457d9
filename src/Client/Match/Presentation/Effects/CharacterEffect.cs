using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The effects on a player's bones, and the signs over his head.</summary>
public partial class CharacterEffect : EffectSystem
{
    public const string MARK_FILE_NAME = "uiState_Mark";
    public const string WIDE_OPEN_FILE_NAME = "uiState_wideopen";

    /// <summary>For so many seconds a shooter must stay alone to be called that: the sign outlives the shot.</summary>
    private const float StaysFor = 0.5f;

    /// <summary>Passive skills are numbered from here; the mark shows what is beyond.</summary>
    private const uint FirstPassiveSkill = 20000;

    [SetByCode] public Character character = null!;

    /// <summary>Has the next effect swallowed; for scripts.</summary>
    public bool isIgnore;

    /// <summary>The effects that opponents don't see.</summary>
    private readonly HashSet<string> teamList = [];

    private Routine? affectionCoroutine;

    /// <summary>A player's effects are made when he first needs them.</summary>
    public override bool Initialize()
    {
        foreach (FXTable.Row row in FXTable.FindAll_showsTeamOnly(true))
        {
            teamList.Add(row.fileName);
        }

        return true;
    }

    public override SceneObject? Play(string name) => PlayFor(character.state.behaviour, name);

    /// <summary>Plays an effect as an action has it, which may only be about to begin.</summary>
    public SceneObject? PlayFor(CharacterBehaviour.ID action, string name)
    {
        if (isIgnore)
        {
            isIgnore = false;
            return null;
        }

        if (teamList.Contains(name) && Viewer.Watched is { } viewer && viewer.team != character.team)
        {
            return null;
        }

        foreach (FXAliasTable.Row row in FXAliasTable.GetRowList())
        {
            if (row.fXName == name && row.aliasBehaviour == (int)action)
            {
                return base.Play(row.fxAliasName);
            }
        }

        return base.Play(name);
    }

    public override Transform? GetTransform(ZanraEffect.Root root) => root switch
    {
        ZanraEffect.Root.Default or ZanraEffect.Root.Ground => Transform,
        ZanraEffect.Root.Head => character.headBone,
        ZanraEffect.Root.Spine2 => character.spine2,
        ZanraEffect.Root.LThigh => character.lThigh,
        ZanraEffect.Root.LCalf => character.lCalf,
        ZanraEffect.Root.RThigh => character.rThigh,
        ZanraEffect.Root.RCalf => character.rCalf,
        ZanraEffect.Root.Ball => character.ballBone,
        ZanraEffect.Root.RHand => character.rHand,
        ZanraEffect.Root.LHand => character.lHand,
        ZanraEffect.Root.LClavicle => character.lClavicle,
        ZanraEffect.Root.RClavicle => character.rClavicle,
        ZanraEffect.Root.LUpperArm => character.lUpperArm,
        ZanraEffect.Root.RUpperArm => character.rUpperArm,
        ZanraEffect.Root.Pelvis => character.Pelvis,
        _ => null,
    };

    /// <summary>Shows after some seconds that a defender was on the shooter.</summary>
    public void StartMark(float delay) => Affect(Mark(delay));

    /// <summary>Shows after some seconds that nobody stood before the shooter.</summary>
    public void StartWideOpen(float delay) => Affect(WideOpen(delay));

    /// <summary>Takes back what was said of a shot that is none any more.</summary>
    public void StopAffection()
    {
        affectionCoroutine?.Stop();
        Stop(MARK_FILE_NAME);
        Stop(WIDE_OPEN_FILE_NAME);
    }

    protected override void OnCreated() => character = Get<Character>()!;

    private void Affect(IEnumerator steps)
    {
        affectionCoroutine?.Stop();
        affectionCoroutine = Run(steps);
    }

    private IEnumerator Mark(float delay)
    {
        yield return Wait.Seconds(delay);
        Play(MARK_FILE_NAME);
        if (effectBundle.GetValueOrDefault(MARK_FILE_NAME).OrNull()?.Get<MarkEffect>() is { } mark)
        {
            uint skill = Ball.Current.passiveSkillId;
            mark.SetNumberImage(skill < FirstPassiveSkill ? skill : skill - FirstPassiveSkill);
        }
    }

    private IEnumerator WideOpen(float delay)
    {
        yield return Wait.Seconds(delay);
        if (character.stat.IsWideopen(StaysFor) && !CharacterManager.Current.ExistShootMarkmans(character))
        {
            Play(WIDE_OPEN_FILE_NAME);
        }
    }
}
