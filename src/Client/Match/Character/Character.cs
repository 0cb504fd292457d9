using Sideline;

namespace Zanra;

/// <summary>
/// One player on the court, human or AI, simulated here or elsewhere. Everything that happens to him arrives here and
/// goes on to the one action that he performs.
/// </summary>
[StepOrder(MatchStep.Characters)]
public sealed partial class Character : Component
{
    /// <summary>At most this long between two sends of a movement, in seconds.</summary>
    public const float MAX_SYNC_INTERVAL = 0.2f;

    /// <summary>At least this long between two sends of a movement, in seconds.</summary>
    public const float MIN_SYNC_INTERVAL = 0.01f;

    public const float MICRO_SYNC_INTERVAL = 0.01f;
    public const float POSTUP_ANGLE = 45f;
    public const float POSTUP_DIST = 1f;
    public const string INDICATOR_PATH = "Assets/ZanraGame/Res/UIResources/Prefabs/Indicators.prefab";

    /// <summary>Told of every change of a character's state.</summary>
    public delegate void StateChangedDelegate(CharacterState state);

    /// <summary>Told when a character's special move becomes ready or ceases to be.</summary>
    public delegate void VimorReadyDelegate(Character character, bool ready);

    public StateChangedDelegate? stateChangedDelegate;
    public VimorReadyDelegate? vimorReadyDelegate;

    /// <summary>The user has just taken this player over (true), or is about to leave him to the AI (false).</summary>
    public Action<bool>? userDelegate;
}
