using System.Reflection;
using Sideline;

/// <summary>
/// Opens any screen or window by its name: in the real game, for a new account, and without the way that leads there.
/// </summary>
public static class ScreenVisit
{
    private const string Title = "assets/zanralobby/scene/title.scene";

    /// <summary>Every context that can be opened by itself.</summary>
    public static IEnumerable<Type> Contexts { get; } = [.. typeof(Context).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Context)))
        .Where(type => typeof(IExample).IsAssignableFrom(type) || PlainConstructor(type) is not null)
        .OrderBy(type => type.Name, StringComparer.Ordinal)];

    /// <summary>An example of each context that the account has something for.</summary>
    public static IEnumerable<Context> Examples => Contexts.Select(Make).OfType<Context>();

    /// <summary>Goes to where a screen belongs, and opens it.</summary>
    /// <param name="name">The name of its template or of its context, or a training such as "Lesson:15".</param>
    /// <param name="wait">Plays until something holds, or says what did not come.</param>
    public static void Open(string name, Action<Func<bool>, string> wait)
    {
        if (TrainingVisit.Open(name, wait))
        {
            return;
        }

        GoToTitle(wait);
        if (Find(name) is not { } early || Scene.Find(early.paths[0]) == null)
        {
            LogIn(wait);
        }

        Open(Find(name) ?? throw new FormatException(Unknown(name)), wait);
    }

    /// <summary>Opens a screen or a window where the game is.</summary>
    public static void Open(Context context, Action<Func<bool>, string> wait)
    {
        context.Visit();
        wait(() => ViewOf(context) is { Object.ActiveInScene: true }, context.name);
    }

    /// <summary>The example of the context that has this name, or whose template has; none if there is none.</summary>
    public static Context? Find(string name) => Examples.FirstOrDefault(context =>
        name.Equals(context.name, StringComparison.OrdinalIgnoreCase)
            || name.Equals(context.GetType().Name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The example of a context; none while the account has nothing to show in it.</summary>
    public static Context? Make(Type type) => typeof(IExample).IsAssignableFrom(type)
        ? type.GetProperty(nameof(IExample.Example))?.GetValue(null) as Context
        : PlainConstructor(type) is { } constructor
            ? (Context)constructor.Invoke([.. constructor.GetParameters().Select(each => each.DefaultValue)])
            : null;

    /// <summary>Logs a new account in, and goes on to the lobby.</summary>
    public static void LogIn(Action<Func<bool>, string> wait)
    {
        ZanraGame_Title title = ZanraGame_Title.instance
            ?? throw new InvalidOperationException("Only the title can log somebody in.");

        title.logGameAccountInput.Text = "Ann";
        title.logGamePwdInput.Text = $"{Guid.NewGuid()}";
        title.OnLogAccountInputValueChange(true);
        title.OnLogPwdInputValueChange(true);
        title.GetAutoFuncPort();
        wait(() => UIContextMgr.GetCurrentUIContext() is ZanraGame_MainContext main && ViewOf(main) is not null, "the lobby");

        // Who wants to look at a screen does not want the lobby's greetings above it. Each login brings them back.
        GamePromotionCtrl.IfShowPromotionTwice = GameProfitLoginCtrl.IfShowPuzzleDrawTwice
            = GameProfitLoginCtrl.IfShowProfitLoginTwice = false;

        // The lobby has asked for much, and answers come in the order of their questions.
        bool isThrough = false;
        HttpModule.instance.GetPush(callBack: _ => isThrough = true);
        wait(() => isThrough, "what the account has");
    }

    /// <summary>Goes to the title and waits until it knows its server.</summary>
    public static void GoToTitle(Action<Func<bool>, string> wait)
    {
        Scene.Load(Title);
        wait(
            () => PublicGameData.currentServer is not null
                && ZanraGame_Title.instance is { context.m_Behaviour: KoWinBehaviour.Open },
            "the title");

        // The agreement would lie over whatever is to be seen here.
        KoPOPWINMgr.HideAllWin();
    }

    private static string Unknown(string name)
        => (name == "?" ? "" : $"There is no screen \"{name}\" that this account could see. ")
            + $"The screens are: {string.Join(", ", Examples.Select(each => each.name).Order())}";

    private static View? ViewOf(Context context) => context is WUIContext
        ? KoPOPWINMgr.getKoWINUIBehaviourByPath(context.LoadPath)
        : KoNoScenceWinMgr.ViewAt(context.LoadPath);

    private static ConstructorInfo? PlainConstructor(Type type)
        => type.GetConstructors().FirstOrDefault(each => each.GetParameters().All(given => given.IsOptional));
}
