namespace Sideline;

/// <summary>The ears of the player, usually on the camera. The one that was enabled last counts.</summary>
public sealed class SoundListener : Component
{
    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Audio.Listener = this;

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        if (Engine.Audio.Listener == this)
        {
            Engine.Audio.Listener = null;
        }
    }
}
