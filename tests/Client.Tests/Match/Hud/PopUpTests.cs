/*
 * Checks the windows that interrupt play: the notice, the in-game message box, the lesson dialog
 * and the tutorial bar. Each test opens one in a running match whose opponent is stopped, holds
 * keys or plays time, and reads whether the window closed, what it called and whether the player's
 * controls are paused. Opening, fading and gliding take time, so the short plays between steps
 * matter.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>The notices, the message box and the lessons' dialog.</summary>
public sealed class PopUpTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public PopUpTests()
    {
        _match.Begin(_match.User);
        HeadlessMatch.StopBrain(_match.Opponent);
    }

    private UIGame Hud => _match.Manager.ui;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void The_notice_of_a_bad_network_holds_the_player_until_it_goes()
    {
        Vector3 place = _match.User.position;
        _match.Manager.gameTimeSynchronizer.SetVisibleBadNetDisplayUI(true);
        _match.Hold(Key.A, 0.3);
        Assert.Equal("Bad connection", Scene.Find<UIPopUp>()!.titleText!.Text);
        // The position must not change while the notice is up. The same key is held again after it
        // has gone, which proves that the notice was what stopped the player.
        Assert.Equal(place, _match.User.position);

        _match.Manager.gameTimeSynchronizer.SetVisibleBadNetDisplayUI(false);
        _match.Hold(Key.A, 0.3);
        _match.Hold(Key.G, 0.1);

        Assert.NotEqual(place, _match.User.position);
        Assert.True(Hud.commons.bulletinBoard!.popUpScore!.Object.ActiveInScene);
    }

    [Fact]
    public void OK_runs_only_the_newest_action_and_then_closes_the_notice()
    {
        List<string> calls = [];
        Hud.popUp!.PopUp(PopUpController.PopUpType.type1, true, new("a", "b", "", () => calls.Add("old")), true);
        // The second notice replaces the text and the action but leaves the title "a" standing.
        // Its text holds a backslash and an n, which must come out as a line break.
        Hud.popUp.PopUp(
            PopUpController.PopUpType.type1, true,
            new("", @"c\nd", "", () => calls.Add($"{Hud.popUp.isPopUpActive}")), true);
        UIPopUp panel = Hud.popUp.Object.GetInChildren<UIPopUp>()!;
        Assert.Equal(("a", "c\nd"), (panel.titleText!.Text, panel.contentText!.Text));

        _match.Play(0.5);
        _match.Hold(Key.Enter, 0.1);

        // The single "True" shows that the older action never ran and that the notice was still
        // open while the newer one did.
        Assert.Equal(["True"], calls);
        Assert.False(Hud.popUp.isPopUpActive);
        // Closing the notice also records the time, read here as at most 0.2 ago.
        Assert.InRange(GameTime.local - CharacterManager.Current.lastTimeCloseSwitchAIPopup, 0, 0.2);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void The_back_key_answers_a_notice_and_only_closes_a_question(bool isQuestion, int answers)
    {
        Receiver receiver = new SceneObject("Line").Add<Receiver>();
        POPWindowUI_InGame box = POPWindowUI_InGame.instance;
        box.ShowOk("lost", receiver.Object, nameof(Receiver.OnGoToLobby));
        if (isQuestion)
        {
            // Both answers of the question lead to the same method, so a count of 0 proves that
            // the back key chose neither.
            box.ShowOkCancel("leave?", receiver.Object, nameof(Receiver.OnGoToLobby), nameof(Receiver.OnGoToLobby));
        }

        // Even after two boxes in a row only one back handler is registered, and closing must
        // remove it and release the controls.
        Assert.Equal((1, true), (InputManager.Instance.BackButtonHandlerCount, Hud.plays.pauseControlUpdate));
        _match.Hold(Key.Escape, 0.1);

        Assert.Equal((answers, false), (receiver.Answers, box.IsShowing));
        Assert.Equal((0, false), (InputManager.Instance.BackButtonHandlerCount, Hud.plays.pauseControlUpdate));
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(0, true)]
    public void Words_stay_for_their_time_or_until_they_are_hidden(float seconds, bool stays)
    {
        UIDialog.Show("words", seconds);
        _match.Play(2.1);
        // Words shown for 2 are still active at 2.1 and gone by 2.4, while a time of 0 keeps them
        // until Hide.
        Assert.True(UIDialog.Instance.Object.Active);
        _match.Play(0.3);
        Assert.Equal(stays, UIDialog.Instance.Object.Active);

        UIDialog.Hide();
        _match.Play(0.3);
        Assert.False(UIDialog.Instance.Object.Active);
    }

    [Fact]
    public void A_lesson_keeps_the_controls_until_its_last_words_have_faded()
    {
        UIDialog.ShowOk("first");
        _match.Hold(Key.Enter, 0.1);
        // The second dialog opens just after the first was confirmed. A second later it must be
        // fully opaque, so the closing of the first may not take it or the pause away.
        UIDialog.ShowOk("second");
        _match.Play(1);
        Assert.Equal((true, 1), (Hud.plays.pauseControlUpdate, UIDialog.Instance.group.Opacity));

        _match.Hold(Key.Enter, 0.3);
        Assert.Equal((false, false), (Hud.plays.pauseControlUpdate, UIDialog.Instance.Object.Active));
    }

    [Fact]
    public void The_dialog_hands_over_what_was_typed()
    {
        string? typed = null;
        Hud.Run(UIDialog.ShowInputAndWait("name?", text => typed = text));
        // The dialog is run step by step by the match, so it gets a moment to open before the
        // typing starts.
        _match.Play(0.1);
        _match.Engine.Input.Type("ada");
        _match.Play(0.1);
        _match.Hold(Key.Enter, 0.3);

        Assert.Equal(("ada", false), (typed, UIDialog.Instance.Object.Active));
    }

    [Fact]
    public void The_tutorials_bar_lands_on_its_value_and_stops_where_it_is_hidden()
    {
        UITutorialProgressBar glide = AssetBundleLoader
            .LoadPrefab("Assets/ZanraGame/Res/UIResources/Prefabs/Hud/TutorialProgress.template")!
            .Copy(Hud.Object).GetInChildren<UITutorialProgressBar>()!;
        Bar bar = (Bar)glide.image;
        glide.Progress(0.5f);
        _match.Play(1);
        Assert.Equal(0.5f, bar.Value);

        glide.Progress(1);
        _match.Play(0.05);
        // Hiding the bar after 0.05 ends the glide partway. Showing it again must not resume the
        // glide, so a second later the value is still well short of 1.
        glide.Object.Active = false;
        glide.Object.Active = true;
        _match.Play(1);
        Assert.InRange(bar.Value, 0.51f, 0.8f);

        glide.Object.Active = false;
        // A hidden bar can't glide, so the value is set at once.
        glide.Progress(1);
        Assert.Equal(1, bar.Value);
    }

    public sealed class Receiver : Component
    {
        /// <summary>
        /// Counts the calls that the message box makes by method name on this component's object.
        /// </summary>
        public int Answers { get; private set; }

        public void OnGoToLobby() => Answers++;
    }
}
