using Sideline;

/// <summary>Keeps its object's z axis on another object.</summary>
public sealed class LookAt : Component
{
    public Transform? target;

    protected override void OnFrame()
    {
        if (target != null)
        {
            Transform.Rotation = Angles.Along(target.Position - Transform.Position);
        }
    }
}
