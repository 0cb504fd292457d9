namespace Zanra;

/// <summary>The moments of a lob's flight that matter to its dunker, on the match clock.</summary>
/// <param name="Button">From here on an early press is kept; none if the flight keeps none.</param>
/// <param name="Catch">From here on the dunk may begin.</param>
/// <param name="Rim">The ball meets the rim; infinite if it never does.</param>
public readonly record struct LobTimes(float? Button, float Catch, float Rim)
{
    /// <summary>The moments of the ball's flight; none unless it is a lob that can be dunked.</summary>
    public static LobTimes? Of(BallState state)
        => state.type == BallBehaviour.Type.PASS_ALLEYOOP && !string.IsNullOrEmpty(state.animation)
            && BallAnimation.Find(state.animation) is { } flight
            && flight.FindEvent(BallAnimation.Event.Alleyoop) is { } catching
                ? new LobTimes(
                    state.time + flight.FindEvent(BallAnimation.Event.ButtonCheck)?.time,
                    state.time + catching.time,
                    state.time + (flight.FindEvent(BallAnimation.Event.RimCollision)?.time ?? float.PositiveInfinity))
                : null;
}
