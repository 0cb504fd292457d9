using Sideline;

/// <summary>Plays a sound when its object is clicked. At its end the button forgets all who listen to it.</summary>
public sealed class EffectSoundHelp : Component
{
    [Names(NameKind.Sound)] public string SoundName = "";

    private Button? btn;

    protected override void OnCreated()
    {
        btn = Get<Button>();

        // A button has something to touch as well, and would sound twice.
        (btn?.Clicked ?? Get<Touchable>()?.Clicked)?.Add(Play);
    }

    protected override void OnDestroyed() => btn?.Clicked.RemoveListeners();

    private void Play()
    {
        if (SoundName.Length > 0)
        {
            AudioManager.Instance.PlayClip(SoundName);
        }
    }
}
