using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;
using Zanra;
using Luck = Zanra.CharacterStatuesEffect.DefaultMode;

/// <summary>
/// The rows of the actions once more, with a real server and a real client for every player: with everybody's chances
/// forced, the ball goes the way that it goes in single play.
/// </summary>
public sealed class ServedRowTests(ITestOutputHelper output)
{
    /// <summary>Seconds after an action's start in which all that it brings about has happened.</summary>
    private const double Aftermath = 4.5;

    /// <summary>Some rolls cannot be forced: both get so many seeds to come to the same end.</summary>
    private const int MostSeeds = 5;

    /// <summary>Milliseconds of delay: no client sees anything before the server does.</summary>
    private const int OneFrame = 17;

    private static readonly GameMode[] s_modes = [GameMode.MULTI_1ON1, GameMode.MULTI_2ON2, GameMode.MULTI_3ON3_AI0];

    private static readonly Dictionary<string, Row> s_rows = typeof(Row).Assembly.GetTypes()
        .Where(type => type.BaseType is { IsGenericType: true } table
            && table.GetGenericTypeDefinition() == typeof(ActionTable<>))
        .SelectMany(family => Assert.IsType<Row[]>(family
            .GetProperty("Rows", BindingFlags.Instance | BindingFlags.NonPublic)
            ?.GetValue(Activator.CreateInstance(family))))
        .Where(row => row.Unserved is null)
        .DistinctBy(row => row.Name)
        .ToDictionary(row => row.Name);

    /// <summary>The row as the machine plays it in which this is asked.</summary>
    private static Rehearsal? s_play;

    public static TheoryData<string, Luck> Rows()
    {
        TheoryData<string, Luck> all = [];
        foreach ((string name, Row row) in s_rows)
        {
            all.Add(name, Luck.Winner);
            if (!row.IsRolledOnline)
            {
                all.Add(name, Luck.Loser);
            }
        }

        return all;
    }

    private static Rehearsal Play => s_play ?? throw new InvalidOperationException("No row is played here.");

    [LongTheory]
    [MemberData(nameof(Rows))]
    public void TheServerRulesAsSinglePlayDoes(string name, Luck luck)
    {
        Row row = s_rows[name];
        (HashSet<string> alone, HashSet<string> served, string stories) = ([], [], "");
        for (ulong seed = 1; seed <= MostSeeds && !IsSettled(); seed++)
        {
            string story = "";
            if (row.IsPlayedAlone)
            {
                using Rehearsal play = new(row, seed, new Rulings(), isOnline: false);
                alone.Add(Missed(() => play.PlayForced(luck, Aftermath)) ?? play.BallWay);
                story = play.Story;
            }

            if (!row.IsPlayedAlone || alone.Any(IsPlayed))
            {
                (string way, string servedStory) = Serve(row, luck, seed);
                served.Add(way);
                stories = $"Alone:\n{story}{servedStory}";
            }
        }

        string ends = $"Served: {string.Join(" / ", served)}\nAlone: {string.Join(" / ", alone)}";
        output.WriteLine(ends);
        Assert.True(IsSettled() || (row.IsPlayedAlone && !alone.Any(IsPlayed)), $"{ends}\n{stories}");

        // Where there is nothing to compare with, the row must get to its action.
        bool IsSettled() => (row.IsPlayedAlone ? alone.Intersect(served) : served).Any(IsPlayed);
    }

    /// <summary>The end of the drive closes the windows that are open, and on the server it comes late.</summary>
    [Fact]
    public void AMoveOutOfADriveBreaksAnklesOnTheServerToo()
        => Assert.Equal(
            "with User; 0 points",
            Serve(s_rows["36 AnkleBreaker who runs on past a pull back"], Luck.Winner, seed: 1).Way);

    private static bool IsPlayed(string way) => !way.StartsWith("Waited", StringComparison.Ordinal);

    /// <summary>Why a row never got to its action, if it didn't. With some luck, some rows never do.</summary>
    private static string? Missed(Action play)
    {
        try
        {
            play();
            return null;
        }
        catch (XunitException failure) when (failure is not FailException)
        {
            return failure.Message.Split('\n')[0];
        }
    }

    private static (string Way, string Story) Serve(Row row, Luck luck, ulong seed)
    {
        using Arena arena = new(RoomOf(row), OneFrame, seed, server => server.Do(
            row.Name, static name => s_rows[name].WriteEntries(ZanraLobby2Game.Instance)));
        Machine[] all = [arena.Server, .. arena.Room.Seats.Select(seat => arena.Join(seat.Uid))];
        Machine lead = arena.Clients[row.IndexOf(row.Subject) + 1];
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        arena.Play(0.2);
        Action step = () => arena.Play(1.0 / Arena.FramesASecond);
        Array.ForEach(all, each => each.Do(
            (row.Name, Step: each == lead ? step : null),
            static with => s_play = new Rehearsal(s_rows[with.Name], with.Step)));
        Everywhere(static () => Play.HandOut());
        arena.Play(0.2);
        Everywhere(static () => Play.TakePlaces());
        arena.Play(Define.RECEIVE_BUFF_DURATION + 0.1);
        Array.ForEach(all, each => each.Do((int)luck, static luck => Play.Begin((Luck)luck)));

        Witness witness = new(arena);
        arena.Stepped += () => Everywhere(static () => Play.EndFrame());
        string? missed = Missed(() =>
        {
            for (int i = 0; i < row.Script.Count; i++)
            {
                foreach (Machine each in all.OrderBy(each => each == lead))
                {
                    each.Do(i, static i => Play.TakeStep(i));
                }
            }

            lead.Do(static () => Play.AwaitAction(Aftermath));
        });
        string way = missed ?? arena.Server.Ask(static () => Play.BallWay);

        // Who is stopped in a post-up tells of a contact, and goes on in the next frame.
        bool isShown = !row.IsSent || row.Action == CharacterBehaviour.ID.StuckPostUp || arena.Server.Ask(static () => Play.HasBegun);
        string refusal = $"{row.Action} of player {row.IndexOf(row.Subject) + 1} is refused";
        Assert.True(
            missed is not null || (isShown && !$"{witness}".Contains(refusal)),
            $"The server has not seen {row.Action}, or has refused it.\n{Stories()}");
        JudgeRest(arena, witness);
        return (way, Stories());

        void Everywhere(Action work) => Array.ForEach(all, each => each.Do(work));

        string Stories() => $"The subject:\n{lead.Ask(static () => Play.Story)}"
            + $"The server:\n{arena.Server.Ask(static () => Play.Story)}";
    }

    /// <summary>In the end all agree, and nobody is left frozen or cooling down.</summary>
    private static void JudgeRest(Arena arena, Witness witness)
    {
        foreach (Machine client in arena.Clients.Values)
        {
            client.Do(static () => Play.LetGoOfStick());
        }

        arena.Play(1);
        witness.Judge();
        arena.PlayUntil(
            () => arena.Clients.Values.All(client => client.Ask(static () => Here.IsFree)
                && client.Ask(Here.BoxScores) == arena.Server.Ask(Here.BoxScores)),
            30,
            "everybody to be free, and to have the same figures");
    }

    private static RoomFile RoomOf(Row row)
    {
        RoomFile room = Arena.RoomOf(s_modes[row.TeamSize - 1], 2 * row.TeamSize, 180);
        return room with
        {
            Players =
            [
                .. Enum.GetValues<Who>().Where(who => (int)who % 3 < row.TeamSize).Select(who => new RoomFile.Player
                {
                    Uid = row.IndexOf(who) + 1,
                    Name = $"{who}",
                    Team = (int)who / 3,
                    Character = row.Characters[(int)who],
                    Cards = row.CardsOf(who),
                }),
            ],
        };
    }
}
