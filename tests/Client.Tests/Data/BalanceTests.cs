using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What the tables make of the real players, measured with the match's own rules.</summary>
public sealed class BalanceTests : IDisposable
{
    private const float Arc = 7.4f;
    private const float MidRange = 5;
    private const float Near = 2.5f;

    private readonly Gym _gym = new();

    public BalanceTests()
    {
        // The lobby would know the names of its tables by now.
        PublicDataManager.LocalTableData.TryAdd("attribute", null);
        PlayerAttributeDataMgr.instance.LoadPlayerAttribute();
    }

    public void Dispose() => _gym.Dispose();

    [Theory]
    [InlineData("PG SG", Arc, 42)]
    [InlineData("PG SG", MidRange, 52)]
    [InlineData("PG SG", Near, 67)]
    [InlineData("C", Arc, 22)]
    [InlineData("C", MidRange, 42)]
    [InlineData("C", Near, 72)]
    public void An_open_shot_goes_in_as_often_as_players_expect(string positions, float distance, float percent)
    {
        (string Name, float Percent)[] shots =
            [.. Players(positions).Select(row => (row.name, Percent(Add(row, 0, distance))))];
        float average = shots.Average(shot => shot.Percent);

        Assert.True(
            MathF.Abs(average - percent) <= 2,
            $"On average {average:0.0} per cent of the shots go in, where players expect {percent}: "
                + string.Join(", ", shots.OrderBy(shot => shot.Percent).Select(shot => $"{shot.Name} {shot.Percent:0}")));
    }

    [Theory]
    [InlineData(Arc)]
    [InlineData(MidRange)]
    [InlineData(Near)]
    public void A_marker_takes_ten_to_twenty_five_points_from_a_guard(float distance)
    {
        Character[] guards = [.. Players("PG SG").Select(row => Add(row, 0, distance))];
        float open = guards.Average(Percent);
        Add(Players("PG").First(), 1, distance - 1);

        Assert.InRange(open - guards.Average(Percent), 10, 25);
    }

    [Fact]
    public void Each_of_the_first_levels_raises_something()
        => Assert.All(PlayerAttributeDataMgr.instance.playerAttributeDict.Values, player =>
            Assert.All(Enumerable.Range(2, 6), level => Assert.NotEqual(
                0, typeof(AddPlayerAttributeData).GetFields()
                    .Sum(rating => (float)rating.GetValue(player.playerAttributeDic[level].addAttributeData)!))));

    [Fact]
    public void Everybody_runs_between_four_and_a_half_and_six_and_a_third_metres_a_second()
    {
        float[] speeds = [.. Players("C PF SF PG SG").Select(row => Add(row, 0, MidRange).stat.GetMovementSpeed())];

        Assert.Equal(4.5f, speeds.Min(), 0.1f);
        Assert.Equal(6.25f, speeds.Max(), 0.1f);
    }

    [Fact]
    public void Rebounds_are_taken_between_two_metres_eighty_and_three_fifty()
    {
        float[] reaches =
            [.. Players("C PF SF PG SG").Select(row => Add(row, 0, Near).stat.GetReboundDistance(ID.Rebound))];

        Assert.InRange(reaches.Min(), 2.7f, 2.9f);
        Assert.InRange(reaches.Max(), 3.4f, 3.6f);
    }

    [Fact]
    public void About_every_fifth_steal_succeeds_between_equals()
    {
        float percent = Players("C PF SF PG SG")
            .Average(row => Add(row, 1, MidRange - 1).stat.GetStealPercent(Add(row, 0, MidRange)));

        Assert.InRange(percent, 18, 22);
    }

    [Theory]
    [InlineData("C", "PG SG", Arc, 42)]
    [InlineData("PG SG", "PG SG", Arc, 32)]
    [InlineData("C", "C", Near, 42)]
    [InlineData("PG SG", "C", Near, 31)]
    public void Ratings_decide_a_timely_block(string blocks, string shoots, float distance, float percent)
    {
        Character[] shooters = [.. Players(shoots).Select(row => Add(row, 0, distance))];
        ShotBlock[] blockers =
        [
            .. Players(blocks)
                .Select(row => Add(row, 1, distance - 1).fsm!.Add<ShotBlock>(made => made.Enabled = false)),
        ];

        Assert.Equal(percent, blockers.Average(block => shooters.Average(shooter => Chance(block, shooter))), 2f);

        static float Chance(ShotBlock block, Character shooter)
        {
            block.ballOwner = shooter;
            return block.GetPercent(ShotBlock.Mode.Middle, 0, 0, 0, 0);
        }
    }

    private static float Percent(Character shooter) => shooter.stat.GetShootPercent(ID.Shoot, 0, 0);

    private static IEnumerable<CharacterTable.Row> Players(string positions)
        => CharacterTable.FindAll_skin_index(1).Where(row => positions.Split(' ').Contains(row.positionStr));

    private Character Add(CharacterTable.Row row, int team, float distance)
    {
        Character player = _gym.Add(team, Gym.Rim with { Y = 0, Z = Gym.Rim.Z - distance });
        player.modelIndex = row.id;
        HeroDataManager.LoadProperties(
            "", ZanraLobby2Game.Instance.characters[^1], row.characterid, 1, null, null, isAI: false, hard: 1);
        return player;
    }
}
