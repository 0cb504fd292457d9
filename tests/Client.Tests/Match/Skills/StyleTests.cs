/*
 * Holds the clips and table rows of styles against limits or against the plain move that they
 * replace. No match is played: each test reads SkillVimorStyleTable, loads the clips through Find
 * and compares their events, times and root positions. The TestGame is made before each test and
 * disposed of after it.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Styles change how a move looks, and are worth the little that they say and nothing more.</summary>
public sealed class StyleTests : IDisposable
{
    private const string Folder = "Assets/ZanraGame/Res/CharacterAnimations/MD/Assets/";

    private readonly TestGame _game = new();

    /// <summary>The limits are those of the quickest and hardest style of its kind that was sold first.</summary>
    [Theory]
    [InlineData(ID.Shoot, 0.64, 60)]
    [InlineData(ID.Dunk, 0.84, 60)]
    [InlineData(ID.TabDunk, 0.55, 60)]
    [InlineData(ID.Layup, 0.57, 65)]
    public void No_style_lets_go_of_the_ball_earlier_or_over_higher_hands(ID action, float earliest, float highest)
    {
        foreach (SkillVimorStyleTable.Row style in SkillVimorStyleTable.FindAll_connect_skill((int)action))
        {
            ShootDataTable.Row block = ShootDataTable.Find_name(style.animation)!;
            // The moment of release is taken from the clip itself and then held against the table,
            // as the two are kept separately.
            float release = Find(style.animation).FindEvent(CharAnimEvents.ballOut)!.time;
            Assert.True(release >= earliest, $"{style.animation} lets go after {release} s.");
            Assert.True(block.blockRes <= highest, $"{style.animation} is {block.blockRes} cm higher.");
            // Clip and table may differ by about a hundredth of a second: 0.70 and 0.71 still
            // agree.
            Assert.Equal(release, block.blockJudgeTiming, 0.011f);
            // A block must be possible before the ball is gone, and for longer than 0.14 s in all.
            Assert.True(block.block_enableStart < release && block.block_enableEnd > block.block_enableStart + 0.14f);
        }
    }

    /// <summary>Whatever somebody has learned to make of a layup, a dunk or a drive waits for an event of its clip.</summary>
    [Fact]
    public void Every_style_can_turn_into_what_the_plain_move_can()
    {
        foreach (SkillVimorStyleTable.Row style in SkillVimorStyleTable.GetRowList())
        {
            ActionClips plain = ActionCatalog.Game.Clips[(ID)style.connect_skill];
            // Moves with a clip for each side are checked by their left one; the others have a
            // single clip without a suffix.
            CharacterAnimation clip = Find(
                style.animation + (plain.Style == AnimationInventory.StyleType.LeftAndRight ? "_left" : ""));
            // The style needs the events common to the whole move and those of items in its own
            // category, but not those of other categories.
            string[] events =
                [.. plain.Events, .. plain.Items.Where(item => item.Category == style.category).SelectMany(item => item.Events)];
            Assert.All(events, each => Assert.True(clip.FindEvent(each) is not null, $"{style.animation} has no {each}."));
        }
    }

    [Theory]
    [InlineData("_left")]
    [InlineData("_right")]
    public void Every_drive_leads_as_far_and_as_fast_as_the_plain_one(string side)
    {
        CharacterAnimation plain = Find("drivein" + side);
        List<SkillVimorStyleTable.Row> drives = SkillVimorStyleTable.FindAll_connect_skill((int)ID.Drivein);
        // An empty list would let the loop below pass without comparing anything.
        Assert.NotEmpty(drives);
        foreach (CharacterAnimation drive in drives.Select(style => Find(style.animation + side)))
        {
            // Halfway and end are compared exactly, by share of the clip and not by seconds; the
            // time of the cancel event is compared besides.
            Assert.Equal(plain.GetRootPositionByRatio(0.5f), drive.GetRootPositionByRatio(0.5f));
            Assert.Equal(plain.GetRootPositionByRatio(1), drive.GetRootPositionByRatio(1));
            Assert.Equal(
                plain.FindEvent(CharAnimEvents.cancel)!.time, drive.FindEvent(CharAnimEvents.cancel)!.time);
        }
    }

    public void Dispose() => _game.Dispose();

    private static CharacterAnimation Find(string clip)
        => AssetBundleLoader.LoadAsset<CharacterAnimation>(Folder + "Defaults", $"{Folder}Defaults/{clip}.asset")
            ?? AssetBundleLoader.LoadAsset<CharacterAnimation>(Folder + "Equips", $"{Folder}Equips/MD@{clip}.asset")!;
}
