using System.Numerics;
using Zanra.RLActionHandler;

namespace Zanra;

/// <summary>
/// A player's handlers, one for each situation, and the keys that the handler of the present one plays.
/// </summary>
public class RLActionCharacter(Character user, int playerCount)
{
    public static readonly string[] KEY_SYSTEM_NAMES =
        [RLNames.Attack, RLNames.Defense, RLNames.Freeball, RLNames.Ballclear, RLNames.Assist];

    public Dictionary<string, IRLActionHandler> HandlersMap { get; } = new()
    {
        [RLNames.Attack] = new RLAttackHandler(user, playerCount),
        [RLNames.Defense] = new RLDefenseHandler(user, playerCount),
        [RLNames.Freeball] = new RLFreeballHandler(user, playerCount),
        [RLNames.Ballclear] = new RLBallclearHandler(user, playerCount),
        [RLNames.Assist] = new RLAssistHandler(user, playerCount),
    };

    public Character User => user;

    /// <summary>The situation of the last decision, whose handler goes on playing until the next.</summary>
    public string? NowState { get; protected set; }

    /// <summary>Players a side.</summary>
    public int PlayerCount => playerCount;

    public static Vector2 GetDirection(RLKeySet keySet) => new(keySet.X, keySet.Z);

    public RLKeySet GetNextKeySet(float delta)
        => NowState is null ? RLKeySet.Blank : HandlersMap[NowState].GetNextKeySet(delta);

    /// <summary>Takes a decision. Without networks there is none to take.</summary>
    public virtual void UpdateAction(string stateName, bool needAction)
    {
    }
}
