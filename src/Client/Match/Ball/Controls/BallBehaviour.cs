using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// One way in which the ball moves. The ball has one for each <see cref="ID"/> and keeps one of them enabled: every
/// record that comes into force enables its control anew, also when the control was enabled already.
/// </summary>
[StepOrder(MatchStep.Ball)]
public abstract partial class BallBehaviour : Component
{
    /// <summary>Which of the five this is.</summary>
    public abstract ID ballBehavID { get; }

    /// <summary>What a layup's flights are filed under.</summary>
    public static Type GetLayupType(bool near_dist) => near_dist ? Type.LAYUP_NEAR : Type.LAYUP;

    /// <summary>Where the ball is by a record at a match time.</summary>
    public virtual Vector3 GetPosition(BallState state, float time) => throw new NotImplementedException();

    /// <summary>Has the receivers of a special pass gain something on their gauge.</summary>
    public virtual void InitializeVimor(CharacterBehaviour.ID characterBehaviourID, float value) => throw new NotImplementedException();

    /// <summary>Moves the ball on.</summary>
    public virtual void ManualUpdate(float deltaTime) => throw new NotImplementedException();

    public virtual void Vibrate(int intensity) => throw new NotImplementedException();
}
