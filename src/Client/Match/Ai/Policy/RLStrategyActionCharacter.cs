using Sideline;
using Zanra.RLActionHandler;
using Zanra.RLFeature;

namespace Zanra;

/// <summary>
/// Decides for a side of three whether a pass or a screen is due. Every player has one of these and keeps only the
/// commands that are for him; his handlers carry them out.
/// </summary>
public sealed class RLStrategyActionCharacter
{
    public const string ModelKey = RLNames.TeamAttack + "_3";

    /// <summary>
    /// What the team's network chooses among. A and B are the holder's team-mates, the smaller first.
    /// </summary>
    public static readonly string[] Actions = ["None", "Pass_A", "Pass_B", "Screen_A", "Screen_B"];

    /// <summary>Stands for "he is not of this side" where a place in it is asked for.</summary>
    private const int NoPlace = 4;

    private readonly DeepLearningAIController Owner;
    private readonly RLConfigItem config;
    private readonly TeamAttackExtractor _extractor;
    private readonly DecisionQueue ActionIndexQueue = new();

    public RLStrategyActionCharacter(DeepLearningAIController owner, int team, RLConfigItem config)
    {
        (Owner, Team, this.config) = (owner, team, config);
        _extractor = new TeamAttackExtractor(team, 3);
        DQNNet.Instance.InitNet(ModelKey);
    }

    public enum AttackCommandType
    {
        PASS = 0,
        SCREEN = 1,
    }

    /// <summary>To whom to pass, or who is to screen; nobody while no command waits.</summary>
    public Character? AttackCommandTarget { get; private set; }

    public AttackCommandType AttackCommand { get; private set; }

    public string? NowState { get; private set; }

    public int Team { get; }

    /// <summary>Who marks whom, as digits in base 3. Nothing decides on that, so it is always "nothing": -1.</summary>
    public int NowDefenseAction => -1;

    public static string GetConfigName(string stateName)
        => stateName == RLNames.TeamDefense ? RLNames.Defense : RLNames.Attack;

    /// <summary>The holder's team-mates A and B.</summary>
    public static (Character A, Character B) MatesOf(Character holder)
    {
        List<Character> mates = IExtractor.InOrder(holder.team);
        mates.Remove(holder);
        return (mates[0], mates[^1]);
    }

    public int GetMatchOpponentIndex(Character character)
        => IExtractor.InOrder(Team).IndexOf(character) is >= 0 and int place ? place : NoPlace;

    public Character? GetMatchOpponent(Character character)
        => IExtractor.InOrder(Character.OpponentTeam(Team)).ElementAtOrDefault(GetMatchOpponentIndex(character));

    public void UpdateAction(string stateName, bool needAction)
    {
        string? state = stateName == RLNames.TeamAttack ? stateName : null;
        if (state != NowState)
        {
            NowState = state;
            ClearState();
        }

        if (state is not null && needAction)
        {
            // Into the same mirror as the player with the ball, whom it advises.
            IRLActionHandler? holders =
                Ball.Current.owner?.deepLearningAIController.OrNull()?.actionCharacter?.HandlersMap[RLNames.Attack];
            int choice = IRLActionHandler.ArgMax(Owner.Advisor(ModelKey, _extractor.GetFeature(holders), Actions.Length));
            RLConfigItemSub pace = config.ItemSubDict[GetConfigName(state)];
            if (ActionIndexQueue.Pass(choice, pace.delay, repeats: 0, pauses: 2 * pace.ignore) is >= 0 and int due)
            {
                ApplyAction(due);
            }
        }
    }

    public void ApplyAction(int action)
    {
        if (action == 0 || Ball.Current.owner is not { } holder || holder.team != Team)
        {
            ClearState();
            return;
        }

        (Character a, Character b) = MatesOf(holder);
        (Character target, Character other) = action is 1 or 3 ? (a, b) : (b, a);
        AttackCommand = action >= 3 ? AttackCommandType.SCREEN : AttackCommandType.PASS;
        bool isTooNear = AttackCommand == AttackCommandType.PASS
            && AIControlUtil.GetDistance(holder, target) < 1.5f && AIControlUtil.GetDistance(holder, other) > 2;
        AttackCommandTarget = isTooNear ? other : target;
        if (Owner.user != (AttackCommand == AttackCommandType.PASS ? holder : target))
        {
            ClearState();
        }
    }

    public void ClearState()
    {
        AttackCommandTarget = null;
        ActionIndexQueue.Clear();
    }
}
