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

    /// <summary>An example of each, made when its turn has come.</summary>
    protected static IEnumerable<Context> Examples => ScreenVisit.Contexts.Except(CrawlTests.Elsewhere)
        .Select(ScreenVisit.Make).OfType<Context>().Where(context => context.root is not null);

    /// <summary>Opens one after the other, and leaves it when the caller goes on.</summary>
    protected IEnumerable<Context> Open()
    {
        foreach (Context context in Examples)
        {
            Open(context);
            yield return context;
            Leave();
        }
    }

    protected void Open(Context context)
    {
        ScreenVisit.Open(context, Player.WaitFor);
        Rest();
    }

    /// <summary>Has one of the characters know all that he could learn up to a level: then most is new to him at the next.</summary>
    protected static void Teach(int character, int level) => UsersDataManager.instance.LearnedSkillDic[character] = new()
    {
        skillLearnedList =
        [
            .. SkillDataManager.instance.playerSkillList.Where(player => player.playerID == character)
                .SelectMany(player => player.studySkillList.Concat(player.fancyStudySkillList))
                .Where(skill => skill.needPlayerLevel <= level)
                .Select(skill => skill.id),
        ],
    };

    protected static void Leave()
    {
        KoPOPWINMgr.HideAllWin();
        UIContextMgr.GotoRoot();
    }

    /// <summary>
    /// Opens a screen, and has something happen before the back end has answered it. Some don't come without an answer.
    /// </summary>
    protected bool OpenUnanswered(Context context, Action then)
    {
        bool isOpen = false;
        using (_server.Hold())
        {
            ScreenVisit.Open(context, (isSeen, _) =>
            {
                _game.Game.Play(0.5);
                isOpen = isSeen();
            });
            if (isOpen)
            {
                then();
            }
        }

        Rest();
        return isOpen;
    }

    /// <summary>Has the back end answer nothing until the result is disposed.</summary>
    protected IDisposable Hold() => _server.Hold();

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
