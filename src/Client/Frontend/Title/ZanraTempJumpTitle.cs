using System.Collections;
using Sideline;

/// <summary>An empty scene on the way back to the title, in which what came before has time to end.</summary>
public sealed class ZanraTempJumpTitle : Component
{
    /// <summary>Leaves whatever is going on for the title.</summary>
    public static void Go() => UISceneMgr.instance.LoadSceneWithBundlePath(
        "assets/zanralobby/scene/gametempbacktotitle", "gameTempBackToTitle");

    /// <summary>Leaves for the title if nobody has logged in: then there is no lobby to go to.</summary>
    /// <returns>Whether it does.</returns>
    public static bool GoWithoutLogin()
    {
        if (UsersDataManager.instance.playUserData is { sid.Length: > 0 })
        {
            return false;
        }

        Go();
        return true;
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        GameMarquee.Dismiss();
        KoNoScenceWinMgr.LoadedList.Clear();
        KoPOPWINMgr.winLoadedList.Clear();
    }

    /// <inheritdoc/>
    protected override void OnStart() => Run(Jump());

    private static IEnumerator Jump()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/title", "title");
    }
}
