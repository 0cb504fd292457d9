using Sideline;

/// <summary>Keeps objects and the settings of their tweens for a script.</summary>
public sealed class TweenHelp : Component
{
    public List<SceneObject> targets = [];
    public List<TweenSettings> tween_params = [];
}
