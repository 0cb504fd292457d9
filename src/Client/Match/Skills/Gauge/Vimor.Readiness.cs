using Sideline;

namespace Zanra;

/// <content>Whether the active move can be played, and who is shown and told that.</content>
public partial class Vimor
{
    /// <summary>Told when the active move becomes <see cref="ready"/>, and when it no longer is.</summary>
    public Action<bool>? onVimorReady;

    /// <summary>Told when the gauge comes to hold the active move's cost, and when it no longer does.</summary>
    public Action<bool>? onVimorConsumableChanged;

    /// <summary>
    /// Seconds by which the button glows before its zone. A runner is through some of them in little more, and would
    /// press too late.
    /// </summary>
    internal const float Ahead = 0.25f;

    private readonly VimorReady vimorReady = new();

    /// <summary>What was announced last.</summary>
    private bool alarmActivated;

    /// <summary>The gauge held the cost at its last change.</summary>
    private bool enoughGauge;

    /// <summary>The active move can be paid for and could start here and now, if something started it.</summary>
    public bool ready { get; private set; }

    /// <summary>Nobody plays from a basket to the end of "GET READY", nor before a toss: what began then would be in vain.</summary>
    internal static bool isPause => GameManager.Current is { isBetweenAttacks: true } or { isSettingUp: true };

    /// <summary>
    /// A press of the button would start it, now or in a moment, as he runs into its zone: out of most actions no press leads
    /// to it.
    /// </summary>
    public bool startsSoon => (ready || isNearlyThere) && !isPause
        && character.currentBehaviour?.TakesPressFor(current.charBehavID) != false;

    /// <summary>It has to wait until the ball has been taken out.</summary>
    public bool isBarredByBallClear
        => !current.useBallClear && GameManager.Current.state.behaviour == GameBehaviour.ID.BallClear;

    /// <summary>Who has the ball only has to take it to where the floor shines. Some other moves never begin with it.</summary>
    public bool awaitsZoneWithBall => consumable && !ready && current is { hasZone: true, useOwnBall: true }
        && GameManager.Current.isVimorZoneEnabled;

    private CharacterBehaviour? move => character.GetZanraBehaviour(current.charBehavID);

    /// <summary>Nothing but the move itself can still refuse.</summary>
    private bool mayStart => consumable && character.input.vimorEnable && !isBarredByBallClear;

    /// <summary>He has the ball, and only has to run on.</summary>
    private bool isNearlyThere => mayStart && current.useOwnBall && ball.IsOwner(character.charID)
        && move is { } zoned && !zoned.IsWithinCorrectArea()
        && zoned.IsWithinCorrectArea(character.position + (character.positioner.realVelocity * Ahead));

    public void Ready()
    {
        bool isReady = mayStart && move?.CanBehaviour() == true;
        if (isReady != ready)
        {
            ready = isReady;
            onVimorReady?.Invoke(isReady);
        }
    }

    /// <summary>Announces that the special move can be paid for, or no longer can; each change once.</summary>
    public void SetVimorReady(bool value)
    {
        if (value == alarmActivated)
        {
            return;
        }

        alarmActivated = value;
        vimorReady.charId = character.charID;
        vimorReady.onOff = value;
        GameManager.Current.chatHandler.Send(vimorReady);
        Character.user?.vimorReadyDelegate?.Invoke(character, value);
    }

    /// <summary>Where one user plays a whole team, the alarm over his present player follows the gauge.</summary>
    public void SetActiveVimorAlarm()
    {
        if (GameModeHelper.isTeamControl)
        {
            character.uiObject?.vimorAlarm?.Active = consumable && character == Character.user;
        }
    }

    /// <summary>Shows the user on the floor where his special move can be played, or hides that.</summary>
    public void SetActiveVimorZone(bool active)
    {
        // Lessons and drills light the floor themselves.
        if (GameModeHelper.isNotMainMode)
        {
            return;
        }

        if (!GameManager.Current.isVimorZoneEnabled)
        {
            SetActiveStageObjects(false);
            return;
        }

        if (!character.server || character.isAI || character != Character.user)
        {
            return;
        }

        bool holdsBall = ball.IsOwner(character.charID);
        if (!active || (current.useOwnBall && !holdsBall) || isBarredByBallClear)
        {
            SetActiveStageObjects(false);
        }
        else if (consumable && GameManager.Current.isDuringGame)
        {
            SetActiveStageObjects(current.charBehavID != CharacterBehaviour.ID.VimorMovingScreen
                || (ball.state.behaviour == BallBehaviour.ID.OWNED && !holdsBall
                    && ball.owner?.team == character.team));
        }
    }

    public void SetActiveStageObjects(bool active)
    {
        if (active && current.hasZone && character.GetZanraBehaviour(current.charBehavID) is { } move)
        {
            Stage.Instance?.PrepareZone(current.zone, move);
        }

        Stage.Instance?.SetActiveStageObjects(current.zone, active);
    }

    /// <summary>The floor shows the zone of whom the user plays, and of nobody whom he has left.</summary>
    private void OnUserChanged(bool isTaken)
    {
        SetActiveStageObjects(false);
        SetActiveVimorZone(isTaken);
    }

    private void OnVimorConsumableChanged(bool isConsumable)
    {
        SetActiveVimorZone(isConsumable && character.input.vimorEnable);
        if (!GameModeHelper.isTeamControl)
        {
            SetVimorReady(isConsumable);
        }

        onVimorConsumableChanged?.Invoke(isConsumable);
    }
}
