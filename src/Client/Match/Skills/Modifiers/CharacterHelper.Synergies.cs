/*
 * Keeps the counts behind a character's synergies and rolls for the one that gives a buff.
 * CreateSynergy has to run first: it creates the dictionary of counts, subscribes to the
 * character, the match and the ball, and builds the source that holds the modifiers. From then on
 * the OnSynergy handlers turn state changes into calls of Set and Raise, which touch only counts
 * already in the dictionary; Prepare enters them according to the synergies found. GetSynergyStack
 * reads a count back for one synergy.
 */
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>
/// Synergies of a team: some grow with what happens to the character, and one is a gift that comes by chance.
/// </content>
public sealed partial class CharacterHelper
{
    /// <summary>
    /// How often has happened what a synergy counts. It is counted only for characters with the synergy.
    /// </summary>
    public Dictionary<SynergyStack, int>? synergyStackDic;

    public enum SynergyStack
    {
        ShootFailedCount = 0,
        ShootMarkedCount = 1,
        StealFailedCount = 2,
        MarkFailedCount = 3,
        LongPassCount = 4,
    }

    public List<uint> synergyList { get; private set; } = [];

    /// <summary>
    /// Measured from where this character stands at the moment of asking, not from the ball; a
    /// distance of exactly the limit is not near.
    /// </summary>
    private bool IsNearRim
        => Stage.Current.DistanceToRim(character!.position) < Define.SHOOT_RESTRICTED_DIST_TORIM;

    /// <summary>
    /// Replaces the synergy source with one built from the effect groups in ids. An empty list
    /// returns false and leaves the earlier synergy in force. The result is true as soon as the
    /// table has one of the groups, because a row that is found yields four slots even if some are
    /// empty.
    /// </summary>
    public bool CreateSynergy(List<uint> ids)
    {
        if (ids.Count == 0)
        {
            return false;
        }

        synergyList = [.. ids];
        // The dictionary doubles as the sign that Listen has run. Later calls keep it, so no
        // handler is attached twice, which would count each event double, and earlier counts go
        // on.
        if (synergyStackDic is null)
        {
            synergyStackDic = [];
            Listen();
        }

        MentorBase source = MakeSource(0, "!Helper Synergy");
        bool any = false;
        foreach (uint id in ids)
        {
            // Has to come before Prepare, which reads the sum of these modifiers for
            // LongPassCount; modifiers that are switched off would be left out of that sum.
            source.AddBehavs((int)id, true);
            foreach (EffectSlots.Slot slot in EffectSlots.Of((int)id))
            {
                Prepare(slot.ID, source);
                any = true;
            }
        }

        synergy = source;
        return any;
    }

    public void OnSynergyGameStateChanged(GameState state)
    {
        switch (state.behaviour)
        {
            case GameBehaviour.ID.BallClear or GameBehaviour.ID.AttackReady:
                Set(SynergyStack.StealFailedCount, Define.SYNERGY_SURPRISE_STACK_DEFAULT_VALUE);
                break;
            case GameBehaviour.ID.GoalIn when Ball.Instance?.state.charID == character!.charID:
                Set(SynergyStack.ShootFailedCount, Define.SYNERGY_STACK_DEFAULT_VALUE);
                Set(SynergyStack.ShootMarkedCount, Define.SYNERGY_STACK_DEFAULT_VALUE);
                break;
        }
    }

    public void OnSynergyCharacterStateChanged(CharacterState state)
    {
        if (!CharacterBehaviourEx.IsAction(state, ActionType.Steal))
        {
            return;
        }

        if (state.success)
        {
            Set(SynergyStack.StealFailedCount, Define.SYNERGY_SURPRISE_STACK_DEFAULT_VALUE);
        }
        else
        {
            Raise(SynergyStack.StealFailedCount, Define.SYNERGY_SURPRISE_STACK_MAX);
        }
    }

    public void OnSynergyBallStateChanged(BallState state)
    {
        bool isOwn = state.charID == character!.charID;
        switch (state.behaviour)
        {
            case BallBehaviour.ID.PHYSICS:
                OnLooseBall(state, isOwn);
                break;
            case BallBehaviour.ID.SHOOT when isOwn && !state.goalIn:
                OnMiss(state.marked);
                break;
            // Somebody else has scored although this character was the ball's marker and stood
            // near the rim.
            case BallBehaviour.ID.SHOOT when !isOwn && state.goalIn && state.marked && Ball.Current.marker == character
                && IsNearRim:
                Raise(SynergyStack.MarkFailedCount, Define.SYNERGY_OBSESS_STACK_MAX);
                break;
            // The setting makes just one of these two cases live: the roll comes either when this
            // character gets the ball or when he passes it.
            case BallBehaviour.ID.OWNED when isOwn && Define.SYNERGY_GIFT_TO_RECEIVER:
            case BallBehaviour.ID.PASS when isOwn && !Define.SYNERGY_GIFT_TO_RECEIVER:
                InvokeSynergyGift(character);
                break;
        }
    }

    /// <summary>Good passers are rewarded now and then.</summary>
    public bool InvokeSynergyGift(Character character)
    {
        if (!GameModeHelper.decides || character.helper.synergy?.ContainsMentorBehaviour(ID.Synergy_Gift) != true)
        {
            return false;
        }

        double skill = character.stat.data.pass * Define.SYNERGY_GIFT_PASS_SCALE_FACTOR;
        // With a scaled skill of 0.5, a power of 2 and a factor of 0.4, this gives 0.4 * 0.25 *
        // 100 = 10 percent.
        double percent = Define.SYNERGY_GIFT_PROB_SCALE_FACTOR * Math.Pow(skill, Define.SYNERGY_GIFT_PROB_POW) * 100;
        if (!RandomEx.Percent((float)percent))
        {
            return false;
        }

        character.buffSystem.Activate(character, Define.SYNERGY_GIFT_BUFF_INDEX);
        return true;
    }

    /// <summary>What a synergy has counted; 0 for a character without the synergy.</summary>
    internal int GetSynergyStack(ID id, SynergyStack stack)
        => synergy?.ContainsMentorBehaviour(id) == true && synergyStackDic!.TryGetValue(stack, out int count)
            ? count
            : 0;

    /// <summary>
    /// Runs once per character, so the match and the ball have to exist by the first CreateSynergy
    /// for their events to be counted.
    /// </summary>
    private void Listen()
    {
        character!.stateChangedDelegate += OnSynergyCharacterStateChanged;
        if (GameManager.Instance is { } match)
        {
            match.stateChangedDelegate += OnSynergyGameStateChanged;
        }

        if (Ball.Instance is { } ball)
        {
            ball.stateChangedDelegate += OnSynergyBallStateChanged;
        }
    }

    /// <summary>
    /// Enters the count that a synergy needs. TryAdd leaves a running count alone when the
    /// synergies are created again.
    /// </summary>
    private void Prepare(ID id, MentorBase source)
    {
        switch (id)
        {
            case ID.Synergy_PracticeAim:
                synergyStackDic!.TryAdd(SynergyStack.ShootFailedCount, Define.SYNERGY_STACK_DEFAULT_VALUE);
                break;
            case ID.Synergy_OverCome:
                synergyStackDic!.TryAdd(SynergyStack.ShootMarkedCount, Define.SYNERGY_STACK_DEFAULT_VALUE);
                break;
            case ID.Synergy_Obsess:
                synergyStackDic!.TryAdd(SynergyStack.MarkFailedCount, Define.SYNERGY_STACK_DEFAULT_VALUE);
                break;
            case ID.Synergy_Surprise:
                synergyStackDic!.TryAdd(SynergyStack.StealFailedCount, Define.SYNERGY_SURPRISE_STACK_DEFAULT_VALUE);
                break;
            case ID.Synergy_DontOverthrow:
                // This count starts from the synergy's own value instead of a constant; the cast
                // drops the fraction, so 2.7 starts at 2.
                synergyStackDic!.TryAdd(SynergyStack.LongPassCount, (int)source.GetValueSum(id, 0));
                break;
            case ID.Synergy_Gift when BuffTable.Find_index(Define.SYNERGY_GIFT_BUFF_INDEX) is { } gift:
                character!.skill.cooldownTime?.InitializeStructs(gift.coolDownTimeID);
                break;
        }
    }

    /// <summary>
    /// The two checks are independent: a marked miss near the rim raises both counts, a marked one
    /// from afar only the second.
    /// </summary>
    private void OnMiss(bool isMarked)
    {
        if (IsNearRim)
        {
            Raise(SynergyStack.ShootFailedCount, Define.SYNERGY_PRACTICE_AIM_STACK_MAX);
        }

        if (isMarked)
        {
            Raise(SynergyStack.ShootMarkedCount, Define.SYNERGY_OVERCOME_STACK_MAX);
        }
    }

    /// <summary>
    /// After a block the state names another character, so the one who was blocked is looked up in
    /// the ball's previous state, where he held or shot it. Near the rim this counts as a failed
    /// shot, but not as a marked one.
    /// </summary>
    private void OnLooseBall(BallState state, bool isOwn)
    {
        ActionType kind = CharacterBehaviourEx.GetActionType(state.charBehaviour);
        if (kind == ActionType.Steal && isOwn)
        {
            Set(SynergyStack.StealFailedCount, Define.SYNERGY_SURPRISE_STACK_DEFAULT_VALUE);
        }
        else if (kind == ActionType.Block && !isOwn && Ball.Current.prevState is { } shot
            && shot.behaviour is BallBehaviour.ID.OWNED or BallBehaviour.ID.SHOOT
            && shot.charID == character!.charID && IsNearRim)
        {
            Raise(SynergyStack.ShootFailedCount, Define.SYNERGY_PRACTICE_AIM_STACK_MAX);
        }
    }

    private void Set(SynergyStack stack, int count)
    {
        if (synergyStackDic!.ContainsKey(stack))
        {
            synergyStackDic[stack] = count;
        }
    }

    /// <summary>
    /// Stops at the limit: with a most of 3, a count of 2 becomes 3 and then stays there. A count
    /// that was never entered is not created.
    /// </summary>
    private void Raise(SynergyStack stack, uint most)
    {
        if (synergyStackDic!.TryGetValue(stack, out int count))
        {
            synergyStackDic[stack] = Math.Min(count + 1, (int)most);
        }
    }
}
