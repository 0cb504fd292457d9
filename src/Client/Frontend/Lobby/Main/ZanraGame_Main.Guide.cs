using System.Collections;
using Sideline;
using static ZanraLobby2Game;

/// <content>The ways to the matches against the computer, and what the tutorial does with them.</content>
public sealed partial class ZanraGame_Main
{
    /// <summary>Holds the buttons for matches against the computer.</summary>
    public SceneObject? aiObj;

    /// <summary>The buttons for matches against the computer: one, two and three a side.</summary>
    public List<Button> AIbtns = [];

    /// <summary>The next press shows <see cref="AIbtns"/>.</summary>
    public bool isShow = true;

    /// <summary>Invites to the tutorial, in the place of the doors that open later.</summary>
    public SceneObject? obj_FirstGo;

    /// <summary>Leads to the tutorial, for who is invited and needs the place for such doors.</summary>
    public SceneObject? LearnBtn;
    public SceneObject? obj_GuideTip;

    /// <summary>That invitation has been taken.</summary>
    public bool isNewGuideClick;

    private bool _isInvited;

    public void OnEnterAIMode()
    {
        if (LobbyGuard.IsIdle())
        {
            aiObj?.Active = isShow;
            isShow = !isShow;
        }
    }

    public void OnSingleOneGame() => Do(OneFinger, () => SinglePlay.SetUp(GameMode.SINGLE_1ON1), "2003001");

    /// <summary>Chooses two a side, and leaves it to the caller to go on.</summary>
    public void OnSingleTwoGame() => Do(OneFinger, () => SinglePlay.Choose(GameMode.SINGLE_2ON2), "2004001");

    public void OnSingleThreeGame() => Do(OneFinger, () => SinglePlay.SetUp(GameMode.SINGLE_3ON3), "2005001");

    public void EnterGameReady() => SetUpAsChosen(GameMode.SINGLE_1ON1);

    public void EnterThreeTrainingMode() => SetUpAsChosen(GameMode.SINGLE_3ON3);

    /// <summary>Leads to the modes that are played alone.</summary>
    public void OnClickEnterGuideGame() => Go(LobbyGuard.IsOpen(FunTag.Function_Single), new GameModeWindowContext());

    /// <summary>Shows the way to the tutorial.</summary>
    public void FirstGoGuideActiveTrue() => Invite(true);

    /// <summary>Hides the way to the tutorial.</summary>
    public void FirstGoGuideActiveFalse() => Invite(false);

    private void Invite(bool isInvited)
    {
        _isInvited = isInvited;
        ShowDoors();
    }

    /// <summary>Takes the invitation to the tutorial, once.</summary>
    public void OnGoToNewGuide()
    {
        if (!isNewGuideClick)
        {
            isNewGuideClick = true;
            FirstGoGuideActiveFalse();
            Run(StartGuideGame());
        }
    }

    public void OnEnterGuideGame() => OnSaveGameXml();

    /// <summary>Goes to the tutorial's match.</summary>
    public void OnSaveGameXml() => SinglePlay.StartTutorial();

    /// <summary>Draws one of the owned characters, unless one is drawn already.</summary>
    public void GetRadomCharacterID()
    {
        if (PublicGameData.random_chraracterModule == 0 && Account.playerList is { Count: > 0 } owned)
        {
            PublicGameData.random_chraracterModule = owned[Chance.Show.Range(0, owned.Count)].characterID;
        }
    }

    public void Change1v1Listener() => Guide(0, Guide_1v1);

    public void Change2v2Listener() => Guide(1, Guide_2v2);

    public void Change3v3Listener() => Guide(2, Guide_3v3);

    public void Guide_setActive1v1() => aiObj?.Active = true;

    public void Guide_1v1() => PlayGuided(GuideFightMode.GuideNotMoni1V1, OnSingleOneGame);

    public void Guide_2v2() => PlayGuided(GuideFightMode.GuideNotMoni2V2, OnSingleTwoGame);

    public void Guide_3v3() => PlayGuided(GuideFightMode.GuideNotMoni3V3, OnSingleThreeGame);

    public void AddBtnListener(Button btn, Action action) => Utile.AddBtnFun(btn, action);

    public void Guide_PreLoadTrainMode() => UIContextMgr.PreLoad(new GameModeWindowContext());

    public void Guide_PreloadMyCharacter() => UIContextMgr.PreLoad(new KoGameMyCharacterContext());

    public void Guide_GameRookieMode() => UIContextMgr.PreLoad(new Ko_GameRookieModeContext());

    public void Guide_PreLoadMyLadder() => UIContextMgr.PreLoad(new Ko_GameLadderTournamentMainContext());

    public void Gudie_PreLoadDaiyQuest() => UIContextMgr.PreLoad(new ZanraGameQuestContext());

    public void Gudie_PreLoadRewardwin()
        => KoPOPWINMgr.PreLoad(new PopRewardsWindowWContext(GetRewardType.Activity));

    public void Guide_GotoGameMain() => UIContextMgr.GotoRoot();

    public void Guide_GotoRookie() => Utile.OpenRookie();

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void Guide_PreLoadTrainning()
    {
    }

    private static void SetUpAsChosen(GameMode mode)
    {
        ZanraLobby2Game.Instance.gameMode = mode;
        UIContextMgr.Push(new Ko_GameThreeTrainingModeContext());
    }

    private static void PlayGuided(GuideFightMode mode, Action enter)
    {
        enter();
        CommonData.guideMode = mode;
    }

    private void Guide(int button, Action guided)
    {
        if (button < AIbtns.Count)
        {
            Utile.Rewire(AIbtns[button], guided);
        }

        Guide_setActive1v1();
    }

    private IEnumerator StartGuideGame()
    {
        yield return Wait.EndOfFrame;
        OnEnterGuideGame();
    }
}
