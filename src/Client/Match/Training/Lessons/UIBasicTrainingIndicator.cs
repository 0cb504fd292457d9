using Sideline;

namespace Zanra;

/// <summary>Points at the ball while nobody has it.</summary>
public sealed partial class UIBasicTrainingIndicator : Component
{
    /// <summary>A sign, which hangs over a point of the court.</summary>
    public SceneObject arrow = null!;

    public void ShowArrow(bool value)
    {
        arrow.Active = value;
        if (value)
        {
            arrow.Transform.Position = Ball.Current.position;
        }
    }

    public void SetActiveAll(bool value) => arrow.Active = value;

    protected override void OnCreated() => SetActiveAll(false);

    // One step of the tutorial has no ball. The flight of a shot goes on until somebody picks it up.
    protected override void OnFrame() => ShowArrow(
        Ball.Instance is { Object.Active: true, state.behaviour: BallBehaviour.ID.PHYSICS }
            or { Object.Active: true, state.behaviour: BallBehaviour.ID.SHOOT, isCollidedWithTheGround: true });
}
