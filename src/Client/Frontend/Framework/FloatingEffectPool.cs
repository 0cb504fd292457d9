using Sideline;

/// <summary>Short words that float over the screen. They go to the log until there are labels for them.</summary>
public sealed partial class FloatingEffectPool : Component
{
    /// <summary>Shows a text for so many seconds.</summary>
    public void OnClickShowFloatingEffect(string content, float duration, int size, bool isShow = false) => Log.Info(content);
}
