using System.Numerics;

namespace Zanra;

/// <content>The records in force, before and to come.</content>
public sealed partial class Ball
{
    /// <summary>What is still to come, in the order of its times.</summary>
    public readonly List<BallState> nextStates = [];

    /// <summary>What holds now. A ball that nobody has told anything lies free where it is.</summary>
    public BallState state
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>What held before; none until the first change.</summary>
    public BallState? prevState
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public BallState? nextState => nextStates.Count > 0 ? nextStates[0] : null;

    /// <summary>Has a record come next at its time; whatever was to come then or later is forgotten.</summary>
    public void InsertBallState(BallState pkt) => throw new NotImplementedException();

    /// <summary>Makes a record all that is to come.</summary>
    public void InsertNextBallState(BallState pkt) => throw new NotImplementedException();

    /// <summary>Forgets the shots that a character was to make, because the authority refused them.</summary>
    public void CleanNextShootState(uint charID) => throw new NotImplementedException();

    /// <summary>Has the current control begin anew.</summary>
    public void RefreshBall() => throw new NotImplementedException();

    /// <summary>Gives the ball back to its last holder after the authority has refused his pass.</summary>
    public void OnActionFailed() => throw new NotImplementedException();

    /// <summary>Forgets past and future before a highlight is played.</summary>
    public void SetupForHightLights() => throw new NotImplementedException();

    /// <summary>Puts a record into force now, past the queue.</summary>
    public void ManualUpdate(BallState ballState) => throw new NotImplementedException();

    /// <summary>Moves a ball that begins in the middle of a record, for a replay.</summary>
    public void ManualUpdateControl(float deltaTime) => throw new NotImplementedException();

    /// <summary>Has the host of a single-play match put the ball somewhere.</summary>
    public static void Reset(Vector3 pos) => throw new NotImplementedException();
}
