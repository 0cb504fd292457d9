/*
 * Copies position from the control to this object every frame, and scale and size the other way,
 * from this object to the control, every fixed step; both do nothing until Add has named a
 * control.
 */
using Sideline;

/// <summary>Keeps the copy of a control on top of the control that a guide speaks of.</summary>
public sealed class GuideCloneFixMove : Component
{
    public SceneObject? obj_heightLight { get => field.OrNull(); set; }

    public Place? rtransform;

    public void Add(SceneObject heightLight)
    {
        obj_heightLight = heightLight;
        rtransform = heightLight.Get<Place>();
    }

    protected override void OnFrame()
    {
        if (obj_heightLight is { } control)
        {
            Transform.Position = control.Transform.Position;
        }
    }

    protected override void OnFixedStep()
    {
        if (obj_heightLight is not { } control)
        {
            return;
        }

        control.Transform.LocalScale = Transform.LocalScale;
        // Size is written back only to a control that has an animator, and only when both sides
        // have a Place.
        if (rtransform is { } size && Get<Place>() is { } own && control.Get<Animator>() is not null)
        {
            (size.Width, size.Height) = (own.Width, own.Height);
        }
    }
}
