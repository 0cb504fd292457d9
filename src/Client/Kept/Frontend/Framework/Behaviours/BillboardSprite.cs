using Sideline;

/// <summary>Keeps its object turned to the camera that was the main one at its start.</summary>
public sealed class BillboardSprite : Component
{
    /// <summary>Whether it looks the way that the camera does; else it looks at the camera.</summary>
    public bool alignNotLook = true;

    private Transform? MyCameraTransform;

    protected override void OnStart() => MyCameraTransform = Camera.Main?.Transform;

    protected override void OnLateFrame()
    {
        if (MyCameraTransform.OrNull() is { } eye)
        {
            Transform.Rotation = Angles.Along(alignNotLook ? eye.Forward : eye.Position - Transform.Position);
        }
    }
}
