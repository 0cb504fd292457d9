using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the ball comes down.</content>
public partial class UIInMatchIndicator
{
    /// <summary>Lies where a missed shot lands, from its last touch of the ring until it does.</summary>
    public SceneObject reboundIndicator = null!;

    public bool isRebound;

    /// <summary>On the match clock, like the other moments here.</summary>
    public float reboundStartTime;
    public float reboundEndTime;

    /// <summary>Lies where a special move sends the ball: a three that is missed on purpose, or a tip.</summary>
    public SceneObject manualTree_Indicator = null!;

    public bool vimorManual;
    public float vimorEndTime;

    private const float LandingHeight = 0.01f;

    private bool _IsVimorManualChipout;

    public void OnBallStateChanged(BallState state)
    {
        HideVimorManualChipoutballPosition();
        isRebound = false;
        if (state.charBehaviour == CharacterBehaviour.ID.VimorManualChipout)
        {
            Vector3 velocity = state.velocity ?? Vector3.Zero;
            if (velocity.X != 0 && velocity.Y != Define.VIMOR_CHIP_OUT_DEFAULT_Y && velocity.Z != 0)
            {
                ShowVimorManualChipoutBallPosition(state);
            }

            return;
        }

        if (state is { behaviour: BallBehaviour.ID.SHOOT, goalIn: false }
            && BallAnimation.Find(state.animation) is { } flight
            && flight.FindEventLast(BallAnimation.Event.RimCollision) is { } ring
            && MarkLanding(reboundIndicator, flight) is { } seconds)
        {
            reboundStartTime = state.time + ring.time;
            reboundEndTime = state.time + seconds;
            isRebound = true;
        }
    }

    public void ShowVimorManualChipoutBallPosition(BallState state)
    {
        if (Character.GetByID(state.charID) is { } tipper)
        {
            manualTree_Indicator.Transform.Position = tipper.state.lookTargetPos ?? Vector3.Zero;
            manualTree_Indicator.Active = _IsVimorManualChipout = true;
        }
    }

    /// <summary>Takes away the sign where a ball that was tipped out comes down.</summary>
    public void HideVimorManualChipoutballPosition()
    {
        if (_IsVimorManualChipout)
        {
            manualTree_Indicator.Active = _IsVimorManualChipout = false;
        }
    }

    /// <summary>Shows where the three that a player is about to miss on purpose will land, until it does.</summary>
    public void VimorManualThreepointshot_Floormarking(BallState state, Character character)
    {
        if (state.behaviour == BallBehaviour.ID.OWNED
            && BallAnimation.Find(character.state.ballanimation) is { } flight
            && MarkLanding(manualTree_Indicator, flight) is { } seconds)
        {
            vimorManual = true;
            vimorEndTime = GameTime.local + seconds;
        }
    }

    /// <summary>Puts a sign where a flight first meets the floor, and answers after how many seconds it does.</summary>
    private static float? MarkLanding(SceneObject marker, BallAnimation flight)
    {
        if (flight.FindEvent(BallAnimation.Event.GroundCollision) is not { } landing)
        {
            return null;
        }

        marker.Transform.Position = flight.GetPosition(landing.time) with { Y = LandingHeight };
        return landing.time;
    }

    private void ShowLandings()
    {
        float now = GameTime.local;
        reboundIndicator.Active = isRebound && reboundStartTime < now && now < reboundEndTime;
        if (!_IsVimorManualChipout)
        {
            manualTree_Indicator.Active = vimorManual && now < vimorEndTime;
        }
    }
}
