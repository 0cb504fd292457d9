using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class CooldownTests : IDisposable
{
    private readonly Gym _gym = new();
    private readonly Character _player;
    private readonly CooldownTime _cooldowns;

    public CooldownTests()
    {
        _player = _gym.Add(0, new Vector3(0, 0, 6));
        _cooldowns = _player.skill.cooldownTime!;
        _gym.Learn(_player, ID.CharacterMove);
        _gym.Learn(_player, ID.Steal);
        _gym.Learn(_player, ID.Drivein);
        _cooldowns.Initialize(_player);
        foreach (ID id in _player.fsmSkillList)
        {
            _cooldowns.InitializeStructs(id);
        }
    }

    public void Dispose() => _gym.Dispose();

    [Fact]
    public void A_steal_has_to_wait_after_its_end_and_whoever_wants_it_is_told()
    {
        List<ID> refused = [];
        _cooldowns.onWaitingCooldown += refused.Add;
        Play(ID.Steal);
        Assert.True(_player.skill.CanZanraBehaviour(ID.Steal));

        Play(ID.CharacterMove);
        Assert.False(_player.skill.CanZanraBehaviour(ID.Steal));
        Assert.Equal([ID.Steal], refused);

        _gym.Run(Seconds(ID.Steal) - 0.1);
        Assert.False(_player.skill.CanZanraBehaviour(ID.Steal));
        _gym.Run(0.2);
        Assert.True(_player.skill.CanZanraBehaviour(ID.Steal));
    }

    [Fact]
    public void Losing_the_ball_lets_a_drive_begin_anew()
    {
        Play(ID.Drivein);
        Play(ID.CharacterMove);
        Assert.True(_cooldowns.IsWaitingCooldown(ID.Drivein, out int index, true));
        Assert.Equal(CooldownTimeBinderTable.Find_characterBehaviourID((int)ID.Drivein)!.index, index);

        _cooldowns.OnBallStateChanged(new BallState { behaviour = BallBehaviour.ID.SHOOT });
        Assert.False(_cooldowns.IsWaitingCooldown(ID.Drivein, out _, true));
    }

    [Fact]
    public void The_authority_shortens_a_cooldown_and_never_lengthens_it()
    {
        int index = Define.INTERCEPT_COOLDOWN_TIME_INDEX;
        _cooldowns.InitializeStructs(index);
        float whole = CooldownTimeTable.Find_index(index)!.cooldownTime;
        _cooldowns.ActivateByServer(index, whole + 2);
        Assert.Equal(whole, _cooldowns.GetTaskByIndex(index).cooldownTime);

        _cooldowns.ActivateByServer(index, 0.5f);
        Assert.Equal(0.5f, _cooldowns.GetTaskByIndex(index).cooldownTime);

        _cooldowns.Deactivate();
        Assert.Equal(ID.None, _cooldowns.GetTaskByIndex(index).characterBehaviourID);
        Assert.True(_cooldowns.IsWaitingCooldownByIndex(987654));
    }

    [Fact]
    public void Modifiers_shorten_cooldowns_one_after_the_other()
    {
        _player.helper.CreateRune((int)MentorBehaviour.ID.DriveinCoolTime, -3, 0, 0);
        _player.helper.CreateRune((int)MentorBehaviour.ID.FastCatchCooldownAbs, 1, 0, 0);

        Assert.Equal(1, _cooldowns.CorrectCooldownTime(
            [MentorBehaviour.ID.DriveinCoolTime, MentorBehaviour.ID.FastCatchCooldownAbs], 2));
    }

    private static float Seconds(ID id)
        => CooldownTimeTable.Find_index(
            CooldownTimeBinderTable.Find_characterBehaviourID((int)id)!.index)!.cooldownTime;

    private void Play(ID id)
    {
        _player.skill.ProcessZanraTransition(id);
        _player.stateChangedDelegate!.Invoke(_player.state);
        _player.lastBehav = id;
    }
}
