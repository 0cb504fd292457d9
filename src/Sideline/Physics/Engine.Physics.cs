namespace Sideline;

/// <content>What bodies strike.</content>
public sealed partial class Engine
{
    /// <summary>Everything that can be struck, entered or met by a ray.</summary>
    public PhysicsWorld Physics { get; } = new();
}
