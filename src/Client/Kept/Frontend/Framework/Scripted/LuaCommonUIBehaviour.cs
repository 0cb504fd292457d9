/// <summary>A screen whose steps a script takes, each after the framework's own share of it.</summary>
public class LuaCommonUIBehaviour : KoUIBehaviour
{
    public LuaTarget? target;

    /// <summary>
    /// Answers are remembered by step name alone, not by target, so set the target before the first
    /// step and don't exchange it later. A null target leaves no answer behind.
    /// </summary>
    private readonly ScriptSteps _steps = new();

    public LuaCommonUIConext? UIContext => context as LuaCommonUIConext;

    /// <summary>
    /// At most one of this and UIContext is non-null, since the two context classes are sealed and
    /// unrelated; a caller must check for null.
    /// </summary>
    public LuaCommonUIContext? Context => context as LuaCommonUIContext;

    /// <inheritdoc/>
    public override void Open()
    {
        base.Open();
        _steps.Forward(target, "Open");
    }

    /// <inheritdoc/>
    public override void Reopen()
    {
        base.Reopen();
        _steps.Forward(target, "Reopen");
    }

    /// <inheritdoc/>
    public override void Close()
    {
        base.Close();
        _steps.Forward(target, "Close");
    }

    /// <inheritdoc/>
    public override void Stop()
    {
        base.Stop();
        _steps.Forward(target, "Stop");
    }

    /// <inheritdoc/>
    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        // The script's method is named differently from this one, and a window's script is asked
        // for "PlayEnterAnimation" instead.
        _steps.Forward(target, "PlayOpenAnimation");
    }

    /// <inheritdoc/>
    public override void PlayStopAni()
    {
        base.PlayStopAni();
        _steps.Forward(target, "PlayStopAnimation");
    }
}
