using System.Numerics;
using Sideline;

public sealed partial class LobbyRoadTests
{
    [Fact]
    public void A_finished_section_of_the_course_opens_the_next_and_pays_once()
    {
        OpenCourse();
        _player.See("Sections/Normal/Lock");
        GameAdvancedTrainingContext training = (GameAdvancedTrainingContext)UIContextMgr.GetCurrentUIContext()!;
        long coins = UsersDataManager.instance.playUserData.coin;

        training.SetAdvanceTrainingInfo(1, 1, 0, 1);
        training.SetAdvanceTrainingInfo(1, 0, 1, 0);
        _player.See("Sections/Base/Finished");
        Assert.Null(Player.Seen("Sections/Normal/Lock"));
        _player.See("Sections/Normal/Picked");
        _player.WaitFor(() => UsersDataManager.advancelist[0].isGetReward);
        _player.See("PopRewardsWindow");

        training.GetAdvanceTrainingInfo(1);
        training.GetAdvancedTrainingInfo();
        _game.Settle();
        Assert.Equal([true, false, false], UsersDataManager.advancelist.Select(section => section.isGetReward));
        Assert.Equal(coins + 300, UsersDataManager.instance.playUserData.coin);
        Assert.Equal(coins + 300, _game.Server.Peek(world => world.Accounts.FindByName("Ann")!.Coin));
        Assert.Equal(1, GlobalConfigureManager.MAX_VALUE_GAMETRAIN);
    }

    [Fact]
    public void Two_thirds_of_a_sections_lessons_earn_two_stars()
    {
        GlobalConfigureManager.BASIC_TRAINING_INIT_SMALL_TYPELIST = [true, true, false, true, true];

        OpenCourse();

        _player.WaitFor(() => UsersDataManager.advancelist is [{ curNum: [1, 1, 0] }, ..]);
    }

    [Fact]
    public void Who_has_passed_all_but_the_last_lesson_in_an_earlier_run_finishes_the_section_with_that()
    {
        OpenCourse();
        ((GameAdvancedTrainingContext)UIContextMgr.GetCurrentUIContext()!).SetAdvanceTrainingInfo(1, 1, 1, 0);
        _game.Settle();
        Play();
        Assert.Equal([true, true, true, true, false], Zanra.BasicTrainingPrefs.allProgress);

        Zanra.BasicTrainingManager training = Zanra.GameManager.Current.basicTrainingManager!;
        training.Lessons.Last().objectives[0].isFinished = true;
        training.UpdateSaveFile();
        _player.Click("BasicTraining/List");
        _player.Click("Board/Leave");
        _player.See("Sections/Base/Finished");
    }

    [Fact]
    public void A_section_leads_to_its_lessons_and_these_back_to_it()
    {
        OpenCourse();
        Play();

        _player.Click("BasicTraining/List");
        _player.Click("Board/Leave");

        _player.See("Sections/Base/Picked");
        Assert.IsType<GameAdvancedTrainingContext>(UIContextMgr.GetCurrentUIContext());
    }

    [Fact]
    public void The_free_court_lists_what_the_account_can_train_and_leads_back()
    {
        CommonData.FunTag.Remove((int)FunTag.Single_Teach);
        _player.Click("GuideBtn");
        _player.Click("GameModeWindow/Teach");
        _player.Click("Lessons/Free");
        _player.Click("Buttons/Ok");
        _player.WaitFor(() => Zanra.UITrainingMenu.Instance is not null && Zanra.Character.user is not null);
        _game.Game.Play(1);

        // Escape leads out of here, so the options are named by their own key.
        Assert.Equal("O", Read("OpenOptions/Key/Letter"));
        _player.Click("What");
        _player.See("Ordinary/Slot");
        _player.Click("Skills/Board/Close");
        _player.Click("Ways/Layout");
        _player.See("Tools/Commands");
        _player.Press(Key.Escape);
        Assert.False(POPWindowUI_InGame.instance!.IsShowing);
        _player.Click("Ways/Leave");

        _player.See("Lessons/Free");
        _player.See("Teach/Frame");

        // The match that is behind him changes nothing about the lobby.
        _player.Press(Key.Escape);
        _player.See("Invitation/Learn");
        _player.Click("GuideBtn");
        _player.See("Computer/One");
    }

    private void OpenCourse()
    {
        _player.Click("GuideBtn");
        _player.Click("GameModeWindow/Teach");
        _player.Click("Lessons/Course");
    }

    [Fact]
    public void A_press_on_a_panel_in_the_world_leads_to_its_mode()
    {
        Transform eye = Camera.Main!.Transform;
        SceneObject panel = new("RankGamePanel");
        panel.Transform.Position = eye.Position + (Camera.Main.Toward(new Vector2(640, 150)) * 5);
        panel.Add<FlatCollider>();

        _game.Engine.Input.TouchDown(0, new Vector2(640, 150));
        _player.WaitFor(() => UIContextMgr.GetCurrentUIContext() is Ko_GameRookieModeContext);
    }
}
