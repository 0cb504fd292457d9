/*
 * Passes the context's paras to the Lua method ShowBuyInfo when the window opens, and restarts a
 * pair of tweens on opening and on closing; another kind of context hands the script null.
 */
using Sideline;

/// <summary>Offers a crest. Its script shows the offer.</summary>
[NeedsTweens("BuyCrestWinIn", "BuyCrestWinColIn", "BuyCrestWinOut", "BuyCrestWinColOut")]
public sealed class UICrestBuyWin : KoWINUIBehaviour
{
    public LuaTarget luaTarget = null!;

    public override void Open()
    {
        base.Open();
        luaTarget.InvokeLuaMethod("ShowBuyInfo", (context as UICrestBuyWinContext)?.paras);
    }

    public override void PlayOpenAni()
    {
        CommonFunc.TweenRestartById("BuyCrestWinColIn");
        CommonFunc.TweenRestartById("BuyCrestWinIn");
    }

    public override void PlayCloseAni()
    {
        CommonFunc.TweenRestartById("BuyCrestWinColOut");
        CommonFunc.TweenRestartById("BuyCrestWinOut");
    }
}
