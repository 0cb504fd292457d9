using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What the four buttons say in a moment, and that a press does just that.</summary>
public sealed class CaptionTests : IDisposable
{
    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._2v2, lobby: _ => KeyMasher.TeachAll());

    public enum Moment
    {
        JumpBall,
        MateHolds,
        MateHoldsAndUserIsFar,
        RivalHolds,
        RivalClears,
        MateShoots,
        RivalShoots,
        MissFalls,
        BallLiesFarOff,
        BallLiesNear,
        UserRunsAtTheRing,
        UserRunsAtTheRingWithAGuard,
        UserBacksIn,
        UserGuards,
        UserMarks,
        MateHasNotHeededACall,
        MateScreensForUser,
        UserHasNoDriveLeft,
        UserFakesAfterDribble,
        UserCatches,
        UserPicksUp,
        UserPicksUpToClear,
        UserLandsFromShot,
        UserLandsFromBlock,
    }

    public void Dispose() => _match.Dispose();

    [Theory]
    [InlineData(Moment.JumpBall, "REBOUND|||", Key.J, ID.Rebound)]
    [InlineData(Moment.MateHolds, "|CALL|SCREEN|STANCE", Key.I, ID.Defstance)]
    [InlineData(Moment.MateHoldsAndUserIsFar, "|CALL|SCREEN|", Key.L, ID.OffenceScreen)]
    [InlineData(Moment.RivalHolds, "BLOCK|STEAL|MARK|STANCE", Key.J, ID.ShotBlock)]
    [InlineData(Moment.RivalClears, "|STEAL|MARK|STANCE", Key.K, ID.Steal)]
    [InlineData(Moment.MateShoots, "REBOUND|||BOX OUT", Key.I, ID.Boxout)]
    [InlineData(Moment.RivalShoots, "REBOUND|||BOX OUT", Key.I, ID.Boxout)]
    [InlineData(Moment.MissFalls, "REBOUND||TIP AWAY|BOX OUT", Key.J, ID.Rebound)]
    [InlineData(Moment.BallLiesFarOff, "|||STANCE", Key.I, ID.Defstance)]
    [InlineData(Moment.BallLiesNear, "|DIVE||STANCE", Key.K, ID.Divingcatch)]
    [InlineData(Moment.UserRunsAtTheRing, "SHOOT|PASS|LOB|", Key.L, ID.AlleyoopPass)]
    [InlineData(Moment.UserRunsAtTheRingWithAGuard, "SHOOT|PASS|DRIVE|", Key.L, ID.Drivein)]
    [InlineData(Moment.UserBacksIn, "|||POST UP", Key.A, ID.Postspin)]
    [InlineData(Moment.UserGuards, "BLOCK|STEAL||STANCE", Key.K, ID.Steal)]
    [InlineData(Moment.UserMarks, "BLOCK|STEAL|MARK|", Key.K, ID.Steal)]
    [InlineData(Moment.MateHasNotHeededACall, "||SCREEN|STANCE", Key.I, ID.Defstance)]
    [InlineData(Moment.MateScreensForUser, "SHOOT|||", Key.J, ID.Shoot)]
    [InlineData(Moment.UserHasNoDriveLeft, "SHOOT|PASS||POST UP", Key.I, ID.Postup)]
    [InlineData(Moment.UserFakesAfterDribble, "SHOOT|PASS||", Key.K, ID.JumpShotFakePass)]
    [InlineData(Moment.UserCatches, "SHOOT|PASS||", Key.K, ID.Pass)]
    [InlineData(Moment.UserPicksUp, "SHOOT|PASS||", Key.K, ID.Pass)]
    [InlineData(Moment.UserPicksUpToClear, "|PASS||POST UP", Key.K, ID.DirectPass)]
    [InlineData(Moment.UserLandsFromShot, "REBOUND|||", Key.I, ID.Boxout)]
    [InlineData(Moment.UserLandsFromBlock, "BLOCK|STEAL||", Key.I, ID.Defstance)]
    public void A_button_names_what_it_starts(Moment moment, string captions, Key pressed, ID started)
    {
        Reach(moment);
        _match.Play(0.1);
        UIControlButton?[] buttons =
        [
            UIControlButton.circleButton, UIControlButton.crossButton, UIControlButton.rectangleButton,
            UIControlButton.triangleButton,
        ];
        Assert.Equal(captions, string.Join('|', buttons.Select(button => button!.buttonText!.Text)));

        _match.Engine.Input.Press(pressed);
        _match.PlayUntil(() => _match.User.state.behaviour == started, 0.5);
        Assert.Equal(
            moment == Moment.UserHasNoDriveLeft,
            UIControlButton.rectangleButton!.consumptionText is { Object.ActiveInScene: true, Text: "x0" });
    }

    private void Reach(Moment moment)
    {
        Character user = _match.User;
        Character.GetAll().FindAll(player => player != user).ForEach(HeadlessMatch.StopBrain);
        _match.SkipOpening();
        if (moment == Moment.JumpBall)
        {
            _match.Play(0.2);
            return;
        }

        if (moment is Moment.UserRunsAtTheRing or Moment.UserRunsAtTheRingWithAGuard)
        {
            _match.Mate.gamePosition = moment == Moment.UserRunsAtTheRing
                ? Character.GamePosition.PF : Character.GamePosition.SG;
            _match.Place(user, 2, 4);
            _match.GiveBall(user);
            _match.Tilt(0, 1);
            _match.Play(0.1);
            return;
        }

        if (moment == Moment.UserBacksIn)
        {
            _match.Place(user, 2, Basket.Rim.Z - 4);
            _match.GiveBall(user);
            _match.Tilt(0, 1);
            _match.PlayUntil(() => user.state.behaviour == ID.Dribble, 1);
            _match.Engine.Input.Press(HeadlessMatch.Defend);
            _match.PlayUntil(() => user.state.behaviour == ID.Postup, 1);
            _match.Tilt(0, 0);
            return;
        }

        if (moment is Moment.UserCatches or Moment.UserPicksUp or Moment.UserPicksUpToClear)
        {
            ReachForBall(moment);
            return;
        }

        if (moment is Moment.UserLandsFromShot or Moment.UserLandsFromBlock)
        {
            Jump(moment == Moment.UserLandsFromShot);
            return;
        }

        if (moment is Moment.MateScreensForUser or Moment.UserHasNoDriveLeft or Moment.UserFakesAfterDribble)
        {
            ReachWithBall(moment);
            return;
        }

        Character mate = _match.Mate;
        bool isOurs = moment
            is Moment.MateHolds or Moment.MateHoldsAndUserIsFar or Moment.MateShoots or Moment.MateHasNotHeededACall;
        Character holder = isOurs ? mate : _match.Opponent;
        _match.Place(user, 2, moment == Moment.MateHoldsAndUserIsFar ? 4 : Basket.Rim.Z - 1.5f);
        _match.Place(holder, -2, Basket.Rim.Z - 4);
        _match.GiveBall(moment == Moment.RivalClears ? mate : holder);
        _match.Play(0.3);
        if (moment == Moment.RivalClears)
        {
            _match.Throw(mate, goalIn: false);
            _match.Play(2);
            _match.GiveBall(holder);
            _match.PlayUntil(GameBehaviour.ID.BallClear, 1);
        }
        else if (moment is Moment.MateShoots or Moment.RivalShoots or Moment.MissFalls)
        {
            _match.Throw(holder, goalIn: false);
            if (moment == Moment.MissFalls)
            {
                BallAnimation flight = BallAnimation.Find(_match.Ball.state.animation)!;
                float falls = flight.ReboundEvent!.time;
                Vector3 under = flight.GetPosition(falls + 0.4f);
                _match.Place(user, under.X, under.Z);
                _match.PlayUntil(() => GameTime.local > _match.Ball.state.time + falls, 3);
            }
        }
        else if (moment is Moment.BallLiesFarOff or Moment.BallLiesNear)
        {
            Vector3 place = user.position - (Vector3.UnitX * (moment == Moment.BallLiesNear ? 2 : 4));
            _match.Ball.SendPhysicsBallRequest(holder.charID, GameTime.local, ID.Stun, place, Vector3.Zero);
            _match.Play(0.1);
        }
        else if (moment == Moment.MateHasNotHeededACall)
        {
            _match.Hold(HeadlessMatch.Pass, 0.1);
            _match.Play(1.2);
        }
        else if (moment is Moment.UserGuards or Moment.UserMarks)
        {
            _match.Place(user, -2, Basket.Rim.Z - 2.5f);
            _match.Engine.Input.Press(moment == Moment.UserGuards ? HeadlessMatch.Defend : HeadlessMatch.Drive);
            _match.Play(0.2);
        }
    }

    /// <summary>He has the ball in his hands, but can't do anything with it yet.</summary>
    private void ReachForBall(Moment moment)
    {
        Character user = _match.User;
        _match.Place(user, 2, Basket.Rim.Z + 7);
        _match.Place(_match.Mate, -2, Basket.Rim.Z + 7);
        _match.GiveBall(moment == Moment.UserPicksUpToClear ? _match.Opponent : _match.Mate);
        if (moment == Moment.UserCatches)
        {
            Assert.True(_match.Mate.input.Pass());
        }
        else
        {
            Vector3 feet = user.position + (0.5f * user.Transform.Forward) + (0.3f * Vector3.UnitY);
            _match.Ball.SendPhysicsBallRequest(_match.Mate.charID, GameTime.local, ID.Stun, feet, Vector3.Zero);
        }

        if (moment == Moment.UserPicksUpToClear)
        {
            _match.PlayUntil(() => user.state.behaviour == ID.Pickup, 2);
            _match.Tilt(1, 0);
        }

        _match.PlayUntil(() => _match.Ball.IsOwner(user.charID), 2);
        Assert.Equal(moment == Moment.UserCatches ? ID.Receive : ID.Pickup, user.state.behaviour);
    }

    /// <summary>He is in the air without the ball, and can begin nothing before he has landed.</summary>
    private void Jump(bool isShot)
    {
        Character user = _match.User;
        _match.Place(user, 2, Basket.Rim.Z - 2.5f);
        _match.Place(_match.Opponent, -2, Basket.Rim.Z - 4);
        _match.GiveBall(isShot ? user : _match.Opponent);
        _match.Play(0.3);
        user.GetZanraBehaviour<Shoot>(ID.Shoot)!.cheat = Shoot.Cheat.Fail;
        Assert.True(user.skill.ProcessZanraTransition(isShot ? ID.Shoot : ID.ShotBlock, true));
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT || (!isShot && user.position.Y > 0.3f), 1);
        _match.Play(0.3);
    }

    private void ReachWithBall(Moment moment)
    {
        Character user = _match.User;
        _match.Place(user, 2, Basket.Rim.Z + 7);
        _match.GiveBall(user);
        if (moment == Moment.MateScreensForUser)
        {
            Assert.True(_match.Mate.skill.ProcessZanraTransition(ID.OffenceScreen, true));
            return;
        }

        _match.Tilt(-1, 0);
        _match.Play(0.3);
        if (moment == Moment.UserFakesAfterDribble)
        {
            Assert.True(user.skill.ProcessZanraTransition(ID.Shoot, true));
            user.input.OnShootCancelInput();
            return;
        }

        const MentorBehaviour.ID Spares = MentorBehaviour.ID.DriveinStack;
        user.helper.ConsumeAppliedBehaviourValue(Spares, user.helper.GetApplyBehavValue(Spares, 0));
        user.skill.cooldownTime!.Activate(CooldownTimeBinderTable.Find_characterBehaviourID((int)ID.Drivein)!.index);
    }
}
