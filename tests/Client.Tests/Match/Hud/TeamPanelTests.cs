using Sideline;
using Zanra;

/// <summary>The lists of both teams: a player's two windows, and all that a spectator has.</summary>
public sealed class TeamPanelTests : IDisposable
{
    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._2v2);

    public TeamPanelTests() => _match.SkipOpening();

    private UIGame Hud => _match.Manager.ui;

    public void Dispose() => _match.Dispose();

    [Theory]
    [InlineData(Key.G, Key.G, "")]
    [InlineData(Key.G, Key.Escape, "")]
    [InlineData(Key.G, Key.H, "Scores")]
    [InlineData(Key.H, Key.H, "")]
    [InlineData(Key.H, Key.Escape, "")]
    [InlineData(Key.O, Key.O, "")]
    [InlineData(Key.O, Key.G, "InMatchOptions")]
    public void A_panel_answers_its_own_keys_alone(Key first, Key second, string open)
    {
        _match.Hold(first, 0.1);
        Assert.NotNull(_match.Engine.Focus.Keeper);

        _match.Hold(second, 0.1);

        Assert.Equal(open, _match.Engine.Focus.Keeper?.Object.Name ?? "");
        Assert.Equal(open.Length == 0 ? 0 : 1, InputManager.Instance.BackButtonHandlerCount);
    }

    [Theory]
    [InlineData(Key.Left, false)]
    [InlineData(Key.Tab, false)]
    [InlineData(Key.A, true)]
    [InlineData(Key.Q, true)]
    public void An_open_panel_leaves_the_player_the_keys_that_it_does_not_need(Key key, bool isHis)
    {
        _match.Hold(Key.G, 0.1);
        _match.Engine.Input.Press(key);
        _match.Play(0.1);

        Assert.Equal(isHis, JoypadManager.L2 || Input.Axis("Horizontal") != 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_basket_shows_at_once_in_the_scorers_row(bool isOpenBefore)
    {
        if (isOpenBefore)
        {
            _match.Hold(Key.G, 0.1);
        }

        Character.GetAll().FindAll(player => player != _match.User).ForEach(player => _match.Bench(player, 6, 2));
        _match.Place(_match.Opponent, 0, 9);
        _match.GiveBall(_match.Opponent);
        _match.Throw(_match.Opponent, goalIn: true);
        _match.PlayUntil(GameBehaviour.ID.GoalIn, 4);
        if (!isOpenBefore)
        {
            _match.Hold(Key.G, 0.1);
        }

        UIObserverPopupScoreElement scorer = Assert.Single(
            Hud.Object.GetAllInChildren<UIObserverPopupScoreElement>(), row
                => row.scoreGroups[0].scoreText.Text != "0");
        Assert.Equal(
            (_match.Opponent.nickName, "2"), (scorer.nickNameText!.Text, scorer.scoreGroups[0].scoreText.Text));
    }

    /// <summary>Skills have to be read, scores are a glance.</summary>
    [Theory]
    [InlineData(Key.H, true)]
    [InlineData(Key.G, false)]
    public void The_match_waits_for_a_reader(Key key, bool waits)
    {
        _match.Hold(key, 0.1);
        float clock = _match.MatchClock;
        _match.Play(2);
        Assert.Equal(waits, clock == _match.MatchClock);
    }

    [Fact]
    public void Every_skill_has_its_picture_and_tells_its_name()
    {
        _match.Hold(Key.H, 0.1);
        List<UIObserverPopupSkillSlot> slots = Hud.Object.GetAllInChildren<UIObserverPopupSkillSlot>();

        Assert.NotEmpty(slots);
        Assert.All(slots, slot =>
        {
            slot.Get<Touchable>()!.Click();
            Assert.True(slot.toolTip!.Object.ActiveInScene);
            Assert.DoesNotMatch(@"^$|\d{3}", slot.toolTip.toolTipTitleLabel.Text);
            Assert.InRange(slot.Object.Parent!.Children.Length, 1, UIObserverPopupSkillElement.MAX_SLOT);
        });
    }

    [Fact]
    public void A_spectator_follows_whom_he_clicks_and_the_star_stays()
    {
        UIObserver observer = Observe();
        List<UIObserverCharacterElement> entries = observer.Object.GetAllInChildren<UIObserverCharacterElement>();
        _match.Manager.analyzer.GetCharacterResult(_match.Opponent)!.score = 12;

        entries.Find(entry => entry.character == _match.Opponent)!.Get<Touchable>()!.Click();

        Assert.Equal(4, entries.Count);
        Assert.Equal(_match.Opponent.charID, CharacterManager.Current.m_uObserverTargetID);
        Assert.Same(_match.Opponent, entries.Single(entry => entry.activationObject!.Active).character);
        Assert.Same(_match.User, entries.Single(entry => entry.targetImage!.Object.Active).character);
        Assert.Equal("12", observer.Object.GetInChildren<UIObserverResult>()!.value.Text);

        _match.Hold(Key.O, 0.1);
        Assert.Equal((true, false), (observer.inMatchOptions!.Object.Active, Hud.option!.Object.Active));
        _match.Play(1);
        Assert.True(_match.Engine.Focus.IsShown);
    }

    [Fact]
    public void A_spectator_without_a_mouse_follows_one_after_the_other()
    {
        UIObserver observer = Observe();
        HashSet<uint> followed = [];
        for (int press = 0; press < 4; press++)
        {
            _match.Hold(Key.Q, 0.1);
            followed.Add(CharacterManager.Current.m_uObserverTargetID);
            Assert.Single(
                observer.Object.GetAllInChildren<UIObserverCharacterElement>(), entry => entry.activationObject!.Active);
        }

        Assert.Equal(4, followed.Count);
    }

    [Fact]
    public void The_figures_fold_away_first_and_come_back_last()
    {
        UIObserverChatCharacterDataButton fold = Observe().Object.GetInChildren<UIObserverChatCharacterDataButton>()!;
        List<string> seen = [];
        for (int tap = 0; tap < 5; tap++)
        {
            fold.Get<Button>()!.Click();
            _match.Play(0.3);
            float figures = fold.cInfoBodyAnimator.Get<Place>()!.Opacity;
            float whole = fold.chatCharacterDataAnimator.Get<Place>()!.Opacity;
            seen.Add($"{figures}{whole}{(fold.buttonOpen!.Active ? '>' : '<')}");
        }

        Assert.Equal(["01<", "00>", "01>", "11<", "01<"], seen);
    }

    [Fact]
    public void Lists_that_the_spectator_has_closed_stay_closed()
    {
        UIObserverViewButton view = Observe().Object.GetInChildren<UIObserverViewButton>()!;

        view.Get<Button>()!.Click();
        view.SetActiveObjects(true);
        Assert.DoesNotContain(view.gameObjectToDisable, list => list.Active);

        view.Get<Button>()!.Click();
        Assert.DoesNotContain(view.gameObjectToDisable, list => !list.Active);
    }

    private UIObserver Observe()
    {
        MatchServer.TakeOver(GameMode.MULTI_2ON2);
        _match.Manager.m_bMyObserverMode = true;
        CharacterManager.Current.m_uMainObserverID = _match.User.charID;
        CharacterManager.Current.SetObserverTarget(_match.User.charID);
        Assert.True(Hud.InitializeObserver());
        Hud.SetLoadingUI(false);
        return Hud.observer!;
    }
}
