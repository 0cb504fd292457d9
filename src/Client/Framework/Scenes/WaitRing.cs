using Sideline;

/// <summary>The ring that turns while the player waits.</summary>
internal static class WaitRing
{
    /// <summary>Begins to turn it, three times around and on after a short rest.</summary>
    public static Tween? Turn(Place? ring) => ring == null ? null : Tween.To(ring, 2, new TweenSettings
    {
        Delay = 0.5,
        Ease = EaseType.EaseInOutCubic,
        Loops = -1,
        Loop = LoopType.Incremental,
        InRealTime = true,
    }.Add(nameof(Place.Turn), 1080f, isRelative: true));
}
