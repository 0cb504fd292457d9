using Sideline;

namespace Zanra;

/// <summary>Counts the shot fakes that the ball's owner has made since he took it.</summary>
public sealed class CountingMachine : Component
{
    public uint count => throw new NotImplementedException();

    public float fakePenalty => throw new NotImplementedException();

    public void OnBallStateChanged(BallState ballState) => throw new NotImplementedException();

    /// <summary>Counts a shot that was called off.</summary>
    public void CountOff() => throw new NotImplementedException();

    /// <summary>Takes one fake back for a shot of a skill that may be called off.</summary>
    public void CheckCancelable(CharacterBehaviour.ID charBehavID) => throw new NotImplementedException();
}
