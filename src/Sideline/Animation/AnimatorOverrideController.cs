namespace Sideline;

/// <summary>The states of another controller with some clips of its own, for another body.</summary>
public sealed class AnimatorOverrideController(string name, AnimatorController origin)
    : AnimatorController(origin, name)
{
    private readonly Dictionary<string, AnimationClip> _clips = [];

    /// <summary>The clip that plays under a name: its own one, else that of the other controller.</summary>
    public AnimationClip? this[string clipName]
    {
        get => FindClip(clipName);
        set
        {
            if (value is null)
            {
                _clips.Remove(clipName);
            }
            else
            {
                _clips[clipName] = value;
            }

            ForgetStrides();
        }
    }

    /// <inheritdoc/>
    public override AnimationClip? FindClip(string name) => _clips.GetValueOrDefault(name) ?? base.FindClip(name);
}
