using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class ShotChanceTests : IDisposable
{
    private readonly Gym _gym = new();

    public void Dispose() => _gym.Dispose();

    [Theory]
    [InlineData(ID.Shoot, 0, 7, false, 0.895f)] // 1.5 m beyond the free 3.5
    [InlineData(ID.Shoot, 7, 12, true, 0.994f)] // a corner three, 0.3 m beyond the free 6.7
    [InlineData(ID.Shoot, 0, 5, true, 1)] // the arc gives 7.24 for free
    [InlineData(ID.Layup, 0, 7, false, 1)]
    public void Only_shots_from_afar_lose_by_the_way(ID shot, float x, float z, bool isThreePoint, float rest)
    {
        Character shooter = _gym.Add(0, new Vector3(x, 0, z));

        Assert.Equal(rest, shooter.stat.ApplyShootPenalties(1, shot, shooter.position, isThreePoint, true), 4);
    }

    [Fact]
    public void A_fake_makes_jump_shots_harder_and_only_them()
    {
        Character shooter = _gym.Add(0, new Vector3(0, 0, 8.6f));
        float before = shooter.stat.ApplyShootPenalties(1, ID.Shoot, shooter.position, false, true);
        float layup = shooter.stat.ApplyShootPenalties(1, ID.Layup, shooter.position, false, true);
        _gym.GiveBall(shooter);
        Percent(shooter);
        Assert.False(shooter.stat.statuesEffect.paysForFake);
        _gym.Ball.countingMachine.CountOff();

        Assert.Equal(before * (1 + _gym.Ball.countingMachine.fakePenalty),
            shooter.stat.ApplyShootPenalties(1, ID.Shoot, shooter.position, false, true), 4);
        Assert.Equal(layup, shooter.stat.ApplyShootPenalties(1, ID.Layup, shooter.position, false, true), 4);

        // What is shown of a shot is the good that has come to it, if there was any.
        Assert.False(IsBlamed(ID.Shoot));
        _gym.Add(1, new Vector3(0, 0, 10));
        Assert.True(IsBlamed(ID.Shoot));
        Assert.False(IsBlamed(ID.Layup));

        bool IsBlamed(ID shot)
        {
            Percent(shooter, shot);
            return shooter.stat.statuesEffect.paysForFake;
        }
    }

    [Fact]
    public void A_better_shooter_scores_more_and_a_marked_one_less()
    {
        Vector3 place = new(0, 0, 8);
        Character good = _gym.Add(0, place, rating: 90);
        Character poor = _gym.Add(0, place, rating: 40);
        Character defender = _gym.Add(1, new Vector3(0, 0, -50));
        float open = Percent(good);
        Assert.True(open > Percent(poor));
        Assert.True(_gym.Ball.nomark_shoot);
        Assert.True(_gym.Ball.wideopen_shoot);
        Assert.Equal(CharacterStatuesEffect.Effect.WideOpen, good.stat.statuesEffect.currentEffected);

        defender.Transform.Position = new Vector3(0, 0, 8.8f);
        float marked = Percent(good);
        Assert.True(marked < open);
        Assert.Same(defender, _gym.Ball.marker);
        Assert.False(_gym.Ball.nomark_shoot);
        Assert.False(_gym.Ball.wideopen_shoot);

        // Who marks him from the side leaves the way to the rim free, which is worth what it always is.
        defender.Transform.Position = new Vector3(1, 0, 8);
        Percent(good);
        Assert.Equal((false, true), (_gym.Ball.nomark_shoot, _gym.Ball.wideopen_shoot));

        defender.Transform.Position = new Vector3(0, 0, 8.8f);
        float single = good.stat.GetMarkedPercent(place, true, ID.Shoot, true);
        Character second = _gym.Add(1, new Vector3(0.3f, 0, 8.8f));
        Assert.Equal(single * 1.3f, good.stat.GetMarkedPercent(place, true, ID.Shoot, true), 4);
        Assert.Same(second, _gym.Ball.marker);
    }

    [Fact]
    public void From_too_far_away_everybody_has_the_same_small_chance()
    {
        Character shooter = _gym.Add(0, Gym.Rim with { Y = 0, Z = Gym.Rim.Z - 8.5f }, rating: 100);

        Assert.Equal(5, Percent(shooter), 3);
    }

    [Fact]
    public void The_first_dunk_of_a_match_is_certain_and_so_is_the_one_after_a_miss()
    {
        Character dunker = _gym.Add(0, new Vector3(0, 0, 10), rating: 20);
        Assert.Equal(100, Percent(dunker, ID.Dunk), 3);
        Assert.Equal(100, Percent(dunker, ID.Dunk), 3);

        GameManager.Current.analyzer.isfirstDunk = false;
        float second = Percent(dunker, ID.Dunk);
        Assert.True(second < 100);
        dunker.stat.dunkFailedCounter.Count();
        Assert.Equal(100, Percent(dunker, ID.Dunk), 3);

        dunker.stat.dunkFailedCounter.Reset();
        Assert.Equal(second, Percent(dunker, ID.Dunk), 3);
    }

    [Fact]
    public void Streaks_help_who_missed_open_shots_and_slow_who_makes_marked_ones()
    {
        CharacterStatistic stat = _gym.Add(0, Vector3.Zero).stat;
        Assert.Equal([1, 1.2f, 1.4f], Series(stat, stat.nomark2pointShotFailedCounter, 3));
        Assert.Equal([1, 0.9f, 0.8f, 0.7f, 0.6f, 0.5f, 0.4f, 0.3f, 0.2f, 0.1f, 1],
            Series(stat, stat.marked2pointShotSuccessCounter, 11));
        Assert.Equal([1, 1, 0.9f, 0.8f], Series(stat, stat.threepointShotSuccessCounter, 4));
    }

    [Fact]
    public void To_think_about_a_shot_changes_nothing_about_the_one_under_way()
    {
        Character shooter = _gym.Add(0, new Vector3(0, 0, 10));
        Percent(shooter, ID.Layup);
        Character marker = _gym.Add(1, new Vector3(0, 0, 10.5f));

        float thought = shooter.stat.ForeseeShootPercent();

        Assert.True(shooter.stat.layupFailedCounter.bActivated);
        Assert.True(_gym.Ball.nomark_shoot);
        Assert.Null(_gym.Ball.marker);
        Assert.Equal(Percent(shooter), thought);
        Assert.Same(marker, _gym.Ball.marker);
    }

    [Fact]
    public void An_opponent_of_the_user_scores_only_when_the_user_leads_enough()
    {
        _gym.Add(0, new Vector3(3, 0, 3));
        Character ai = _gym.Add(1, new Vector3(0, 0, 10), type: CharacterType.AI_ORIGINAL);
        GameManager.Current.state.scores.AddRange([2, 0]);
        ai.stat.minScoreUserBeyondAI = 3;
        Assert.Equal(0, Percent(ai));

        GameManager.Current.state.scores[0] = 3;
        Assert.True(Percent(ai) >= 5);
    }

    [Fact]
    public void A_status_has_the_last_word()
    {
        Character shooter = _gym.Add(0, new Vector3(0, 0, 8));
        CharacterStatuesEffect status = shooter.stat.statuesEffect;
        status.Set(CharacterStatuesEffect.DefaultMode.Winner, 0.5f);
        Assert.Equal(100, Percent(shooter));
        status.Set(CharacterStatuesEffect.DefaultMode.Loser, 0);
        Assert.Equal(0, Percent(shooter));

        _gym.Run(0.6);
        Assert.InRange(Percent(shooter), 5, 99);
        Assert.Equal(100, status.ModifiedByStatuesEffect(37.5f) + 62.5f);
    }

    private static float Percent(Character shooter, ID shot = ID.Shoot) => shooter.stat.GetShootPercent(shot, 0, 0);

    private static float[] Series(CharacterStatistic stat, ResultCounter streak, int shots)
    {
        float[] factors = new float[shots];
        for (int i = 0; i < shots; i++)
        {
            streak.SetActive(true);
            factors[i] = MathF.Round(streak.ApplyPercent(stat, 1, true), 4);
            streak.Count();
        }

        return factors;
    }
}
