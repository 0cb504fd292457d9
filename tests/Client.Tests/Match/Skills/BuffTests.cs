using System.Numerics;
using Zanra;
using BuffID = Zanra.CharacterBuff.ID;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

/// <summary>The game's own buffs, from what begins them to what ends them.</summary>
public sealed class BuffTests : IDisposable
{
    private const int GiftSynergy = 30320;

    private readonly HeadlessMatch _match = new(lobby: lobby => lobby.characters[0].synergy_list.Add(GiftSynergy));

    public BuffTests()
    {
        _match.Bench(_match.Opponent, 0, 0);
        _match.SkipOpening();
        _match.GiveBall(User);
        _match.Place(_match.Opponent, 7, 13);
        _match.Place(User, -6, 6);
        _match.Play(0.1);
    }

    private Character User => _match.User;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_faster_pace_is_taken_at_once_begins_anew_when_given_again_and_ends_with_its_time()
    {
        _match.Tilt(1, 0);
        _match.Play(0.3);
        float pace = Pace();
        User.ApplyBuff(BuffID.NonstopPassMovement);
        Assert.Equal(pace * 1.1f, Pace(), 0.05f);

        _match.Play(1);
        User.ApplyBuff(BuffID.NonstopPassMovement);
        _match.Play(1.4);
        Assert.Single(User.activeBuffs, buff => buff.identifier == BuffID.NonstopPassMovement);
        _match.Play(0.2);
        Assert.False(User.IsBuffActive(BuffID.NonstopPassMovement));
        Assert.Equal(pace, User.stat.GetMovementSpeed(), 0.01f);

        float Pace() => ((Vector3)User.state.targetVelocity!).Length();
    }

    [Theory]
    [InlineData(ID.VimorBackRollTurn, false, BuffID.VimorBackRollTurn)]
    [InlineData(ID.CoupleRun, false, BuffID.CoupleRun)]
    [InlineData(ID.VimorPowerCharge, true, BuffID.VimorPowerCharge)]
    [InlineData(ID.VimorPowerCharge, false, BuffID.None)]
    [InlineData(ID.VimorRageShot, true, BuffID.None)]
    public void An_action_begins_its_buff_and_the_next_attack_ends_it(ID action, bool success, BuffID buff)
    {
        User.stateChangedDelegate!(new CharacterState { behaviour = action, success = success });
        _match.Play(0.05);
        Assert.Equal(buff == BuffID.None ? [] : [buff], Passing(User));

        _match.Host.ChangeGameState(GameBehaviour.ID.AttackReady);
        _match.Play(0.05);
        Assert.Empty(Passing(User));
    }

    [Fact]
    public void A_buff_asked_for_twice_within_its_delay_comes_once_after_the_second()
    {
        User.buffSystem.Activate((int)BuffID.CoupleRun, 0.5f);
        _match.Play(0.3);
        User.buffSystem.Activate((int)BuffID.CoupleRun, 0.5f);
        _match.Play(0.4);
        Assert.Empty(Passing(User));
        _match.Play(0.2);
        Assert.Equal([BuffID.CoupleRun], Passing(User));

        // This one ends with whatever the ball does next.
        _match.Throw(User, goalIn: false);
        Assert.Empty(Passing(User));
    }

    [Fact]
    public void A_pass_without_holding_the_ball_speeds_the_passer_up_and_nobody_else()
    {
        User.state.behaviour = ID.NonstopPass;
        _match.Ball.stateChangedDelegate!(new BallState { behaviour = BallBehaviour.ID.PASS });
        _match.Play(0.05);
        Assert.Equal([BuffID.NonstopPassMovement], Passing(User));
        Assert.Empty(Passing(_match.Opponent));
    }

    [Theory]
    [InlineData(2.4f, CharacterState.ActionMode.Start, new[] { 8, 5 })]
    [InlineData(2.5f, CharacterState.ActionMode.Start, new[] { 8 })]
    [InlineData(3f, CharacterState.ActionMode.Start, new int[0])]
    [InlineData(2.9f, CharacterState.ActionMode.Continue, new int[0])]
    public void A_moving_screen_reaches_those_who_are_nearer_than_its_rows_say(
        float distance, CharacterState.ActionMode mode, int[] buffs)
    {
        Character screener = _match.Opponent;
        _match.Place(screener, -6 + distance, 6);
        Perform(screener, ID.VimorMovingScreen, mode);
        _match.Play(1 / 60.0);
        Assert.Equal(buffs.Select(id => (BuffID)id), Passing(User));
        Assert.Empty(Passing(screener));
    }

    [Fact]
    public void A_granted_shooting_buff_grows_while_he_waits_and_ends_with_the_shot()
    {
        Granted rage = User.fsm!.Add<Granted>();
        User.charBehavs[rage.charBehavID] = rage;
        rage.Initialize();
        Assert.True(User.skill.ProcessZanraTransition(ID.VimorRageShot));
        Assert.False(User.skill.ProcessZanraTransition(ID.VimorRageShot));
        Assert.Equal(0.12f, User.GetRageShotBuff()!.GetBuffValue(), 0.001f);
        _match.Play(4);
        Assert.Equal(0.12f + (0.004f * 8), User.GetRageShotBuff()!.GetBuffValue(), 0.001f);

        _match.Hold(HeadlessMatch.Shoot, 0.3);
        Assert.NotNull(User.GetRageShotBuff());
        _match.PlayUntil(() => User.GetRageShotBuff() is null, 0.7);
        Assert.True(User.skill.ProcessZanraTransition(ID.VimorRageShot));
        Assert.NotNull(User.GetRageShotBuff());
    }

    [Theory]
    [InlineData(BuffID.VimorRageShot)]
    [InlineData(BuffID.VimorBBoom)]
    [InlineData(BuffID.VimorPowerCharge)]
    [InlineData(BuffID.VimorBackRollTurn)]
    public void A_shot_that_is_begun_in_time_has_its_help_until_the_ball_leaves(BuffID buff)
    {
        _match.Place(User, 0, 7);
        User.ApplyBuff(buff);
        _match.Play(User.GetActiveBuff(buff)!.Data!.duration - 0.2);
        _match.Engine.Input.Press(HeadlessMatch.Shoot);
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 1);
        _match.Play(0.1);
        Assert.Equal(CharacterStatuesEffect.Effect.VimorRageShot, User.stat.statuesEffect.currentEffected);
        Assert.False(User.IsBuffActive(buff));

        // Nobody waits for a shot that comes too late.
        _match.GiveBall(User);
        User.ApplyBuff(buff);
        _match.Play(User.GetActiveBuff(buff)!.Data!.duration + 0.05);
        Assert.False(User.IsBuffActive(buff));
    }

    [Fact]
    public void Nobody_trips_up_who_has_raised_his_guard()
    {
        Character defender = _match.Opponent;
        AnkleBreaker feet = defender.skill.GetZanraBehaviour<AnkleBreaker>()!;
        defender.buffSystem.OnPendingBehaviourPacketReceived(
            new PendingActionPacket { senderCharID = defender.charID, behaviour = ID.VimorDefenseBuff });
        feet.StartBreakingAnkle(User.position, AnkleBreaker.Type.AnkleBreak, isLeft: true);
        Assert.NotEqual(ID.AnkleBreaker, defender.state.behaviour);

        _match.Play(10.1);
        feet.StartBreakingAnkle(User.position, AnkleBreaker.Type.AnkleBreak, isLeft: true);
        Assert.Equal(ID.AnkleBreaker, defender.state.behaviour);
    }

    [Fact]
    public void The_gift_comes_again_only_after_its_cooldown()
    {
        Assert.True(Give() || User.skill.cooldownTime!.IsWaitingCooldownByIndex(10));
        _match.Play(5);
        Assert.False(Give());
        _match.Play(10.5);
        Assert.True(Give());

        bool Give()
        {
            User.buffSystem.Activate(User, Define.SYNERGY_GIFT_BUFF_INDEX);
            return User.IsBuffActive(BuffID.Synergy);
        }
    }

    [Fact]
    public void A_spare_drive_that_was_spent_comes_back_after_its_cooldown_and_no_second_one()
    {
        _match.PlayUntil(() => Stack() == 1, 8);
        User.skill.cooldownTime!.Activate(
            CooldownTimeBinderTable.Find_characterBehaviourID((int)ID.Drivein)!.index);
        User.stateChangedDelegate!(new CharacterState { behaviour = ID.Drivein });
        _match.Play(4);
        Assert.Equal(0.5f, UIControlButton.rectangleButton!.consumptionShadeImage!.Value, 0.02f);
        _match.Play(3.8);
        Assert.Equal(0, Stack());
        _match.Play(0.4);
        Assert.Equal(1, Stack());
        _match.Play(9);
        Assert.Equal(1, Stack());

        float Stack() => User.GetApplySpecificStat(Modifier.DriveinStack, 0);
    }

    [Fact]
    public void Only_in_a_process_s_first_match_the_user_alone_waits_for_his_spare_drive()
    {
        Assert.Equal((0, 1), Stacks());
        GameManager first = _match.Manager;
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanragame/scenes/game", "Game");
        _match.PlayUntil(() => GameManager.Instance is { } next && next != first && next.state.behaviour == GameBehaviour.ID.Opening, 10);
        _match.SkipOpening();
        Assert.Equal((1, 1), Stacks());

        (float, float) Stacks() => (Stack(User), Stack(_match.Opponent));

        static float Stack(Character player) => player.GetApplySpecificStat(Modifier.DriveinStack, 0);
    }

    [Fact]
    public void Where_a_match_server_decides_only_its_notices_begin_and_end_buffs()
    {
        MatchServer server = MatchServer.TakeOver(GameMode.MULTI_1ON1);
        User.stateChangedDelegate!(new CharacterState { behaviour = ID.VimorBackRollTurn });
        server.Say(
            Message.Channel.ALL_GAME_CLIENTS, new BuffNotice { charID = User.charID, buffIndex = 1, onOff = true });
        _match.Play(3);
        Assert.Equal([BuffID.NonstopPassMovement], Passing(User));

        server.Say(Message.Channel.ALL_GAME_CLIENTS, new BuffNotice { charID = User.charID, buffIndex = 1 });
        _match.Play(0.05);
        Assert.Empty(Passing(User));
    }

    [Fact]
    public void Every_shooting_buff_has_its_three_numbers()
        => Assert.All(
            [BuffID.VimorRageShot, BuffID.VimorBBoom],
            id => Assert.Equal(3, BuffTable.GetBuffVariables(BuffTable.Find_index((int)id)!).Length));

    /// <summary>
    /// A player's buffs but for those that everybody has all the time, and the gift, which comes by chance.
    /// </summary>
    private static BuffID[] Passing(Character player) =>
    [
        .. player.activeBuffs.Where(buff => buff.Data!.trigger != nameof(BuffTrigger.BTRIGGER_EQUIP_SKILL))
            .Select(buff => buff.identifier)
            .Where(id => id != BuffID.Synergy),
    ];

    /// <summary>Has a player enter an action that does nothing but bear its name.</summary>
    internal static void Perform(
        Character player, ID id, CharacterState.ActionMode mode = default, bool success = false)
    {
        player.charBehavs[id] = player.fsm!.Add<Named>(action => action.id = id);
        player.state.behaviour = id;
        player.state.actionmode = mode;
        player.state.success = success;
        player.NotifyStateChanged(true);
    }

    private sealed class Named : CharacterBehaviour
    {
        public ID id;

        public override ID charBehavID => id;

        public override bool CanBehaviour() => true;

        public override void ProcessSingleBehaviour() => Perform(character, id);

        public override void ProcessMultiBehaviour() => ProcessSingleBehaviour();
    }

    private sealed class Granted : CharacterBuffBehaviour
    {
        public override ID charBehavID => ID.VimorRageShot;

        public override BuffID buffID => BuffID.VimorRageShot;
    }
}
