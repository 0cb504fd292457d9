using Sideline;
using static StoryWords;
using Quest = Zanra.UIStoryQuest.QuestType;
using Row = GameResultHeroSlot.GameResultHeroSlotData;
using Stage = Story.Story_Stage;

/// <summary>
/// How a match of the story ended: the score at once, stars and rewards when the back end has answered.
/// </summary>
public sealed class StoryResult : KoUIBehaviour
{
    public Label Headline = null!;
    public Label OwnScore = null!;
    public Label OtherScore = null!;
    public Label StageName = null!;
    public CharacterFigure Figure = null!;
    public Label Deeds = null!;
    public SceneObject Waiting = null!;

    /// <summary>Holds all that the back end must have said.</summary>
    public SceneObject Earned = null!;
    public SceneObject StarRow = null!;
    public List<Icon> Stars = [];

    /// <summary>Says in place of the stars why what was done in a lost match brings none.</summary>
    public Label Unpaid = null!;

    /// <summary>What would have helped who has lost.</summary>
    public Label Advice = null!;
    public SceneObject Tasks = null!;
    public Label Experience = null!;

    /// <summary>Says that the character has risen.</summary>
    public Label HeroLevel = null!;

    /// <summary>Says what the account's new level has brought.</summary>
    public Label News = null!;
    public Transform Rewards = null!;
    public ResultRewardItem Reward = null!;

    /// <summary>The ways on after a stage that is cleared, and after one that is not.</summary>
    public SceneObject Cleared = null!;
    public SceneObject Lost = null!;

    private KoGameResultDataLoader? Result => (context as Ko_GameStoryResultContext)?.resultDataLoader;

    private Stage? Played => (context as Ko_GameStoryResultContext)?.Stage;

    public override void Refresh()
    {
        if (Result is not { Herolist: [{ } own, ..] } result || Played is not { } stage)
        {
            return;
        }

        bool isCleared = result.homeScore >= result.awayScore;
        bool isStoryWon = isCleared && stage.IsLast;
        Headline.Text = Say(isStoryWon ? "STORY_WON" : isCleared ? "STORY_CLEARED" : "RESULT_DEFEAT");
        (OwnScore.Text, OtherScore.Text) = ($"{result.homeScore}", $"{result.awayScore}");
        StageName.Text = isStoryWon ? Say("STORY_WON_WORDS") : Heading(stage);
        Deeds.Text = Say("RESULT_MVP_DEEDS", own.total_score, own.rebound, own.assists);
        (Cleared.Active, Lost.Active) = (isCleared, !isCleared);
        Figure.Move = isCleared ? "win_stand" : "Move";
        Figure.Show(own.charID);
        (Earned.Active, Waiting.Active) = (result.DataIsReady, !result.DataIsReady);
        if (result.DataIsReady)
        {
            ShowEarnings(result, stage, own);
        }
    }

    /// <summary>Repeats the report that has not been answered.</summary>
    public void AskAgain() => Result?.AskAgain();

    public override void Close()
    {
        base.Close();
        UsersDataManager.instance.AskAnew();
    }

    /// <summary>Leads to the same stage once more, in place of this screen.</summary>
    public void PlayAgain() => UIContextMgr.Push(new StorySelectCharacterContext { Stage = Played });

    /// <summary>How far a task that counts something has come; none where the score says it.</summary>
    private static int? Reached(Quest task, Row own, int teamScore) => task switch
    {
        Quest.Rebound => own.rebound,
        Quest.Blocking => own.block,
        Quest.Steal => own.steal,
        Quest.ThreePoint => own.three_score,
        Quest.TwoPoint => own.score,
        Quest.Assist => own.assists,
        Quest.LooseBall => own.loose,
        Quest.Dunk => own.dunk,
        Quest.UserScore => own.total_score,
        Quest.TeamScore => teamScore,
        _ => null,
    };

    private void ShowEarnings(KoGameResultDataLoader result, Stage stage, Row own)
    {
        // A lost match has no stars, not even those of earlier ones: what was done in it is ticked off.
        bool isCleared = result.homeScore >= result.awayScore;
        List<int> done = isCleared
            ? result.starIndexList
            : [.. stage.star_condition.Index()
                .Where(task => Reached((Quest)task.Item.type, own, result.homeScore) >= task.Item.value)
                .Select(task => task.Index)];
        foreach ((int index, Icon star) in Stars.Index())
        {
            star.Object.Active = isCleared && index < done.Count;
        }

        StarRow.Active = isCleared;
        Unpaid.Text = isCleared ? "" : Say("STORY_UNPAID", done.Count, stage.star_condition.Count);
        Advice.Text = DefeatAdvice.For(ZanraLobby2Game.Instance);
        int level = UsersDataManager.instance.playUserData.level;
        ShowTasks(
            Tasks, stage, done, task => Reached((Quest)task.type, own, result.homeScore), isCleared ? "[:star]" : "[:check]");
        Experience.Text =
            Say(level > result.UserLevelBefore ? "STORY_NEW_LEVEL" : "STORY_EXP", result.userAddExp, level);
        News.Text = LevelNews.Since(result.UserLevelBefore, level);
        ShowHeroLevel(result, own.charID);

        // Who has nothing to say leaves his room to the others.
        News.Object.Active = News.Text.Length > 0;
        HeroLevel.Object.Active = HeroLevel.Text.Length > 0;
        Utile.AddChild(Rewards, Reward, result.gameResultRewardList, (reward, cell) =>
        {
            cell.SetData(reward);
            cell.LevelMark?.Active = result.LevelRewards.Contains(reward);
        });
    }

    private void ShowHeroLevel(KoGameResultDataLoader result, int model)
    {
        int before = result.myHeroIDDictionary?.GetValueOrDefault(model) ?? 0;
        int character = CharacterDataManager.instance.GetPlayerIdByModelId(model);
        CharacterData? owned = UsersDataManager.instance.GetPlayerById(character);
        HeroLevel.Text = before > 0 && owned is not null && owned.level > before
            ? Utile.Sentences(
                Say("STORY_HERO_LEVEL", CharacterDataManager.instance.GetLocalName(character), owned.level),
                SkillDataManager.instance.NewsOf(character, before, owned.level))
            : "";
    }
}
