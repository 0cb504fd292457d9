using Sideline;

/// <summary>Plays a sound of the lobby when the control on its object is clicked.</summary>
public sealed class ClickSound : Component
{
    [Names(NameKind.Sound)] public string Name = "tap_1";

    /// <inheritdoc/>
    protected override void OnStart() => Get<Touchable>()?.Clicked.Add(() => AudioManager.Instance.PlayClip(Name));
}
