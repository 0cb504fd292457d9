using System.Collections;
using Sideline;
using GameMode = ZanraLobby2Game.GameMode;

/// <content>
/// The guide for new players shows matches against the computer as if they had been found. The back end knows nothing
/// of them. Seats count from 1 here.
/// </content>
public sealed partial class MatchManager
{
    private const int Seats = 2 * SeatsOfSide;

    /// <summary>Set only while a screen opens such a match.</summary>
    public bool isMatchRobot;

    /// <summary>The user's seat in the guided match of six: 1 or 2.</summary>
    public int _guide_myIndex;

    /// <summary>The user has confirmed the guided match of six; the scripts set and clear this.</summary>
    public bool isMyReady;

    /// <summary>The numbers 0 to 5 in an order that is drawn for each guided match.</summary>
    public List<int> randomNumList = [];
    public string str_robot_name = "robot";

    /// <summary>Opens the window of a found match, with nobody in it.</summary>
    public void SetRobotMatchObjActiveTure()
    {
        if (isMatchRobot)
        {
            KoPOPWINMgr.ShowPOPWin(new MatchReadyPanelContext());
        }
    }

    /// <summary>Opens the window with five made-up players, who confirm one after the other.</summary>
    public void Set3V3MultyRobotMatchObjActiveTure()
    {
        if (!isMatchRobot)
        {
            return;
        }

        KoPOPWINMgr.ShowPOPWin(new MatchReadyPanelContext());
        Tell(NotiConst.Match_Panel_Init_3V3Guide_Panel);
        _guide_myIndex = Chance.Show.Range(1, 3);
        Guide_Init3V3MultyRobotPanel(_guide_myIndex);
        Run(Guide_Set3V3MultyRobotPanel(_guide_myIndex));
        Tell(NotiConst.Match_Panel_Hiding_Slider);
    }

    // The six empty operations are places for the guide's scripts to step in.
    public void SetRobotMatchObjActiveFalse()
    {
    }

    public void Guide_Set1V1RobotState()
    {
    }

    public void AddRobotMatchReadyFun()
    {
    }

    public void AddRobot1V1SingleMatchReadyFun()
    {
    }

    public void Revert3V3MultyRobotMatchFun()
    {
    }

    public void Revert3V3SingleRobotMatchFun()
    {
    }

    public void AddRobot3V3MultyMatchReadyFun() => Tell(NotiConst.Match_Panel_Init_3V3Guide_ChangBtnListen);

    public void OnRobot3V3SingleMatchReady()
    {
        Run(ReadyRobotGo(Robot3V3GoInto));
        Revert3V3SingleRobotMatchFun();
    }

    public void OnRobot1V1SingleMatchReady()
    {
        Run(ReadyRobotGo(Robot1V1GoInto));
        Revert3V3SingleRobotMatchFun();
    }

    public IEnumerator ReadyRobotGo(Action? action)
    {
        isMatchRobot = false;
        yield return Wait.EndOfFrame;
        action?.Invoke();
    }

    public void Robot3V3GoInto() => LoadSetUp(GuideFightMode.GuideSingle3V3, GameMode.SINGLE_3ON3);

    public void Robot1V1GoInto() => LoadSetUp(GuideFightMode.GuideSingle1V1, GameMode.SINGLE_1ON1);

    /// <summary>Seats five made-up players around the user, and keeps their names for the match.</summary>
    public void Guide_Init3V3MultyRobotPanel(int seat)
    {
        PublicGameData.guide_robots.Clear();
        List<ReadyUserInfo> players = [];
        foreach (int other in Enumerable.Range(1, Seats).Where(other => other != seat))
        {
            int head = Chance.Show.Range(1, 15);
            ReadyUserInfo robot = new() { index = other - 1, name = Utile.GetRandomName(), icon = head };
            PublicGameData.guide_robots.Add(new Guide_Robot_character_data(other, robot.name));
            players.Add(robot);
        }

        UsersDataManager user = UsersDataManager.instance;
        players.Add(
            new() { index = seat - 1, name = user.playUserData.userName, icon = user.headID, frame = user.headFrame });
        UpdateMatchPanel(players);
    }

    /// <summary>The made-up players confirm, the first two together; then the user is waited for.</summary>
    public IEnumerator Guide_Set3V3MultyRobotPanel(int seat)
    {
        ReturnRandomNum();
        for (int index = 0; index < Seats; index++)
        {
            if (index != 1)
            {
                yield return Wait.Seconds(3.0 / Chance.Show.Range(3, 6));
            }

            if (index != seat - 1)
            {
                MarkReady(index);
            }
        }

        yield return Wait.Until(() => isMyReady);
        Ready3V3RobotGo();
    }

    public void Ready3V3RobotGo()
    {
        isMatchRobot = false;
        Run(Go3V3());
    }

    public IEnumerator Go3V3()
    {
        yield return Wait.EndOfFrame;
        OnWaitForSixRobotStart();
    }

    public void OnWaitForSixRobotStart()
    {
        ChooseGuidedMatch(GuideFightMode.GuideMulty3V3, GameMode.SINGLE_3ON3);
        UIContextMgr.Push(new Ko_GameThreeTrainingModeContext());
        ClosePanel();
    }

    public void ReturnRandomNum()
    {
        randomNumList.Clear();
        for (int number = 0; number < Seats; number++)
        {
            randomNumList.Insert(Chance.Show.Range(0, number + 1), number);
        }
    }

    /// <summary>Loads the set-up screen and its teams ahead of time.</summary>
    public void PreLoadTrainingMode()
    {
        UIContextMgr.PreLoad(new Ko_GameThreeTrainingModeContext());
        PreLoadTrainingLocalData();
    }

    public void PreLoadTrainingLocalData()
        => TrainFormationManager.instance.LoadData(null, TrainFormationManager.EnumTrainDataType.Three_VS_Three);

    public void ClearButtonListen(Button button) => button.Clicked.Clear();

    public void AddButtonListen(Button button, Action action) => button.Clicked.Add(action);

    private static void ChooseGuidedMatch(GuideFightMode guide, GameMode mode)
    {
        CommonData.guideMode = guide;
        ZanraLobby2Game.Instance.gameMode = mode;
        CommonData.gameSelectPro = ZanraLobby2Game.SelectPro.None;
        PublicGameData.IsStrongestMode = false;
    }

    private void LoadSetUp(GuideFightMode guide, GameMode mode)
    {
        ChooseGuidedMatch(guide, mode);
        UIContextMgr.Push(new Ko_GameThreeTrainingModeContext());
        CloseWin();
    }
}
