/// <summary>An effect that a skin wears in the lobby.</summary>
public sealed class EffectPose(string effectpath, string? bones = null)
{
    public string effectpath = effectpath;

    /// <summary>The bones that it hangs on.</summary>
    public string? bones = bones;
}
