using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>How the situation changes the chance of a steal, and what a match server makes of a claim.</summary>
public sealed class DefenceChanceTests : IDisposable
{
    private readonly HeadlessMatch _match = new();
    private readonly Character _holder;

    public DefenceChanceTests()
    {
        _holder = _match.Opponent;
        _match.Bench(_holder, 0, 6);
        _match.SkipOpening();
        _match.Bench(_holder, 0, 6);
        _match.GiveBall(_holder);
        _match.Play(0.1);
        _holder.Reset(new Vector3(0, 0, 6), 0);
        User.Reset(new Vector3(0, 0, 7.2f), 180);
    }

    private Character User => _match.User;

    [Theory]
    [InlineData(ID.Keep, true, 0, 1)]
    [InlineData(ID.Keep, true, 180, 0.6f)]
    [InlineData(ID.Dribble, true, 90, 1)]
    [InlineData(ID.Dribble, true, 160, 0.6f)]
    [InlineData(ID.Dribble, true, 270, 0.6f)]
    [InlineData(ID.Dribble, false, 270, 1)]
    public void The_holders_body_shields_the_ball(ID action, bool isRightHand, float bearing, float share)
    {
        _holder.skill.ProcessZanraTransition(action, true);
        _holder.Known.NoteHand(isRightHand ? Dribble.RightHandClip : Dribble.LeftHandClip);
        _holder.ballOwnedStartTime = 0;
        User.Reset(_holder.position + VectorEx.FromYaw(_holder.yaw + bearing), 0);

        Assert.Equal(0.2f * share, User.stat.AdjustStealPercent(0.2f, _holder, true), 4);
    }

    [Fact]
    public void Who_stands_around_with_the_ball_is_robbed_more_easily()
    {
        _holder.skill.ProcessZanraTransition(ID.Keep, true);
        _holder.ballOwnedStartTime = (float)Sideline.Time.Real - 4;
        _holder.moveStopStartTime = (float)Sideline.Time.Real - 1;

        Assert.Equal(0.2922f, User.stat.AdjustStealPercent(0.2f, _holder, true), 3);
    }

    [Theory]
    [InlineData(ID.ShotBlock, "block_forward", true, 5, true)]
    [InlineData(ID.ShotBlock, "block_forward", true, -5, false)]
    [InlineData(ID.ShotBlock, "block_forward", false, 5, false)]
    [InlineData(ID.Steal, "steal", true, 5, true)]
    [InlineData(ID.Steal, "steal", false, 5, false)]
    public void A_match_server_rolls_what_a_record_claims(ID action, string clip, bool claims, float luck, bool wins)
    {
        User.helper.CreateRune((int)MentorBehaviour.ID.AllShotBlockAbs, luck, 0, 0);
        User.helper.CreateRune((int)MentorBehaviour.ID.StealAbs, luck, 0, 0);
        if (action == ID.ShotBlock)
        {
            _holder.input.circle = true;
            _match.PlayUntil(() => _holder.state.behaviour == ID.Shoot, 1);
            _match.Play(0.4);
        }

        GameMode mode = GameModeHelper.currentMode;
        GameModeHelper.SetGameMode(GameMode.MULTI_1ON1);
        GameModeHelper.isMatchServer = true;
        User.GetZanraBehaviour(action)!.Resolve(new CharacterState
        {
            behaviour = action,
            motionstate = clip,
            category = "shootgood",
            position = User.position,
            yaw = 180,
            success = claims,
            time = 1000,
        });
        GameModeHelper.SetGameMode(mode);
        _match.Play(0.45);

        Assert.Equal(wins, _match.Ball.state.behaviour == BallBehaviour.ID.PHYSICS && _match.Ball.lastOwner == User);
    }

    public void Dispose() => _match.Dispose();
}
