/*
 * Puts the user, with the ball, one unit in front of a single opponent and tries out collisions,
 * falls, bumps and ceremonies, mostly by calling the positioner or a behaviour directly instead of
 * pressing buttons. The constructor lays out that scene, and xUnit runs it anew for a test or row.
 * Match time passes only where a test plays it, so what is checked straight after a call is that
 * call's own result.
 */
using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The branches of contacts and reactions that no single row shows.</summary>
public sealed class ContactTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public ContactTests()
    {
        _match.SkipOpening();
        _match.Bench(Opponent, 0, 8);
        _match.Place(User, 0, 7);
        _match.GiveBall(User);
        _match.Play(0.2);
    }

    private Character User => _match.User;

    private Character Opponent => _match.Opponent;

    public void Dispose() => _match.Dispose();

    [Theory]
    [InlineData(0.2f, -0.2f, 0.2f, -0.2f, false)] // away from him
    [InlineData(0.2f, 0.5f, 0.2f, 0f, true)] // slantwise: only what leads past him is left
    public void A_step_loses_what_leads_into_somebody(float x, float z, float leftX, float leftZ, bool circles)
    {
        // The opponent is straight ahead in z, at 8 against 7. Of (0.2, 0.5) the 0.5 leads into
        // him and is dropped, which leaves (0.2, 0) and sets m_bOnColMove; (0.2, -0.2) leads away
        // and comes back whole.
        Vector3 step = User.positioner.CircleMoveCollisionNew(User.position + new Vector3(x, 0, z), true);

        Assert.Equal(circles, User.m_bOnColMove);
        Assert.True(Vector3.Distance(new Vector3(leftX, 0, leftZ), step) < 0.001f, $"{step}");
    }

    [Fact]
    public void Who_heads_for_the_middle_of_somebody_steps_a_body_wide_elsewhere()
    {
        // This step has no sideways part to keep, so the expected one turns 0.5 radians from the x
        // axis, about (0.88, 0.48), and is as long as the opponent's radius.
        Vector3 step = User.positioner.CircleMoveCollisionNew(User.position + (Vector3.UnitZ * 0.5f), true);

        Assert.True(
            Vector3.Distance(new Vector3(MathF.Cos(0.5f), 0, MathF.Sin(0.5f)) * Opponent.radius, step) < 0.001f);
    }

    [Theory]
    [InlineData(true, "", ID.Dunk, 3)]
    [InlineData(false, "", ID.Dunk, 2)]
    [InlineData(true, "other", ID.Dunk, 3)]
    [InlineData(false, "", ID.Pass, null)]
    public void A_scorer_celebrates_in_his_own_way_if_he_has_one(bool isHis, string clip, ID shot, int? row)
    {
        // The rows for a particular character all become row 3 for a dunk, under the user's id or
        // -1. Row 2 can then come only from the untouched rows with character 0, and a pass finds
        // neither.
        foreach (GoalCeremonyTable.Row each in GoalCeremonyTable.GetRowList().Where(each => each.characterID != 0))
        {
            each.idx = 3;
            each.skillID = (int)ID.Dunk;
            each.characterID = isHis ? User.table!.id : -1;
            each.AnimationClip = clip;
        }

        Assert.Equal(row, User.skill.GetZanraBehaviour<Ceremony>()!.GetCeremonyTableRow(User.charID, shot, "any")?.idx);
    }

    [Fact]
    public void Hit_again_while_he_falls_a_player_falls_anew_from_where_he_lies()
    {
        Falldown fall = User.skill.GetZanraBehaviour<Falldown>()!;
        fall.StartFalldown(Opponent.position);
        _match.Play(1);
        Vector3 lying = User.position;

        fall.StartFalldown(Opponent.position);
        _match.Play(1.0 / 60);

        Assert.True(Vector3.Distance(lying, User.position) < 0.05f);
    }

    [Fact]
    public void Who_stands_in_another_one_is_seen_beside_him_and_keeps_his_place()
    {
        _match.Place(Opponent, 0.1f, 7);
        _match.Play(0.5);

        // The positions are 0.1 apart and only the models are drawn aside; moving the position
        // itself would fail the exact check below.
        Assert.InRange(
            Vector3.Distance(User.model!.Transform.Position, Opponent.model!.Transform.Position), 0.5f, 0.65f);
        Assert.Equal(new Vector3(0.1f, 0, 7), Opponent.position);
    }

    [Fact]
    public void A_lost_bump_can_cost_the_ball()
    {
        Define.DRIBBLE_DEFENCE_LOSE_MOVE_RATE = Define.DRIBBLE_DEFENCE_LOSE_PIVOT_RATE = 0;

        User.positioner.StartDribbleCollision(Opponent, Vector3.UnitZ, bMyWin: false, bStuck: false);

        _match.PlayUntil(() => User.state.behaviour == ID.Stun, 1);
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.PHYSICS, 0.3);
    }

    [Fact]
    public void A_bump_that_ends_in_a_pivot_forgets_the_shot()
    {
        Define.DRIBBLE_DEFENCE_WIN_MOVE_RATE = 0;
        User.positioner.StartDribbleCollision(Opponent, Vector3.UnitZ, bMyWin: true, bStuck: false);
        // The shot is asked for during the bump, so a press kept until afterwards would show as
        // Shoot instead of Keep.
        _match.Hold(HeadlessMatch.Shoot, 0.1);

        _match.PlayUntil(() => User.state.behaviour != ID.DribbleCollision, 1);
        _match.Play(0.3);

        Assert.Equal(ID.Keep, User.state.behaviour);
    }

    [Fact]
    public void Who_holds_on_is_not_driven_into_the_same_man_again()
    {
        _match.Tilt(1, 0);
        _match.Engine.Input.Press(HeadlessMatch.Drive);
        _match.PlayUntil(() => User.state.behaviour == ID.Drivein, 0.5);
        _match.Play(0.2);
        User.positioner.DriveInCollide(default);
        // Drive is still held here. With the cooldown gone, only the unreleased button can keep
        // him dribbling; the new press below must then start a drive.
        User.skill.cooldownTime!.Deactivate();
        _match.PlayUntil(() => User.state.behaviour == ID.Dribble, 1);
        _match.Play(0.2);
        Assert.Equal(ID.Dribble, User.state.behaviour);

        _match.Engine.Input.Release(HeadlessMatch.Drive);
        _match.Play(0.1);
        _match.Engine.Input.Press(HeadlessMatch.Drive);
        _match.PlayUntil(() => User.state.behaviour == ID.Drivein, 0.2);
    }

    [Fact]
    public void At_the_result_everybody_stands_as_his_team_has_fared()
    {
        // The loser's stick is pushed, so that his zero target velocity comes from the result and
        // not from a lack of input.
        Opponent.input.move = Vector3.UnitX;
        GameState result = _match.Manager.state.Clone();
        result.behaviour = GameBehaviour.ID.MatchResult;
        result.scores[User.team] = 2;

        _match.Manager.HandleGameState(result);

        Assert.Equal(("win_stand", "LoseMove"), (User.state.motionstate, Opponent.state.motionstate));
        Assert.Equal(Vector3.Zero, Opponent.state.targetVelocity.OrZero());
    }
}
