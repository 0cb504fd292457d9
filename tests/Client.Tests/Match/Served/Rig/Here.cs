using System.Numerics;
using Sideline;
using Zanra;
using Zanra.Serving;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The game of the <see cref="Machine"/> in which this is asked.</summary>
internal static class Here
{
    private static readonly List<string> s_errors = [];
    private static readonly List<string> s_refusals = [];
    private static readonly List<string> s_newRefusals = [];
    private static GameProcess? s_game;
    private static Func<Plug?>? s_dial;

    public static Engine Engine => s_game?.Engine ?? throw new InvalidOperationException("No game runs here.");

    /// <summary>What the server has left, once its match is over.</summary>
    public static string? Result { get; private set; }

    public static bool IsOpen { get; private set; }

    public static string[] Errors => [.. s_errors];

    /// <summary>How often the server has refused each kind of record, and why.</summary>
    public static string Refusals => string.Join(
        ", ", s_refusals.CountBy(refusal => refusal).Select(each => $"{each.Value} {each.Key}"));

    public static int State => (int)(GameManager.Instance?.state.behaviour ?? GameBehaviour.ID.None);

    /// <summary>The user can move, and has no cooldown running.</summary>
    public static bool IsFree => Character.user is { isFreeze: false, m_bIsFreeze: false, input.moveEnable: true } user
        && (user.skill.cooldownTime is not { } cooldowns
            || !cooldowns.cooldownTimeDictionary.Keys.Any(cooldowns.IsWaitingCooldownByIndex));

    /// <summary>The server's refusals since this was last asked.</summary>
    public static string[] TakeNewRefusals()
    {
        string[] refusals = [.. s_newRefusals];
        s_newRefusals.Clear();
        return refusals;
    }

    public static void Serve(string room, ulong seed, Queue<Plug> newcomers)
    {
        Start(seed);
        ServedMatch match = ServedMatch.Begin(RoomFile.Read(room), () => new PlugPort(newcomers));
        match.Opened += _ => IsOpen = true;
        match.Ended += result => Result = result.Write();
    }

    public static void Join(string ticket, ulong seed, Func<Plug?> dial)
    {
        Start(seed);
        s_dial = dial;
        RoomHandOff.Join(RoomFile.Read(ticket));
    }

    public static void Step(double seconds)
    {
        if (s_game is { Engine.IsQuitting: false })
        {
            PlugIn();
            s_game.Engine.Step(seconds);
        }
    }

    public static void Stop()
    {
        Log.Written -= Note;
        s_game?.Dispose();
        s_game = null;
    }

    public static void SetKey(Key key, bool isDown)
    {
        if (isDown)
        {
            Engine.Input.Press(key);
        }
        else
        {
            Engine.Input.Release(key);
        }
    }

    /// <summary>Has the computer play the user's player, as his client does when he is idle.</summary>
    public static void LetComputerPlay()
    {
        if (Character.user is { isAI: false } user && !GameManager.Current.m_bMyObserverMode)
        {
            user.charType = CharacterType.AI_ORIGINAL;
            user.HandOver(toUser: false, toAI: true);
        }
    }

    /// <summary>
    /// Who holds the ball, what is known of the match, and by their numbers where the players are, what they do, and what
    /// is known of them.
    /// </summary>
    public static (uint Holder, string[] Known,
        (Vector3 Place, int Action, float Began, string[] Known, bool IsOwn)[] Players) View() => (
        Ball.Current.owner?.charID ?? 0,
        [.. Describe(GameManager.Current.state)],
        [
            .. Character.GetAll().Select(player =>
                (player.position.YZero(), (int)player.state.behaviour, player.state.time, Describe(player).ToArray(),
                    player.server)),
        ]);

    /// <summary>The score and every player's figures.</summary>
    public static string BoxScores()
    {
        GameManager match = GameManager.Current;
        return $"{string.Join(':', match.state.scores)} " + string.Join(' ', Character.GetAll()
            .Select(match.analyzer.GetCharacterResult)
            .Select(box => $"[{box?.score} {box?.rebound}r {box?.assist}a {box?.steal}s {box?.block}b {box?.loose}l]"));
    }

    private static IEnumerable<string> Describe(Character player)
    {
        KnownFacts facts = player.Known;
        yield return facts.CallsForBall ? "calls" : "is silent";
        yield return facts.IsRightHanded ? "right-handed" : "left-handed";
        yield return facts.HasDribbled ? "has dribbled" : "can dribble";
        yield return $"{facts.FakesLeft} fakes left";
        yield return facts.IsFaking ? "fakes" : facts.MayFake ? "may fake" : "does not fake";
        if (!LongTheoryAttribute.IsPlayed)
        {
            // Some moves are not told by design, and whether a short match has one changes with the computer's mind.
            yield break;
        }

        // A copy walks to where a shot was taken before it shows it.
        ID told = player.m_bReserveMove ? player.futurestate.behaviour : player.state.behaviour;
        yield return $"{told switch
        {
            // Who runs into somebody in these goes on, and says no more.
            ID.StuckBoxOut => ID.Boxout,
            ID.StuckDefence => ID.Defstance,
            ID action => action,
        }}";
    }

    private static IEnumerable<string> Describe(GameState match)
    {
        yield return $"{match.behaviour}";
        yield return $"turn {match.turn}, attack of {match.attackTeam}";
        yield return string.Join(':', match.scores);
        yield return GameTime.ui_matchRemain;
        yield return $"{(int)match.attackRemainTime} s to shoot";
        yield return $"{Ball.Current.state.behaviour} ball of {Ball.Current.state.charID}, held by {Ball.Current.owner?.charID}";
        foreach (Character player in Character.GetAll())
        {
            yield return $"gauge {player.skill.vimor?.gauge / 10:0} of {player.charID}";
            yield return $"buffs {string.Join(' ', player.activeBuffs.Select(buff => buff.identifier).Order())} of {player.charID}";
        }
    }

    private static void Start(ulong seed)
    {
        Stop();
        s_game = new GameProcess(seed);
        BundleMemory.Folder = Engine.ContentFolder;
        Engine.KeepsToWallClock = false;
        (Result, IsOpen, s_dial) = (null, false, null);
        s_errors.Clear();
        s_refusals.Clear();
        s_newRefusals.Clear();
        Log.Written += Note;
    }

    private static void PlugIn()
    {
        if (s_dial is { } dial && MessengerManager.Instance is { } transports)
        {
            Assert.Equal(MessengerManager.Mode.NONE, transports.mode);
            s_dial = null;
            transports.enetMessenger = new SceneObject("Plug", transports.Object) { Active = false }
                .Add<PlugMessenger>(messenger => messenger.Dial = dial);
        }
    }

    private static void Note(LogLevel level, string text)
    {
        if (level >= LogLevel.Error)
        {
            s_errors.Add(text);
        }
        else if (text.Split(" is refused: ") is [string who, string reason])
        {
            s_refusals.Add($"{who.Split(' ')[0]} {reason}");
            s_newRefusals.Add(text);
        }
    }
}
