using System.Numerics;

namespace Zanra;

/// <content>Telling everybody what the player does: the components, the match, the authority.</content>
public sealed partial class Character
{
    /// <summary>The record in <see cref="state"/> is new or changed: tells everybody, and sends it unless told not to.</summary>
    public void NotifyStateChanged(bool dontNotify) => throw new NotImplementedException();

    public void SendCharacterStateIfNeeded(bool forceSend) => throw new NotImplementedException();

    public void SendCharacterStateForSinglePlay() => throw new NotImplementedException();

    /// <summary>Sends a record at once; the actions that decide a match start this way.</summary>
    public void SendCharacterStateImmediately(CharacterState record) => throw new NotImplementedException();

    /// <summary>Puts a record in the queue that a replica applies in its next frame.</summary>
    public void SetCharacterState(CharacterState record) => receivedStates.Add(record);

    /// <summary>Where the player will be at a time on the match clock.</summary>
    public Vector3 PredictPosition(float time) => positioner.PredictPosition(time);

    public void UpdateTimeOnMoveStop(bool stopped) => throw new NotImplementedException();

    public bool AlmostEqual(Vector3 a, Vector3 b, float precision)
        => MathF.Abs(a.X - b.X) <= precision && MathF.Abs(a.Z - b.Z) <= precision;
}
