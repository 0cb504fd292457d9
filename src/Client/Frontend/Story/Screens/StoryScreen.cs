/*
 * Draws the story from the stage whose number the context holds in Chosen. Refresh finds that
 * stage, sets the map, then fills the rows of chapters, gifts and stages and the details of the
 * stage. A click on a chapter or stage goes through Choose, which writes the number and refreshes,
 * so the context stays the one source of what is picked. Play leads on to the choice of a
 * character if the stage is open.
 */
using Sideline;
using static StoryWords;
using Stage = Story.Story_Stage;

/// <summary>The chapters of the story, the stages of one of them, and what its stars bring.</summary>
public sealed class StoryScreen : KoUIBehaviour
{
    public StoryMap Map = null!;

    /// <summary>The three rows, each with the resting tile that is copied into it.</summary>
    public Transform Chapters = null!;
    public StoryTile ChapterTile = null!;
    public Transform Stages = null!;
    public StoryTile StageTile = null!;
    public Transform Gifts = null!;
    public StoryTile GiftTile = null!;

    public Label ChapterWords = null!;
    public Label StageName = null!;
    public Label StageWords = null!;
    public SceneObject Tasks = null!;
    public Label RewardKind = null!;
    public RewardItem Reward = null!;

    private StoryScreenContext Bookmark => context as StoryScreenContext
        ?? throw new InvalidOperationException("The story was opened with another screen's context.");

    /// <summary>
    /// Null when no stage bears the bookmark's number; Refresh then draws nothing and Play does
    /// nothing.
    /// </summary>
    private Stage? Chosen => ZanraGameStoryDataLoader.Stages.FirstOrDefault(stage => stage.ID == Bookmark.Chosen);

    public override void Refresh()
    {
        // Jumps to the reached stage only when that has changed, so a choice of an older one
        // survives. If Reached is 5 and the player now stands at 6, both become 6; a click on 3
        // then changes Chosen alone, and later refreshes keep it.
        if (PublicGameData.CurrentOpenedStoryStage is { } reached && reached.ID != Bookmark.Reached)
        {
            Bookmark.Chosen = Bookmark.Reached = reached.ID;
        }

        if (Chosen is { Story: { } chapter } stage)
        {
            // The map is set before ShowChapter, which reads Map.storyList.
            Map.SetData(PublicGameData.StoryMap[chapter.map]);
            ShowChapter(chapter);
            ShowStage(stage);
        }
    }

    /// <summary>Leads on to the choice of a character, or says what stands in the way.</summary>
    public void Play()
    {
        if (Chosen is not { } stage)
        {
            return;
        }

        if (stage.IsOpen)
        {
            UIContextMgr.Push(new StorySelectCharacterContext { Stage = stage });
        }
        else
        {
            KoGameMainUIStart.Toast("STORY_CLOSED", WhyClosed(stage));
        }
    }

    /// <summary>
    /// Goes by the first condition that is not met. If that is a level, its number is named; any
    /// other kind, or none unmet because the stage itself is not reached yet, gives the words about
    /// a stage.
    /// </summary>
    private static string WhyClosed(Stage stage)
        => stage.Story?.StoryLimited.Find(condition => condition.pass == 0) is
        { type: Story.RestrictiveCondition.Level } level
            ? Say("STORY_NEEDS_LEVEL", level.value)
            : Say("STORY_NEEDS_STAGE");

    /// <summary>
    /// A gift for 6 stars is due at 6 or more, and no longer once it is taken.
    /// </summary>
    private static bool IsDue(Story chapter, Story.Story_StartRewads gift)
        => !chapter.IsTaken(gift) && chapter.FinishedStar >= gift.star;

    /// <summary>
    /// The request names the chapter by map and part, not the gift that was clicked.
    /// </summary>
    private void TakeGifts(Story chapter, StoryTile asker) => Ask(
        Http.GetStoryStarReward(chapter.map, chapter.part),
        detail =>
        {
            KoUIUpdate();
            Utile.ShowGifts(detail);
        },
        asker);

    private void ShowGift(Story chapter, Story.Story_StartRewads gift, StoryTile tile)
    {
        bool isTaken = chapter.IsTaken(gift);
        bool isDue = IsDue(chapter, gift);
        string tip = isTaken ? Say("STORY_TAKEN_WORDS") : Say("STORY_NEEDS_STARS", gift.star);
        // A due gift is marked as picked and a click takes it; a taken one is covered. Unless it
        // is due, a click shows what it holds, with the tip.
        tile.Show(
            $"[:star] {gift.star}",
            isTaken ? Say("STORY_TAKEN") : isDue ? Say("ReceiveReward") : "",
            isDue,
            isTaken,
            isDue ? asker => TakeGifts(chapter, asker) : _ => Utile.ShowReward(gift.rewardList, Say("STORY_GIFTS"), tip));
    }

    private void Choose(Stage stage)
    {
        Bookmark.Chosen = stage.ID;
        Refresh();
    }

    private void ShowChapter(Story shown)
    {
        ChapterWords.Text = shown.desc;
        // A click on a chapter picks its first stage that was never cleared, or its first stage if
        // all are cleared, so a chapter needs at least one. The lock does not stop the click: a
        // closed chapter can be looked at, and ShowStage says why it is closed.
        Utile.AddChild(Chapters, ChapterTile, Map.storyList, (chapter, tile) => tile.Show(
            $"{chapter.part}  {chapter.name}",
            (chapter.story_startReward.Exists(gift => IsDue(chapter, gift)) ? "[:gift]  " : "")
                + $"[:star] {chapter.FinishedStar}/{chapter.MaxStoryStar}",
            chapter == shown,
            !chapter.IsRestrctionRemove,
            _ => Choose(chapter.story_stage.Find(stage => stage.isFirstReward) ?? chapter.story_stage[0])));
        Utile.AddChild(Gifts, GiftTile, shown.story_startReward, (gift, tile) => ShowGift(shown, gift, tile));
        Utile.AddChild(Stages, StageTile, shown.story_stage, (stage, tile) =>
        {
            // Goes by the number of stars, not by which tasks earned them: 2 of 3 gives two full
            // stars and an empty one. ShowTasks marks the tasks themselves.
            string stars = string.Concat(stage.star_condition.Select((_, index) => Star(index < stage.StageStarCount)));
            tile.Show(Heading(stage), stars, stage.ID == Bookmark.Chosen, !stage.IsOpen, _ => Choose(stage));
            tile.Bust?.Show(CharacterDataManager.instance.GetSkinDataByID(stage.enermy_team.playerID[0])?.model ?? 0);
        });
    }

    private void ShowStage(Stage stage)
    {
        StageName.Text = $"{stage.name}  ·  {Say($"MODE_{stage.game_mode}")}";
        StageWords.Text = stage.IsOpen ? stage.desc : $"[:lock] {WhyClosed(stage)}";

        ShowTasks(Tasks, stage, stage.TasksDone);
        RewardKind.Text = Say(stage.isFirstReward ? "STORY_FIRST_CLEAR" : "STORY_EVERY_CLEAR");
        // Shows the first reward of the list that applies, which must therefore not be empty.
        Reward.SetData((stage.isFirstReward ? stage.first_pass_reward : stage.common_pass_reward)[0]);
    }
}
