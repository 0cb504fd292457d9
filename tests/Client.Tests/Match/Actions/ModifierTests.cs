using System.Numerics;
using Zanra;
using ID = Zanra.MentorBehaviour.ID;

public sealed class ModifierTests : IDisposable
{
    private readonly Gym _gym = new();
    private readonly Character _player;
    private readonly CharacterHelper _helper;

    public ModifierTests()
    {
        _player = _gym.Add(0, Vector3.Zero);
        _helper = _player.helper;
    }

    public void Dispose() => _gym.Dispose();

    [Fact]
    public void What_runes_change_adds_up_but_ratings_are_not_counted_twice()
    {
        Assert.Equal(7, _helper.GetApplyBehavValue(ID.StealPrb, 7));
        Assert.False(_helper.CreateRune((int)ID.StealStat, 10, 0, 0));
        Assert.True(_helper.CreateRune((int)ID.StealPrb, 0.1f, 0, 0));
        Assert.True(_helper.CreateRune((int)ID.StealPrb, 0.2f, 0, 0));

        Assert.Equal(7.3f, _player.GetApplySpecificStat(ID.StealPrb, 7), 5);
        Assert.Equal(0, _player.GetApplySpecificStat(ID.StealStat, 0));
    }

    [Fact]
    public void A_modifier_with_a_chance_counts_now_and_then()
    {
        _helper.CreateRune((int)ID.AllShootAbs, 1, 40, 0);
        float sum = 0;
        for (int i = 0; i < 2000; i++)
        {
            sum += _helper.GetApplyBehavValue(ID.AllShootAbs, 0);
        }

        Assert.InRange(sum, 700, 900);
    }

    [Fact]
    public void Stacks_are_spent_down_to_nothing()
    {
        _helper.CreateManagedBuff();
        _helper.SetManagedMentorBehaviourValue(ID.DriveinStack, 3);
        _helper.SetManagedMentorBehaviourValue(ID.DriveinCoolTime, 3);
        _helper.ConsumeAppliedBehaviourValue(ID.DriveinStack, 2);
        Assert.Equal(1, _helper.GetApplyBehavValue(ID.DriveinStack, 0));
        _helper.ConsumeAppliedBehaviourValue(ID.DriveinStack, 5);
        Assert.Equal(0, _helper.GetApplyBehavValue(ID.DriveinStack, 0));
        Assert.Equal(0, _helper.GetApplyBehavValue(ID.DriveinCoolTime, 0));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Some_modifiers_end_by_themselves_and_survive_a_gentle_switch(bool isShown)
    {
        MentorBase source = _player.Object.Add<MentorBase>();
        source.SetData(0, _player);
        source.AddBehav(ID.PowerStat, 10, 0, 0.5f, false);
        source.AddBehav(ID.PowerStat, 1, 0, 0, false);
        _player.Object.Active = isShown;
        source.Reset(true, false, false);
        _player.Object.Active = true;
        Assert.Equal(11, source.GetValueSum(ID.PowerStat, 0));
        source.Reset(false, false, false);
        Assert.Equal(10, source.GetValueSum(ID.PowerStat, 0));
        Assert.True(source.IsActive());

        _gym.Run(0.6);
        Assert.False(source.IsActive());
        Assert.Equal(0, source.GetValueSum(ID.PowerStat, 0));
        Assert.True(source.ContainsMentorBehaviour(ID.PowerStat));
    }

    [Fact]
    public void Synergies_count_what_goes_wrong_near_the_rim_until_it_goes_right()
    {
        Assert.False(_helper.CreateSynergy([]));
        Assert.True(_helper.CreateSynergy([30313, 30319]));
        BallState miss = new() { behaviour = BallBehaviour.ID.SHOOT, charID = _player.charID };
        _helper.OnSynergyBallStateChanged(miss);
        Assert.Equal((0, -1), Counted());

        _player.Transform.Position = Gym.Rim with { Y = 0, Z = Gym.Rim.Z - 8.4f };
        for (int i = 0; i < 6; i++)
        {
            _helper.OnSynergyBallStateChanged(miss);
        }

        _player.stateChangedDelegate!(new CharacterState { behaviour = CharacterBehaviour.ID.MoveSteal });
        _player.stateChangedDelegate!(new CharacterState { behaviour = CharacterBehaviour.ID.Steal });
        Assert.Equal((5, 1), Counted());

        _gym.GiveBall(_player);
        _helper.OnSynergyGameStateChanged(new GameState { behaviour = GameBehaviour.ID.GoalIn });
        _player.stateChangedDelegate!(new CharacterState { behaviour = CharacterBehaviour.ID.Steal, success = true });
        Assert.Equal((0, -1), Counted());

        (int Misses, int Steals) Counted() => (
            _helper.synergyStackDic![CharacterHelper.SynergyStack.ShootFailedCount],
            _helper.synergyStackDic[CharacterHelper.SynergyStack.StealFailedCount]);
    }

    [Fact]
    public void Who_misses_past_defenders_minds_them_less_until_he_scores()
    {
        _helper.CreateSynergy([30315]);
        _gym.Add(1, new Vector3(0, 0, 0.8f));
        BallState miss = new() { behaviour = BallBehaviour.ID.SHOOT, charID = _player.charID };
        _helper.OnSynergyBallStateChanged(miss);
        float first = Marked();
        miss.marked = true;
        _helper.OnSynergyBallStateChanged(miss);
        float second = Marked();
        Assert.True(second > first);
        for (int i = 0; i < 9; i++)
        {
            _helper.OnSynergyBallStateChanged(miss);
        }

        Assert.Equal(first + (5 * (second - first)), Marked(), 4);

        _gym.GiveBall(_player);
        _helper.OnSynergyGameStateChanged(new GameState { behaviour = GameBehaviour.ID.GoalIn });
        Assert.Equal(first, Marked());

        float Marked() => _player.stat.ApplyShootPenalties(
            1, CharacterBehaviour.ID.Layup, _player.position, isThreePoint: false, ignoreLog: true);
    }

    [Theory]
    [InlineData(1, 300, true)] // nobody looks beyond the last three minutes
    [InlineData(2, 60, false)]
    [InlineData(4, 0, false)]
    [InlineData(5, 2, true)]
    [InlineData(5, 3, false)]
    [InlineData(6, -3, false)]
    [InlineData(7, 0, false)]
    [InlineData(9, 0, false)]
    [InlineData(10, 0, true)]
    [InlineData(11, 0, false)]
    public void Mentors_help_in_their_hour(int condition, int value, bool holds)
    {
        GameManager.Current.state.matchRemainTime = 200;
        GameManager.Current.state.scores.AddRange([5, 3]);
        MentorBase mentor = _player.Object.Add<MentorBase>();
        mentor.SetData(0, _player);

        Assert.Equal(holds, mentor.CanBehaviour(condition, value));
    }
}
