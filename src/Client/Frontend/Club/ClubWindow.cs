/// <summary>A window of a club, which its script fills with what the window was opened with.</summary>
public abstract class ClubWindow : KoWINUIBehaviour
{
    public LuaTarget luaTarget = null!;

    /// <summary>How the names of its tweens begin.</summary>
    protected abstract string Tweens { get; }

    /// <summary>What the script gets.</summary>
    protected abstract object? Handed { get; }

    public override void Open()
    {
        base.Open();
        luaTarget.InvokeLuaMethod("Open", Handed);
    }

    public override void PlayOpenAni() => CommonFunc.RestartTweenPair($"{Tweens}In", $"{Tweens}ColIn");

    public override void PlayCloseAni() => CommonFunc.RestartTweenPair($"{Tweens}Out", $"{Tweens}ColOut");
}
