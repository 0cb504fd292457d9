using System.Numerics;

namespace Zanra;

/// <content>Whatever happens to the player reaches his current action through here.</content>
public sealed partial class Character
{
    public void OnCancelation() => throw new NotImplementedException();

    public void OnAnimEnd(string animState) => throw new NotImplementedException();

    public void OnAnimEvent(string evt) => throw new NotImplementedException();

    public void OnAnimSound(string evt) => throw new NotImplementedException();

    public void OnCharacterCollision(Character other) => throw new NotImplementedException();

    public void OnPredictCharacterCollision(Character other) => throw new NotImplementedException();

    /// <summary>Tells the action of a push. The answer is always no: who pushes relies on it.</summary>
    public bool OnCharacterPushed(Character other, Vector3 offset) => throw new NotImplementedException();

    public void OnBallStateChanged(BallState ballState) => throw new NotImplementedException();

    public void OnGameStateChanged(GameState gameState) => throw new NotImplementedException();
}
