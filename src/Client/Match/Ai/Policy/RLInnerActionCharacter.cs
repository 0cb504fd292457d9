using Zanra.RLActionHandler;
using Zanra.RLFeature;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>
/// Decides for a player: by the rules of his situation's handler if one applies, else by its network.
/// </summary>
public sealed class RLInnerActionCharacter : RLActionCharacter
{
    /// <summary>The number under which the networks of each position are filed.</summary>
    public static readonly Dictionary<GamePosition, string> PositionDict = new()
    {
        [GamePosition.C] = "18",
        [GamePosition.PF] = "13",
        [GamePosition.SF] = "14",
        [GamePosition.PG] = "5",
        [GamePosition.SG] = "33",
    };

    private readonly Dictionary<string, string> _modelKeys = [];

    public RLInnerActionCharacter(Character user, int playerCount, RLConfigItem config)
        : base(user, playerCount)
    {
        Extractors = new()
        {
            [RLNames.Attack] = new AttackExtractor(user, playerCount),
            [RLNames.Defense] = new DefenseExtractor(user, playerCount),
            [RLNames.Freeball] = new FreeballExtractor(user, playerCount),
            [RLNames.Ballclear] = new BallclearExtractor(user, playerCount),
            [RLNames.Assist] = new AssistExtractor(user, playerCount),
        };
        foreach (string state in KEY_SYSTEM_NAMES)
        {
            _modelKeys[state] = $"{PositionDict[user.gamePosition]}_{state}_{(playerCount == 2 ? 3 : playerCount)}";
            if (state != RLNames.Assist || playerCount != 1)
            {
                DQNNet.Instance.InitNet(_modelKeys[state]);
            }

            HandlersMap[state].config = config;
            Extractors[state].GaussianMean = config.ItemSubDict[state].gaussianMean;
            Extractors[state].GaussianError = config.ItemSubDict[state].gaussianError;
        }
    }

    public Dictionary<string, IExtractor> Extractors { get; }

    public PolicyQuery Advisor { get; init; } = DQNNet.Instance.Query;

    public override void UpdateAction(string stateName, bool needAction)
    {
        bool isNew = stateName != NowState;
        NowState = stateName == RLNames.None ? null : stateName;
        if (NowState is null)
        {
            return;
        }

        IRLActionHandler handler = HandlersMap[NowState];
        if (isNew)
        {
            handler.Clear();
        }

        if (needAction && !handler.CannotStop && !handler.TryImmeAction())
        {
            handler.UpdateActionByQValue(
                Advisor(_modelKeys[NowState], Extractors[NowState].GetFeature(handler), handler.ActionCount));
        }
    }
}
