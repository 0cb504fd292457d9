/// <summary>A window whose steps a script takes, each after the framework's own share of it.</summary>
public class LuaCommonWinUIBehaviour : KoWINUIBehaviour
{
    public LuaTarget? target;

    private readonly ScriptSteps _steps = new();

    public LuaCommonWinUIContext? WContext => Context;

    public LuaCommonWinUIContext? Context => context as LuaCommonWinUIContext;

    /// <inheritdoc/>
    public override void Open()
    {
        base.Open();
        _steps.Forward(target, "Open");
    }

    /// <inheritdoc/>
    public override void Close()
    {
        base.Close();
        _steps.Forward(target, "Close");
    }

    /// <inheritdoc/>
    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        _steps.Forward(target, "PlayEnterAnimation");
    }

    /// <inheritdoc/>
    public override void PlayCloseAni()
    {
        base.PlayCloseAni();
        _steps.Forward(target, "PlayExitAnimation");
    }
}
