using Zanra.RLActionHandler;

namespace Zanra;

/// <summary>One of the networks that are trained. Players of all positions share it.</summary>
/// <param name="State">One of <see cref="RLNames"/>.</param>
/// <param name="PlayerCount">Players a side.</param>
/// <param name="Inputs">
/// How many numbers its extractor gives, without the last random ones of a duel's attacker.
/// </param>
public sealed record PolicyShape(string State, int PlayerCount, int Inputs)
{
    public static readonly PolicyShape[] All =
    [
        new(RLNames.Attack, 3, 49), new(RLNames.Defense, 3, 25), new(RLNames.Freeball, 3, 46),
        new(RLNames.Ballclear, 3, 46),
        new(RLNames.Assist, 3, 48), new(RLNames.TeamAttack, 3, 71),
        new(RLNames.Attack, 1, 22), new(RLNames.Defense, 1, 23), new(RLNames.Freeball, 1, 23),
        new(RLNames.Ballclear, 1, 21),
    ];

    public string Name { get; } = $"{State}_{PlayerCount}";

    /// <summary>The names of its outputs, for a player who has all actions.</summary>
    public string[] Actions(RLAIConfig config, RLActionLoader actions)
        => State == RLNames.TeamAttack
            ? RLStrategyActionCharacter.Actions
            : [.. new ActionLists(State, PlayerCount, config, actions, _ => true)
                .OfNetwork.Select(action => action.name)];
}
