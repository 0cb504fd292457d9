/*
 * Gives orders to a computer-controlled partner through his aiControl and checks, in simulated
 * match time, what comes of them. The constructor runs before each test: it switches the behaviour
 * trees off, begins the match with the partner and puts him and the user at fixed places. A test
 * then gives a command, or adds a tree, and plays on until the effect shows or the time limit is
 * reached.
 */
using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The commands that lessons give to the computer's players.</summary>
public sealed class TrainingPartnerTests : IDisposable
{
    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._2v2, lobby: lobby =>
    {
        // The first character keeps the type the lobby gave him; those after him become training
        // players.
        foreach (ZanraLobby2Game.CharacterInfo player in lobby.characters.Skip(1))
        {
            player.type = (ZanraLobby2Game.CharacterType)CharacterType.AI_TRAINING;
        }
    });

    public TrainingPartnerTests()
    {
        _match.Play(0.1);
        // An active tree could act between the commands and hide their effect. A player without a
        // tree is passed over.
        Character.GetAll().ForEach(player => player.aiControl.btCharacter?.IsActive = false);
        _match.Begin(Partner);
        _match.Place(Partner, 0, 5);
        _match.Place(_match.User, -5, 5);
    }

    private Character Partner => _match.Mate;

    [Fact]
    public void He_goes_where_he_was_last_told_and_waits_there()
    {
        Vector3 place = new(4, 0, 6);

        // The shot is ordered first so that the move has to replace it. Were it still carried out,
        // the partner would not hold the ball three seconds later.
        Partner.aiControl.OnShot();
        Partner.aiControl.OnMove(place);
        _match.Play(3);

        Assert.InRange(Vector3.Distance(Partner.position, place), 0, 0.8);
        Assert.True(_match.Ball.IsOwner(Partner.charID));
        Assert.IsType<AIStateTraining>(Partner.aiControl.current);
    }

    [Fact]
    public void He_passes_after_a_second()
    {
        Partner.aiControl.OnPass(_match.User);

        // Just short of a second he must not have begun to pass.
        _match.Play(0.9);
        Assert.NotEqual(ID.Pass, Partner.state.behaviour);
        _match.PlayUntil(() => _match.Ball.IsOwner(_match.User.charID), 2);
    }

    [Fact]
    public void He_shoots()
    {
        Partner.aiControl.OnShot();

        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 1.5);
    }

    [Fact]
    public void He_fetches_a_ball_that_lies_on_the_floor()
    {
        Character.GetAllByTeam(_match.User.opponentTeam)
            .ForEach(opponent => _match.Place(opponent, 7, 2 + opponent.heightIndex));
        _match.Throw(Partner, goalIn: false);
        _match.Play(5);
        // Five seconds without an order must leave the ball lying, which shows that he fetches it
        // only because of OnPickup.
        Assert.True(_match.Ball.IsLooseBall());

        Partner.aiControl.OnPickup();

        _match.PlayUntil(() => _match.Ball.IsOwner(Partner.charID), 6);
    }

    public void Dispose() => _match.Dispose();

    [Fact]
    public void With_a_tree_of_his_own_he_needs_no_command()
    {
        // The ball starts away from the partner, so the tree has to fetch it before it can shoot.
        // The check of charID makes sure that the shot is his.
        _match.Host.ResetBallPosition(new Vector3(4, 0, 6));

        Partner.Object.Add<BTTutorialCharacter>();

        _match.PlayUntil(
            () => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT && _match.Ball.state.charID == Partner.charID, 10);
    }
}
