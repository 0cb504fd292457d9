using System.Numerics;
using Tables;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// A case for each row of the table of special moves: the first row that any family has for the move, played by the
/// character whose move it is. That row says what the move is for; this adds what holds for them all.
/// </summary>
public sealed class EverySpecialMoveTests
{
    /// <summary>Seconds after its end by which a move has given everything back.</summary>
    private const double Aftermath = 0.5;

    /// <summary>Metres between the hand and the ball one frame later: 0.3 and what it flies in that frame.</summary>
    private const float LongestRelease = 0.45f;

    public static TheoryData<int, ID> Moves
    {
        get
        {
            using GameProcess game = new();
            TheoryData<int, ID> moves = [];
            foreach (VimorTable.Row row in VimorTable.GetRowList())
            {
                moves.Add(row.characterID, (ID)row.charBehavID);
            }

            return moves;
        }
    }

    private static IEnumerable<Row> AllRows
        => typeof(IActionFamily).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IActionFamily)))
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .SelectMany(type => ((IActionFamily)Activator.CreateInstance(type)!).Rows);

    [Theory]
    [MemberData(nameof(Moves))]
    public void It_starts_costs_once_and_leaves_the_player_as_he_was(int player, ID move)
    {
        Row? row = AllRows.FirstOrDefault(each => each.Action == move);
        Assert.True(row is not null, "No family has a row for this move.");
        List<float> payments = [];
        List<float> radii = [];
        HashSet<string> clips = [];

        row.Is(row.Subject, player).First(Note).Check(Compare).AlsoRefused().Prove();

        void Note(Rehearsal play)
        {
            Character owner = play[row.Subject];
            payments.Clear();
            radii.Clear();
            clips.Clear();
            owner.stateChangedDelegate += state => clips.UnionWith(state.behaviour == move ? [state.motionstate] : []);
            owner.skill.vimor!.onVimorGaugeChanged += change => payments.AddRange(change < 0 ? [-change] : []);

            WatchBall(play, move);

            // Before the next action sets a radius of its own.
            owner.GetZanraBehaviour(move)!.onExitDelegate += _ => radii.Add(owner.radius);
        }

        void Compare(Rehearsal play)
        {
            Character owner = play[row.Subject];
            CharacterInput input = owner.input;
            float cost = VimorTable.FindAll_characterID(player).Single(each => each.charBehavID == (int)move)
                .consumption;
            play.Pass(Aftermath);

            // Online the gauge is the match server's to charge.
            Assert.Equal(play.IsOnline ? [] : [cost], payments, (a, b) => MathF.Abs(a - b) <= 1);
            Assert.True(
                clips.Count == 0 || clips.Any(clip => CharacterVoiceTable.Find_AnimationName(clip) is not null),
                "He does it without a cry.");
            Assert.All(radii, radius => Assert.Equal(Define.CHARACTER_RADIUS, radius));
            Assert.False(owner.aboutVFXGhostTrail?.openGhostTrail == true, "He still leaves a trail.");
            play.PassUntil(
                () => input is
                {
                    moveEnable: true, circleEnable: true, crossEnable: true, triangleEnable: true,
                    rectangleEnable: true, vimorEnable: true,
                },
                play.Match.Manager.isDuringGame ? Aftermath : 15,
                "all his buttons to work");
        }
    }

    /// <summary>The ball leaves from the hand, and is neither carried nor thrown through the board.</summary>
    private static void WatchBall(Rehearsal play, ID move)
    {
        (Vector3 Place, bool IsHeld) before = (play.Ball.position, false);
        play.Stepped += () =>
        {
            Vector3 place = play.Ball.position;
            if (before.IsHeld && play.Ball.state is { behaviour: BallBehaviour.ID.SHOOT } shot
                && shot.charBehaviour == move)
            {
                Assert.InRange(Vector3.Distance(before.Place, place), 0, LongestRelease);
            }

            bool crosses = before.Place.Z < Basket.BoardLow.Z != place.Z < Basket.BoardLow.Z;
            Assert.False(
                crosses && play.Match.Manager.isDuringGame
                    && Vector3.Clamp(place, Basket.BoardLow, Basket.BoardHigh) with { Z = place.Z } == place,
                $"The ball goes through the board at {place:0.00}.");
            before = (place, play.Ball.state.behaviour == BallBehaviour.ID.OWNED);
        };
    }
}
