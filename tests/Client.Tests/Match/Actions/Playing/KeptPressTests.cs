using Sideline;
using Zanra;
using Button = Zanra.UIControlButton.ID;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>A button that is lit during a move with the ball does something, though he only taps it.</summary>
public sealed class KeptPressTests : IDisposable
{
    private static readonly (Button Button, Key Key)[] s_buttons =
    [
        (Button.CIRCLE, HeadlessMatch.Shoot), (Button.CROSS, HeadlessMatch.Pass), (Button.RECTANGLE, HeadlessMatch.Drive),
        (Button.TRIANGLE, HeadlessMatch.Defend),
    ];

    private static readonly ID[] s_stances = [ID.Keep, ID.Dribble, ID.CharacterMove];

    private HeadlessMatch? _begun;

    /// <summary>Unless a test begins another, everybody in it has learned everything.</summary>
    private HeadlessMatch _match => _begun ??= Begin(hasLearned: true);

    private Character User => _match.User;

    /// <summary>Only the computer's players square up, so that no button of a person's answers there.</summary>
    [Theory]
    [InlineData(true, 0.25, 20)]
    [InlineData(true, 0.5, 20)]
    [InlineData(true, 0.6, 20)]
    [InlineData(false, 0.25, 3)]
    public void What_a_button_shows_during_a_move_follows_a_tap(bool hasLearned, double seconds, int least)
    {
        _begun = Begin(hasLearned);
        _match.Begin(User);
        bool hasBegun = false;
        User.skill.processBehaviourDelegate += id => hasBegun |= !s_stances.Contains(id);
        List<string> lit = [];
        List<string> dead = [];
        foreach (ID id in Enum.GetValues<ID>().Distinct().Except([ID.Faceup]))
        {
            foreach ((Button button, Key key) in s_buttons)
            {
                if (!BeginMove(id, seconds))
                {
                    break;
                }

                if (User.currentBehaviour!.MoveOf(button) == ID.None)
                {
                    continue;
                }

                hasBegun = false;
                lit.Add($"{id} {button}");
                _match.Hold(key, 0.08);
                for (int left = 120; left > 0 && !hasBegun; left--)
                {
                    _match.Play(1 / 60.0);
                    hasBegun |= User.state.behaviour != id && !s_stances.Contains(User.state.behaviour);
                }

                dead.AddRange(hasBegun ? [] : [lit[^1]]);
            }
        }

        Assert.InRange(lit.Count, least, 200);
        Assert.Empty(dead);
    }

    /// <summary>His stick is still back, and a hop away from the ring would use up his dribble.</summary>
    [Fact]
    public void Who_has_just_cleared_the_ball_posts_up()
    {
        _match.Begin(_match.Opponent);
        Character.GetAll().FindAll(each => each != User).ForEach(each => _match.Bench(each, each.charID, 13));
        _match.Place(User, 0, 5.3f);
        _match.GiveBall(User);
        _match.PlayUntil(GameBehaviour.ID.BallClear, 1);
        _match.Tilt(0, -1);
        _match.PlayUntil(GameBehaviour.ID.Playing, 1);
        _match.Hold(HeadlessMatch.Defend, 0.1);
        Assert.NotEqual(ID.TurnaroundJump, User.state.behaviour);

        _match.Place(User, 0, 7);
        _match.Play(0.5);
        _match.Hold(HeadlessMatch.Defend, 0.1);
        Assert.Equal(ID.TurnaroundJump, User.state.behaviour);
    }

    /// <summary>A fake is no dribble, so his own is still to come.</summary>
    [Fact]
    public void Who_fakes_out_of_a_stand_drives_on()
    {
        _begun = Begin(hasLearned: false);
        _match.Begin(User);
        Character.GetAll().FindAll(each => each != User).ForEach(each => _match.Bench(each, each.charID, 13));
        _match.Place(User, 0, 6);
        _match.GiveBall(User);
        _match.Hold(HeadlessMatch.Shoot, 0.08);
        _match.Tilt(1, 0);
        _match.Hold(HeadlessMatch.Drive, 0.08);
        Assert.Equal(ID.Shoot, User.state.behaviour);

        _match.PlayUntil(() => User.state.behaviour == ID.Drivein, 0.6);
    }

    /// <summary>As in a stance: who lets the button go at once doesn't want to shoot.</summary>
    [Theory]
    [InlineData(0.1, true)]
    [InlineData(0.3, false)]
    public void A_tap_of_the_shoot_button_stays_a_fake(double seconds, bool keepsBall)
    {
        _match.Begin(User);
        Character.GetAll().FindAll(each => each != User).ForEach(each => _match.Bench(each, each.charID, 13));
        _match.Place(User, 0, 6);
        User.positioner.DriveInCollide(default);
        _match.Play(0.1);
        _match.Hold(HeadlessMatch.Shoot, seconds);
        Assert.Equal(ID.DriveinCollide, User.state.behaviour);

        _match.PlayUntil(() => User.state.behaviour == ID.Shoot, 1);
        _match.PlayUntil(() => User.state.behaviour != ID.Shoot, 3);

        Assert.Equal(keepsBall, _match.Ball.IsOwner(User.charID));
    }

    public void Dispose() => _begun?.Dispose();

    private static HeadlessMatch Begin(bool hasLearned)
        => new(mode: QuickStart.GameMode._2v2, lobby: _ =>
        {
            if (hasLearned)
            {
                KeyMasher.TeachAll();
            }
        });

    /// <summary>Brings a dribbler so far into a move that leaves him the ball. Of the shots that is a fake.</summary>
    private bool BeginMove(ID id, double seconds)
    {
        if (id != ID.Shoot && User.GetZanraBehaviour(id) is not Footwork { needsBall: true })
        {
            return false;
        }

        // What he has thrown is on its way for a moment.
        _match.Play(1);
        Character.GetAll().FindAll(each => each != User).ForEach(each => _match.Bench(each, each.charID, 13));
        _match.Place(User, 0, 7);
        GameState state = _match.Host.state;
        (state.behaviour, state.attackTeam, state.attackRemainTime, state.matchRemainTime) =
            (GameBehaviour.ID.Playing, User.team, 20, 100);
        _match.Host.ChangeGameState();
        _match.GiveBall(User);
        User.skill.cooldownTime!.Deactivate();
        User.skill.ProcessZanraTransition(ID.Dribble, true);
        _match.Play(0.6);
        if (id == ID.Shoot)
        {
            _match.Hold(HeadlessMatch.Shoot, 0.08);
        }
        else
        {
            User.skill.ProcessZanraBehaviour(id);
        }

        _match.Play(seconds);
        return User.state.behaviour == id;
    }
}
