using Sideline;

/// <summary>Lets a control or an animation put its object to rest.</summary>
public sealed class SetDisable : Component
{
    public void _SetDisable() => Object.Active = false;
}
