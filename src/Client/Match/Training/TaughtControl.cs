using Sideline;

namespace Zanra;

/// <summary>What a training asks for, among the controls on the screen.</summary>
internal static class TaughtControl
{
    /// <summary>Whether a control does now what is asked for: a button bears that caption, a special move would start.</summary>
    public static bool Offers(this SceneObject control, string captionKey)
        => control.Get<UIControlButton>() is { } button
            ? button.Bears(captionKey)
            : control.GetInParents<UIVimorButton>() is not { interactable: false };
}
