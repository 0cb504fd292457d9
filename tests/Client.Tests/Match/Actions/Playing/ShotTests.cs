/*
 * Plays shots, fakes, rebounds and pickups through the real buttons and stick, and judges them by
 * the states of player and ball. Most tests begin with TakeBallTo, which starts play with the user
 * on the ball and the opponent out of the way. Where the result must not be left to chance, Decide
 * or Throw settles it beforehand. Waits have a limit in seconds, so an event that comes too late
 * fails the test as well as one that never comes.
 */
using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Shots of the user's player, from the press of the button to the score.</summary>
public sealed class ShotTests : IDisposable
{
    /// <summary>
    /// Added to the skills already in the lobby, because the put-back test looks TabDunk up on the
    /// user.
    /// </summary>
    private readonly HeadlessMatch _match = new(
        lobby: match => match.characters[0].skillinfos.Add(new() { id = (uint)ID.TabDunk, level = 1 }));

    private Character User => _match.User;

    [Theory]
    [InlineData(3f, 0, ID.Shoot, "jumpshot", 3)]
    [InlineData(6f, 0, ID.Shoot, "jumpshot", 2)]
    [InlineData(10f, 0, ID.Shoot, "jumpshot_near", 2)]
    [InlineData(11.8f, 0, ID.Shoot, "bottom_shot", 2)]
    [InlineData(9f, 1, ID.Layup, "layupshot_rhand", 2)]
    [InlineData(10.5f, 1, ID.Layup, "layupshot_near_rhand", 2)]
    [InlineData(10f, 1, ID.Dunk, "dunk_twohand", 2)]
    [InlineData(9f, 1, ID.Dunk, "dunk_windmill", 2)]
    [InlineData(7.5f, 1, ID.Dunk, "dunk_farBasic", 2)]
    public void A_player_scores_from_everywhere(float z, float stick, ID shot, string animation, int points)
    {
        TakeBallTo(z);
        Decide(scores: true);
        // Parsed by name, so each shot in the rows needs a Cheat member spelled like its ID;
        // Enum.Parse throws otherwise.
        User.skill.GetZanraBehaviour<Dribble>()!.cheat = Enum.Parse<Dribble.Cheat>(shot.ToString());
        _match.Tilt(0, stick);
        // The stick gets a moment to take effect before the button goes down, since the rows with
        // a stick of 1 expect a layup or dunk instead of a standing shot.
        _match.Play(0.02);
        _match.Hold(HeadlessMatch.Shoot, 0.3);
        _match.Tilt(0, 0);
        Assert.Equal((shot, animation), (User.state.behaviour, User.state.motionstate));

        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 1);
        Assert.True(Vector3.Distance(_match.Ball.position, User.rHand.Position) < 0.4f,
            "The ball leaves another place than the hand.");
        _match.PlayUntil(GameBehaviour.ID.GoalIn, 4);
        Assert.Equal((points, 0), _match.Score);
        // Three-pointers and dunks must be celebrated; for the other goals nothing is claimed
        // either way.
        if (points == 3 || shot == ID.Dunk)
        {
            _match.PlayUntil(() => User.state.behaviour == ID.Ceremony, 2);
            string shown = User.state.motionstate;
            Ceremony next = User.skill.GetZanraBehaviour<Ceremony>()!;
            // The braces make a list such as "{a,a,other}" when "a" was just shown. Two entries of
            // three are the old clip, yet "other" must come out, so a repeat is ruled out and not
            // merely unlikely.
            Assert.Equal("other", next.GetAnimNameWithSplitRand($"{{{shown},{shown},other}}"));
        }

        _match.PlayUntil(() => User.state.behaviour == ID.CharacterMove && User.state.collision, 4.2);
    }

    [Fact]
    public void Who_scores_again_soon_celebrates_again()
    {
        for (int goals = 0; goals < 2; goals++)
        {
            TakeBallTo(3);
            Decide(scores: true);
            _match.Hold(HeadlessMatch.Shoot, 0.3);
            _match.PlayUntil(() => User.state.behaviour == ID.Ceremony, 6);
            // Waits for the first celebration to end, or the next round could take it for the
            // second one.
            _match.PlayUntil(() => User.state.behaviour != ID.Ceremony, 5);
        }
    }

    /// <summary>Who came running past the ring carried the ball through the board.</summary>
    [Fact]
    public void A_put_back_dunk_leads_to_the_rim_wherever_the_rebounder_faced()
    {
        TakeBallTo(11);
        TabDunk dunk = User.skill.GetZanraBehaviour<TabDunk>()!;
        // The spread runs the lambda at once for each yaw, so each scale is read right after its
        // turn is set and before the next one.
        float[] stretches = [.. new[] { 0f, 110, 180 }.Select(yaw =>
        {
            User.state.yaw = yaw;
            return dunk.GetRootAnimScale()!.z;
        })];

        Assert.All(stretches, stretch => Assert.Equal(stretches[0], stretch));
    }

    [Fact]
    public void A_tap_is_a_fake_and_the_fourth_one_in_a_row_is_a_shot()
    {
        TakeBallTo(6);
        _match.Bench(_match.Opponent, 6, 2);
        for (int fake = 0; fake < Shoot.FAKE_COUNT; fake++)
        {
            _match.Hold(HeadlessMatch.Shoot, 0.1);
            Assert.Equal(ID.Shoot, User.state.behaviour);
            _match.PlayUntil(() => User.state.behaviour == ID.Keep, 1);
            _match.Play(1);
            // A fake keeps the ball in his hands. After FAKE_COUNT of them the same tap of 0.1 s,
            // with nothing else changed, has to let it go.
            Assert.True(_match.Ball.IsOwner(User.charID));
        }

        _match.Hold(HeadlessMatch.Shoot, 0.1);
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 1);
    }

    [Fact]
    public void Who_has_stopped_dribbling_can_only_turn()
    {
        TakeBallTo(6);
        _match.Tilt(1, 0);
        _match.Play(0.5);
        Assert.Equal(ID.Dribble, User.state.behaviour);
        Assert.True(User.position.X > 1);

        _match.Tilt(0, 0);
        _match.Hold(HeadlessMatch.Shoot, 0.1);
        float height = 0;
        float fall = 0;
        // The condition also measures, so it relies on being asked again as the frames pass. It
        // keeps the largest drop between two looks: heights of 0.30, 0.22 and 0 give drops of 0.08
        // and 0.22, and the 0.22 fails. The first look, from 0 upward, gives a negative drop,
        // which Max discards.
        _match.PlayUntil(
            () =>
            {
                float now = User.model!.Transform.Position.Y;
                fall = MathF.Max(fall, height - now);
                height = now;
                return User.state.behaviour == ID.Keep && now == 0;
            },
            1);
        Assert.True(fall < 0.1f, $"He drops {fall} m at once.");
        Vector3 place = User.position;
        _match.Tilt(-1, 0);
        _match.Play(0.1);
        Assert.StartsWith("pivot_", User.state.motionstate);
        // Two seconds of held stick would carry a dribbler far; here he may only turn on the spot.
        _match.Play(2);
        Assert.Equal(ID.Keep, User.state.behaviour);
        Assert.True(Vector3.Distance(place, User.position) < 0.3f, "He walked.");
    }

    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(3f, false)]
    public void A_miss_is_caught_where_it_comes_down_and_nowhere_else(float away, bool isCaught)
    {
        TakeBallTo(10.5f);
        _match.Opponent.isFreeze = true;
        _match.Throw(User, goalIn: false);
        BallAnimation flight = BallAnimation.Find(_match.Ball.state.animation)!;
        // The event's time counts from the start of the flight, so it is added to the ball's state
        // time below. The player is placed by where the ball will be 0.4 s after the event, and
        // presses from about 0.2 s before it.
        float free = flight.ReboundEvent!.time;
        Vector3 spot = flight.GetPosition(free + 0.4f);
        _match.Place(User, spot.X, spot.Z - away);
        _match.PlayUntil(() => GameTime.local > _match.Ball.state.time + free - 0.2f, 3);
        _match.Engine.Input.Press(HeadlessMatch.Shoot);
        // Holds the button until the jump begins instead of for a fixed time.
        _match.PlayUntil(() => User.state.behaviour == ID.Rebound, 1);
        _match.Engine.Input.Release(HeadlessMatch.Shoot);
        // The outcome is already settled when the jump begins, before the ball reaches him.
        Assert.Equal(isCaught, User.state.success);
        if (isCaught)
        {
            _match.PlayUntilCaught(User, 1);
            _match.PlayUntil(() => User.state.behaviour == ID.Keep, 1.5);
        }
        else
        {
            Assert.Equal("rebound_fail", User.state.motionstate);
        }
    }

    [Fact]
    public void A_loose_ball_is_picked_up_without_a_button()
    {
        TakeBallTo(6);
        _match.Opponent.isFreeze = true;
        _match.Throw(User, goalIn: false);
        // Loose alone is not enough: the ball must also be below 1 in height before the player is
        // put on its spot.
        _match.PlayUntil(() => _match.Ball.IsLooseBall() && _match.Ball.position.Y < 1, 6);
        Vector3 ball = _match.Ball.position;
        _match.Place(User, ball.X, ball.Z);
        _match.PlayUntil(() => User.state.behaviour == ID.Pickup, 0.5);
        _match.PlayUntil(() => _match.Ball.IsOwner(User.charID), 0.3);
        _match.PlayUntil(() => User.state.behaviour == ID.Keep, 1);
    }

    public void Dispose() => _match.Dispose();

    /// <summary>Stands so far up the court with the ball; the opponent is in a corner.</summary>
    private void TakeBallTo(float z)
    {
        _match.Begin(User);
        _match.Bench(_match.Opponent, 7, 1);
        _match.Place(User, 0, z);
        _match.Play(0.1);
    }

    private void Decide(bool scores)
    {
        // All three kinds are set, since stick and distance choose the shot only later.
        CharacterSkill skill = User.skill;
        skill.GetZanraBehaviour<Shoot>()!.cheat = scores ? Shoot.Cheat.Success : Shoot.Cheat.Fail;
        skill.GetZanraBehaviour<Layup>()!.cheat = scores ? Layup.Cheat.Success : Layup.Cheat.Fail;
        skill.GetZanraBehaviour<Dunk>()!.cheat = scores ? Dunk.Cheat.Success : Dunk.Cheat.Fail;
    }
}
