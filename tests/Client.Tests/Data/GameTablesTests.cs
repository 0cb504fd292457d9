using System.Reflection;
using Sideline;
using Sideline.Tests;
using Tables;
using Zanra;

/// <summary>What the match expects of its tables beyond single cells.</summary>
public sealed class GameTablesTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_table_of_the_game_loads()
    {
        Type[] tables =
            [.. typeof(GlobalTable).Assembly.GetTypes().Where(type => type.IsDefined(typeof(TableAttribute)))];

        Assert.NotEmpty(tables);
        Assert.All(tables, table => table.GetMethod("StaticLoad")!.Invoke(null, null));
    }

    [Fact]
    public void Every_action_has_a_name_and_every_shot_a_chance()
    {
        Assert.All(Enum.GetValues<CharacterBehaviour.ID>().Where(id => id != CharacterBehaviour.ID.None), id =>
        {
            Assert.NotNull(SkillCommonTable.GetSkillInfo(id));
            if (CharacterBehaviourEx.IsShootAction(id))
            {
                Assert.NotNull(SkillProbTable.Find_ZanraMessage((int)id));
            }
        });
    }

    [Theory]
    [InlineData(BallBehaviour.Type.PASS_CHEST)]
    [InlineData(BallBehaviour.Type.PASS_BOUND)]
    [InlineData(BallBehaviour.Type.PASS_OVERHEAD)]
    [InlineData(BallBehaviour.Type.PASS_NONSTOP)]
    [InlineData(BallBehaviour.Type.PASS_ALLEYOOP)]
    public void There_is_a_pass_for_every_distance(BallBehaviour.Type type)
    {
        for (float distance = Define.DISTANCE_PASS_MINIMUM; distance <= Define.DISTANCE_PASS_MAXIMUM; distance += 0.01f)
        {
            Assert.NotEmpty(PassSelectTable.FindAll_range(distance, type));
        }
    }

    [Fact]
    public void Tables_that_are_asked_by_position_have_a_row_for_each()
    {
        Assert.Equal(5, BlockCalibrateTable.NumRows());
        Assert.Equal(5, ReboundGamePositionTable.NumRows());
    }

    [Fact]
    public void A_player_knows_his_position_and_his_statistics()
    {
        Assert.All(CharacterTable.GetRowList(), row =>
        {
            Assert.Equal(row.positionStr, row.position.ToString());
            Assert.Equal(row.statID, row.legacyStat!.id);
            Assert.Equal(row.statID, row.basicStat!.id);
            Assert.Equal(row.statID, row.statRange!.id);
        });
    }

    [Fact]
    public void The_lobby_finds_every_number_that_it_reads_in_the_players_table()
    {
        int[] numbers = [0, 1, 2, 9, 10, 11, 12, 19, 21, 22, 24, 27, 28, 31, 39];
        CsvReader csv = new(TableReader.TextAt(CharacterTable.PATH));
        csv.Read();
        while (csv.Read())
        {
            Assert.Equal(42, csv.Count);
            Assert.All(numbers, cell => Assert.True(int.TryParse(csv[cell], out _), $"line {csv.Line}, cell {cell}"));
        }
    }

    [Fact]
    public void Every_shot_can_be_blocked_around_the_moment_in_which_the_ball_leaves_the_hand()
    {
        Dictionary<string, AnimationClip> clips = AssetBundleLoader
            .LoadAllAsset<AnimationClip>("Assets/ZanraGame/Res/CharacterAnimations/MD")!
            .ToDictionary(clip => clip.Name);

        Assert.All(ShootDataTable.GetRowList(), row =>
        {
            float release = clips[row.name].EventTime("ball_out")!.Value;
            Assert.InRange(row.block_enableStart, release - 0.25f, release);
            Assert.InRange(row.block_enableEnd, row.block_enableStart + 0.1f, release + 0.25f);
            Assert.Equal(release, row.blockJudgeTiming, 0.02f);
        });
    }

    [Fact]
    public void An_answer_that_was_given_before_takes_no_memory()
    {
        void Ask()
        {
            SkillProbTable.Find_ZanraMessage(4);
            SkillProbTable.FindAll_ZanraMessage(-1);
            ShootDataTable.Find_name("jumpshot");
            GlobalTable.GetAt(0);
        }

        Ask();
        Assert.Equal(0, Memory.TakenBy(Ask));
    }
}
