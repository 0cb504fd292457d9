using Sideline;
using static ZanraLobby2Game;

/// <summary>Offers what is played alone: the story, the lessons, and matches against the computer.</summary>
[NeedsTweens(
    "gamemode_story_in",
    "gamemode_teach_in",
    "gamemode_pve_in",
    "gamemode_season_in",
    "gamemode_story_out",
    "gamemode_teach_out",
    "gamemode_pve_out",
    "gamemode_season_out")]
public sealed class GameModeWindow : KoUIBehaviour
{
    private const int Nothing = -1;
    private const int Story = 1;
    private const int Lessons = 2;
    private const int Computer = 3;

    private static readonly string[] s_cards = ["story", "teach", "pve", "season"];

    public Button? BaseTranBtn;

    /// <summary>The buttons that the lessons' card unfolds.</summary>
    public SceneObject TeachBtnObj = null!;

    /// <summary>The buttons that the computer's card unfolds.</summary>
    public SceneObject PVEBtnObj = null!;
    public SceneObject StoryObj = null!;

    /// <summary>Around the card that is unfolded.</summary>
    public SceneObject LessonsFrame = null!;
    public SceneObject ComputerFrame = null!;

    /// <summary>The card that is chosen: 1 the story, 2 the lessons, 3 the computer, -1 none.</summary>
    public int SelectIndex = Nothing;
    public LuaTarget? luaTarget;

    public override void Open()
    {
        base.Open();
        SelectIndex = Nothing;
        luaTarget?.InvokeLuaAction("Open");
    }

    public override void Reopen()
    {
        base.Reopen();

        // A match takes the screen with it, and this is another one.
        if (SelectIndex == Nothing
            && ZanraLobby2Game.Instance.gameMode is GameMode.TRAINING or GameMode.TUTORIAL or GameMode.BASIC_TRAINING)
        {
            SelectIndex = Lessons;
        }

        luaTarget?.InvokeLuaAction("Open");
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        Array.ForEach(s_cards, card => CommonFunc.TweenRestartById($"gamemode_{card}_in"));
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        Array.ForEach(s_cards, card => CommonFunc.TweenRestartById($"gamemode_{card}_out"));
    }

    /// <summary>Unfolds the card that is chosen.</summary>
    public void UpdateUI()
    {
        Action unfold = SelectIndex switch
        {
            Computer => OnClickPVEMode,
            Lessons => OnClickTeachMode,
            _ => CloseAllBtn,
        };
        unfold();
    }

    public void OnClickTeachMode() => TryChoose(Lessons, FunTag.Single_Teach);

    public void OnClickPVEMode() => TryChoose(Computer, FunTag.Single_Machine);

    public void CloseAllBtn() => Unfold(Nothing);

    public void OnEnterStory()
    {
        if (TryChoose(Story, FunTag.Single_Story) && LobbyGuard.IsIdle())
        {
            Utile.OpenStory();
        }
    }

    public void OnEnterSeason()
    {
        if (LobbyGuard.IsIdle())
        {
            ZanraGame_Main.instance.OrNull()?.EnterRegulorSeason();
        }
    }

    /// <summary>Asks whether to go to the tutorial.</summary>
    public void OnEnterAdvanceTrain() => Ask("DifficultyLevelInfo_NewerTrain", OnEnterNewPlayerGuide);

    /// <summary>Asks whether to go to the free court.</summary>
    public void OnEnterSkillTrain() => Ask("DifficultyLevelInfo_SkillTrain", OnEnterTrain);

    public void OnEnter1v1Train()
    {
        if (TrySetUp(GameMode.SINGLE_1ON1))
        {
            SceneData.LayoutOperation = "2003001";
        }
    }

    public void OnEnter2v2Train() => TrySetUp(GameMode.SINGLE_2ON2);

    public void OnEnter3v3Train() => TrySetUp(GameMode.SINGLE_3ON3);

    public void OnEnterTrain() => SinglePlay.StartFreeCourt();

    public void OnEnterNewPlayerGuide() => SinglePlay.StartTutorial();

    /// <summary>Says so if the player waits in a queue.</summary>
    public void IsMatching() => LobbyGuard.IsIdle();

    public void OnClickClose() => Back();

    public void OnEnterDuty() => Utile.OpenAcivity();

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void OnEnterCoach()
    {
    }

    /// <inheritdoc cref="OnEnterCoach"/>
    public void OnEnterBaseTrain()
    {
    }

    /// <inheritdoc cref="OnEnterCoach"/>
    public void OnCloseListener()
    {
    }

    private static bool TrySetUp(GameMode mode)
    {
        bool isIdle = LobbyGuard.IsIdle();
        if (isIdle)
        {
            SinglePlay.SetUp(mode);
        }

        return isIdle;
    }

    private bool TryChoose(int card, FunTag feature)
    {
        if (!LobbyGuard.IsOpen(feature))
        {
            return false;
        }

        SelectIndex = card;
        Unfold(card);
        return true;
    }

    private void Unfold(int card)
    {
        TeachBtnObj.Active = LessonsFrame.Active = card == Lessons;
        PVEBtnObj.Active = ComputerFrame.Active = card == Computer;
    }

    private void Ask(string where, Action go)
    {
        if (LobbyGuard.IsIdle())
        {
            string question = string.Format(
                Localization.Localize("DifficultyLevelInfo_Tip"), Localization.Localize(where));
            KoPOPWindowUI.instance.ShowOkCancel(question, Object, "", "", go, null);
        }
    }
}
