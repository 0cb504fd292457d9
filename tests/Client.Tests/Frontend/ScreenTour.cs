using BackEnd;
using Ko;
using Sideline;

/// <summary>Goes through all screens and windows of the lobby with an account that has some of everything.</summary>
public abstract class ScreenTour : IDisposable
{
    private readonly TestServer _server;
    private readonly OnlineGame _game;

    protected ScreenTour(int lines, Language language = Language.ENG)
    {
        _server = new TestServer(options => PuppetGame.Into(options) with { SampleLines = lines });
        _game = new OnlineGame(_server);
        Player = new Player(_game.Game);
        Quorra.ResourceManager.ChosenLanguage = LocalUserData.language = language;
        ScreenVisit.GoToTitle(Player.WaitFor);
        ScreenVisit.LogIn(Player.WaitFor);
    }

    protected Player Player { get; }

    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    /// <summary>Opens one after the other, and leaves it when the caller goes on.</summary>
    protected IEnumerable<Context> Open()
    {
        foreach (Type type in ScreenVisit.Contexts.Except(CrawlTests.Elsewhere))
        {
            if (ScreenVisit.Make(type) is not { root: not null } context)
            {
                continue;
            }

            ScreenVisit.Open(context, Player.WaitFor);
            Rest();
            yield return context;
            KoPOPWINMgr.HideAllWin();
            UIContextMgr.GotoRoot();
        }
    }

    /// <summary>Lets the back end answer, and what comes one by one appear.</summary>
    protected void Rest()
    {
        _game.Settle();
        _game.Game.Play(1.5);
        foreach (PopRewardsWindow rewards in Engine.Current.Drawables.Canvases
            .SelectMany(canvas => canvas.Object.GetAllInChildren<PopRewardsWindow>()))
        {
            // It takes longer over many.
            rewards.ShowReward();
        }
    }
}
