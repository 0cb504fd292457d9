using Sideline;

/// <summary>A camera rig that follows somebody. It stands still yet.</summary>
public partial class AutoCam : Component
{
    public Transform? Target { get; private set; }

    public virtual void SetTarget(Transform newTransform) => Target = newTransform;
}
