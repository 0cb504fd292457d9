using Newtonsoft.Json.Linq;

/// <summary>
/// A window that changes something of a club. Its script, if it has one, gets what the window was opened with. When the
/// user has joined or lost a club meanwhile, the window has nothing left to do.
/// </summary>
public abstract class ClubWindow : KoWINUIBehaviour
{
    private static readonly List<string> s_messages = [NotiConst.GameClub_Notice];

    public LuaTarget? luaTarget;

    private int _club;

    /// <summary>How the names of its tweens begin.</summary>
    protected abstract string Tweens { get; }

    /// <summary>What the script gets.</summary>
    protected virtual object? Handed => null;

    private static int Club => UsersDataManager.instance.playUserData.guildID;

    public override void Open()
    {
        _club = Club;
        base.Open();
        luaTarget?.InvokeLuaMethod("Open", Handed);
    }

    public override void Refresh()
    {
        if (_club != Club)
        {
            Back();
        }
    }

    public override void OnMessage(FacadeMessage message)
    {
        base.OnMessage(message);
        if (Object.ActiveInScene)
        {
            Refresh();
        }
    }

    public override void PlayOpenAni() => CommonFunc.RestartTweenPair($"{Tweens}In", $"{Tweens}ColIn");

    public override void PlayCloseAni() => CommonFunc.RestartTweenPair($"{Tweens}Out", $"{Tweens}ColOut");

    /// <summary>Whether a club may tell its members that. It need not tell them anything.</summary>
    protected static bool MayBeSaid(string notice) => notice.Length == 0 || CommonFunc.CheckMessage(notice);

    /// <summary>The change is made: the screen below shows it.</summary>
    protected void Finish(JToken reply)
    {
        Back();
        UIContextMgr.NotifyCurrentUIUpdate();
    }

    protected override void OnCreated() => RegisterMessage(this, s_messages);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, s_messages);
    }
}
