using Sideline;

/// <content>The tutorial's matches, which look as if they were against people and are not.</content>
public sealed partial class Ko_GameRookieMode
{
    /// <summary>The button for three a side with the computer's team-mates.</summary>
    public Button btn = null!;
    public Button btn_3V3Mutlty = null!;
    public Button? btn_3V3Single;
    public Button btn_1V1Single = null!;
    public Button btn_2v2Multy = null!;

    public void ChangeBtn3V3MultyFunRobot() => Utile.Rewire(btn_3V3Mutlty, Open3V3MultyRobotMatch);

    public void ChangeBtn3V3SingleFunRobot() => Utile.Rewire(btn, Open3V3SingleRobotMatch);

    public void ChangeBtn2v2MultyFunRobot() => Utile.Rewire(btn_2v2Multy, Open2V2MultyRobotMatch);

    public void ChangeBtn1v1SingleFunRobot() => Utile.Rewire(btn_1V1Single, Open1V1SingleRobotMatch);

    public void AddRobotMatchReadyFun() => Utile.Rewire(btn, GotoSingle3);

    public void Guide_RevertBtn3V3MultyFun() => Utile.Rewire(btn_3V3Mutlty, OnMatch3VS3Mode);

    public void Guide_PreLoadTrainingMode()
    {
        UIContextMgr.PreLoad(new Ko_GameThreeTrainingModeContext());
        TrainFormationManager.instance.LoadData(null, TrainFormationManager.EnumTrainDataType.Three_VS_Three);
    }

    public void Guide_PreLoadTeam() => UIContextMgr.PreLoad(new Ko_GameTeamReadyContext(false));

    public void ClearButtonListen(Button button) => Utile.ClearBtnAllListen(button);

    public void AddButtonListen(Button button, Action action) => Utile.AddBtnFun(button, action);

    public void RemoveButtonListen(Button button, Action action) => button.Clicked.Remove(action);

    public void Open1V1SingleRobotMatch() => WithRobots(queue =>
    {
        queue.SetRobotMatchObjActiveTure();
        queue.Guide_Set1V1RobotState();
        queue.AddRobot1V1SingleMatchReadyFun();
    });

    public void Open3V3SingleRobotMatch() => WithRobots(queue =>
    {
        queue.SetRobotMatchObjActiveTure();
        queue.Guide_Set1V1RobotState();
        queue.AddRobotMatchReadyFun();
    });

    public void Open3V3MultyRobotMatch() => WithRobots(queue =>
    {
        queue.Set3V3MultyRobotMatchObjActiveTure();
        queue.AddRobot3V3MultyMatchReadyFun();
    });

    public void GotoSingle3() => Open3V3SingleRobotMatch();

    /// <summary>Only notes the mode: the tutorial leads on.</summary>
    public void Open2V2MultyRobotMatch()
    {
        SinglePlay.Choose(ZanraLobby2Game.GameMode.SINGLE_2ON2);
        CommonData.guideMode = GuideFightMode.GuideSingle2V2;
    }

    private static void WithRobots(Action<MatchManager> steps)
    {
        MatchManager.instance.isMatchRobot = true;
        steps(MatchManager.instance);
        MatchManager.instance.isMatchRobot = false;
    }
}
