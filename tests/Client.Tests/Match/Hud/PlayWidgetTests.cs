/*
 * Checks the widgets of the running play against a real headless match with the opponent benched.
 * Tests reach the widgets through Hud or the manager's common panels and drive them in three ways:
 * by calling them directly, by handing ball or game states to the analyzer and manager, or by
 * sending packets. Most then play some time, because banners, cooldowns and panels change with the
 * match clock, and read what is visible. Many numbers are therefore times just before and just
 * after a change.
 */
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using QuestState = Zanra.UIStoryQuestSlot.QuestState;

/// <summary>The widgets around the play: cooldowns, banners, advice, statistics, tasks and mentors.</summary>
public sealed class PlayWidgetTests : IDisposable
{
    /// <summary>
    /// The first character owns Crossover at level 3, which is where the " Lv3" in the banner test
    /// comes from.
    /// </summary>
    private readonly HeadlessMatch _match = new(
        lobby: lobby => lobby.characters[0].skillinfos = [new() { id = (uint)ID.Crossover, level = 3 }]);

    public PlayWidgetTests()
    {
        _match.Begin(User);
        _match.Bench(_match.Opponent, 6, 3);
    }

    private Character User => _match.User;

    private PlayUIController Hud => _match.Manager.ui.plays;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_cooldown_shows_each_of_its_icons_and_alerts_every_time()
    {
        Dictionary<int, List<UICooldownTimeElement>> all
            = Hud.cooldownTime!.characterElementaryDictionary[User.charID].m_elementDictionary;
        // One cooldown can have several icons, and each must belong to a skill that the user has.
        Assert.All(all.Values.SelectMany(icons => icons), icon => Assert.Contains(icon.characterBehaviourID, User.fsmSkillList));
        List<UICooldownTimeElement> icons = all[1];
        // Both steals are tried on cooldown 1, and the second round also shows that the alert
        // works again after the icons have gone once.
        foreach (ID steal in (ID[])[ID.Steal, ID.MoveSteal])
        {
            User.skill.cooldownTime!.Activate(1);
            _match.Play(0.75);
            // Half the shadow is left after 0.75, so the cooldown lasts about 1.5. The waits below
            // add up to 1.65, by which time the icons must be hidden.
            Assert.Equal(0.5f, icons[0].shadowImage!.Rest, 0.03f);

            // The answer is ignored; the call is made because asking for a skill that is still
            // cooling down sets off the alert.
            User.skill.cooldownTime.IsWaitingCooldown(steal, out _, true);
            _match.Play(0.1);
            Assert.Contains(icons, icon => icon.animator!.CurrentState().Name == "alert");

            _match.Play(0.8);
            Assert.All(icons, icon => Assert.False(icon.Object.Active));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_skills_name_waits_for_its_moment_unless_the_action_is_cancelled(bool isCancelled)
    {
        UISkillName banner = Hud.skillName!;
        banner.OnCharacterStateChanged(new() { behaviour = ID.Crossover, charanim = "crossover_left" }, User);
        _match.Play(0.15);
        // After 0.15 the banner is still transparent; at 0.55 in all it is fully visible unless it
        // was stopped.
        Assert.Equal(0, banner.Get<Place>()!.Opacity);

        // A stop counts only when it carries the id of the character whose skill is waiting, so
        // the opponent's id leaves the banner alone.
        banner.Stop(isCancelled ? User.charID : _match.Opponent.charID, ID.Crossover);
        _match.Play(0.4);
        Assert.Equal(isCancelled ? 0 : 1, banner.Get<Place>()!.Opacity);
    }

    [Theory]
    [InlineData(GameBehaviour.ID.GoalIn)]
    [InlineData(GameBehaviour.ID.AttackReady)]
    public void A_skill_that_is_played_between_two_attacks_is_not_named(GameBehaviour.ID moment)
    {
        _match.Manager.state.behaviour = moment;
        Hud.skillName!.OnCharacterStateChanged(new() { behaviour = ID.Crossover, charanim = "crossover_left" }, User);
        Assert.Equal("", Hud.skillName.skillName!.Text);
    }

    /// <summary>
    /// With style 0 the skill itself is named, with its level only if the user owns it. Style 10010
    /// replaces the name of Crossover but not that of the special move, and style 1 or a plain pass
    /// leaves the banner empty.
    /// </summary>
    [Theory]
    [InlineData(ID.Crossover, 0u, "skill_301", " Lv3")]
    [InlineData(ID.CrossoverBack, 0u, "skill_307")]
    [InlineData(ID.Crossover, 10010u, "style_shot_quick")]
    [InlineData(ID.VimorRoseShot, 10010u, "skill_236")]
    [InlineData(ID.Crossover, 1u, null)]
    [InlineData(ID.Pass, 0u, null)]
    public void The_banner_names_skill_style_or_special_move(ID id, uint style, string? key, string level = "")
    {
        Hud.skillName!.Show(id, new CharacterState { vimorStyle = style }, User);
        Assert.Equal(key is null ? "" : Localization.Localize(key) + level, Hud.skillName.skillName!.Text);
    }

    [Fact]
    public void The_leader_is_announced_and_leaves_also_after_a_stop()
    {
        UILeadingPlayer banner = Hud.leadingPlayer!;
        GameAnalyzer.LeadPlayerData lead = new(GameAnalyzer.PointType.Rebound) { character = User, points = 5 };
        // Showing, stopping and showing again checks that the earlier stop doesn't spoil the
        // second showing: it is still there after 3 and gone after 4.
        banner.Show(lead);
        banner.Stop();
        banner.Show(lead);
        _match.Play(3);
        Assert.True(banner.Object.Active);
        // The localized text holds a backslash and an n as two characters. It is split there over
        // two labels, so joining them with a line break must give the whole text back.
        Assert.Equal(
            Localization.Localize("broadcasting_Rebound").Replace(@"\n", "\n").Replace("{0}", "5"),
            $"{banner.descriptionDetails.Text}\n{banner.descriptionPoints.Text}");
        Assert.NotNull(banner.portrait.Shown);

        _match.Play(1);
        Assert.False(banner.Object.Active);
    }

    /// <summary>The first leader is named at 8 points, the next at 14.</summary>
    [Fact]
    public void Online_the_leader_is_named_as_his_figure_comes_but_not_to_who_has_missed_it()
    {
        MatchServer server = MatchServer.TakeOver(GameMode.MULTI_1ON1);
        UILeadingPlayer banner = Hud.leadingPlayer!;
        _match.Manager.OnUserReady2Play();
        // The 8 arrives before the rejoin is done, so its call is missed. The 13 must not bring
        // that call back late, and 15 passes the next mark of 14.
        Hear(8);
        Assert.False(banner.Object.Active);
        _match.Manager.OnUserRejoinDone();
        Hear(13);
        Assert.False(banner.Object.Active);
        Hear(15);
        // Only the first two characters are compared, as the label continues with words.
        Assert.Equal((true, "15"), (banner.Object.Active, banner.descriptionPoints.Text[..2]));

        void Hear(uint score)
        {
            // The score goes through the server's channel, and the short play gives the client
            // time to handle the packet.
            server.Say(Message.Channel.ALL_GAME_CLIENTS, new ScoreboardPacket { charID = User.charID, score = score });
            _match.Play(0.05);
        }
    }

    [Fact]
    public void Advice_is_for_the_user_alone_and_stays_three_seconds_after_the_last()
    {
        UIPlayHelper coach = Hud.playHelper!;
        // Advice addressed to another character must not open the bubble.
        coach.Show(_match.Opponent.charID, UIPlayHelper.Category.Shoot, 301);
        Assert.False(coach.bubble.Object.Active);

        coach.Show(User.charID, UIPlayHelper.Category.Shoot, 301);
        Assert.Equal((true, "sad"), (coach.faceImage.Object.Active, coach.faceImage.Drawing!.Name));
        _match.Play(1);
        coach.Show(User.charID, UIPlayHelper.Category.Vimor, (int)ID.VimorRoseShot);
        // At this point 3.8 have passed since the first advice but only 2.8 since the second, so
        // the bubble stays only if the second restarted the time. Another 0.3 makes 3.1 and closes
        // it.
        _match.Play(2.8);
        // The bubble is open without a face here, so the sad face of the first advice must not
        // linger.
        Assert.Equal((true, false), (coach.bubble.Object.Active, coach.faceImage.Object.Active));
        _match.Play(0.3);
        Assert.False(coach.bubble.Object.Active);
    }

    [Theory]
    [InlineData(ID.MoveSteal, BallBehaviour.ID.PHYSICS)]
    [InlineData(ID.BlockAndPass, BallBehaviour.ID.PASS)]
    [InlineData(ID.Divingcatch, BallBehaviour.ID.OWNED)]
    public void A_skill_is_named_by_what_becomes_of_the_ball(ID skill, BallBehaviour.ID outcome)
    {
        // No character state is sent: the name comes from the behaviour carried by the ball state,
        // once the ball's outcome fits the skill.
        Hud.skillName!.OnBallStateChanged(
            new BallState { behaviour = outcome, charBehaviour = skill, charID = User.charID });

        Assert.Equal(Localization.Localize($"skill_{(int)skill}"), Hud.skillName.skillName!.Text);
    }

    [Fact]
    public void Who_is_blocked_gets_advice_and_not_the_blocker()
    {
        // The new ball state names only the blocker, so the previous state, a shot by the user, is
        // what tells who was blocked.
        Ball.Current.prevState = new BallState { behaviour = BallBehaviour.ID.SHOOT, charID = User.charID };
        _match.Manager.analyzer.OnBallStateChanged(new BallState
        {
            behaviour = BallBehaviour.ID.PHYSICS,
            charBehaviour = ID.ShotBlock,
            charID = _match.Opponent.charID,
        });

        Assert.True(Hud.playHelper!.bubble.Object.Active);
        Assert.Equal(Localization.Localize("advice_0_302"), Hud.playHelper.dialogue.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_rebound_out_of_reach_is_praised(bool isFar)
    {
        User.state.behaviour = ID.Rebound;
        // The behaviour must be changed first, since the cast below needs the current behaviour to
        // be a Rebound before its distance flag can be set.
        User.ChangeCharacterBehavior(ID.Rebound);
        ((Rebound)User.currentBehaviour!).isLongDistance = isFar;
        _match.Manager.analyzer.OnBallStateChanged(new BallState
        {
            behaviour = BallBehaviour.ID.OWNED,
            charBehaviour = ID.Rebound,
            charID = User.charID,
        });

        Assert.Equal(isFar, Hud.playHelper!.bubble.Object.Active);
    }

    [Fact]
    public void Cards_take_the_free_pop_ups()
    {
        UICardEffect cards = Hud.cardEffect!;
        _match.Play(cards.clipLength);
        // The list shows what each of the three pop-ups reads, 0 for none. The notice of 3 and 5
        // finds one free pop-up, so 5 is dropped, and 7 finds none. The last notice fills all
        // three with its first three cards and leaves out 9.
        Assert.Equal([1, 2, 0], Notice(1, 2));
        Assert.Equal([1, 2, 3], Notice(3, 5));
        Assert.Equal([1, 2, 3], Notice(7));
        Assert.Equal([5, 7, 8], Notice(5, 7, 8, 9));

        int[] Notice(params uint[] ids)
        {
            CardEffect_Enable notice = new();
            notice.card_effects.AddRange(ids.Select(id => new CardEffect { id = id }));
            // The handler is called directly, so the pop-ups are read without playing any time.
            PacketHandler.cardEffect_EnableAction!(notice);
            // The id is found by trying the texts of cards 1 to 9; FirstOrDefault gives 0 when
            // none matches.
            return [.. cards.elementList.Select(popUp => Enumerable.Range(1, 9).FirstOrDefault(
                id => Localization.Localize($"Card effect {id} enabled.") == popUp.text!.Text))];
        }
    }

    [Fact]
    public void Synergies_show_in_Korea_only_and_each_once()
    {
        // This runs before the country is changed, so it shows the refusal outside Korea.
        Assert.False(Hud.uiSynergy!.Initialize([1, 2]));
        Define.m_CountryCode = Define.CountryCodeEnum.KOR;
        Assert.True(Hud.uiSynergy.Initialize([2, 1, 2]));
        // The doubled 2 gives one icon, and the icons follow the order of first appearance.
        Assert.Equal(
            ["synergyicon_2", "synergyicon_1"],
            Hud.uiSynergy.Object.GetAllInChildren<DrawingView>().Select(icon => icon.Drawing!.Name));
    }

    [Fact]
    public void The_statistics_open_after_a_basket_and_stay_while_the_key_is_held()
    {
        UIPresentCondition panel = _match.Manager.ui.commons.presentCondition!.ui!;
        // The panel and its button are opposites: one is shown while the other is hidden.
        Assert.Equal((false, true), (panel.Object.Active, panel.combinedButton.Active));
        _match.Place(User, 0, 8);
        _match.Throw(User, true);
        _match.PlayUntil(() => panel.Object.Active, 10);
        Assert.Equal("2", panel.conditions[0].value.Text);

        // The steal is added by hand after the panel has opened, so UpdateCondition has to be
        // called to show it.
        _match.Manager.analyzer.GetCharacterResult(User)!.steal++;
        panel.UpdateCondition();
        Assert.Equal(["INGAME_STAT_POINTS", "INGAME_STAT_STEALS", "INGAME_STAT_TWOS"], Lit());

        // The key goes down before play resumes, so the panel stays open instead of closing with
        // the new attack. By then the basket's figures have lost their highlight and only the
        // later steal keeps it.
        _match.Engine.Input.Press(Key.P);
        _match.PlayUntil(GameBehaviour.ID.Playing, 10);
        Assert.True(panel.Object.Active);
        Assert.Equal(["INGAME_STAT_STEALS"], Lit());
        _match.Engine.Input.Release(Key.P);
        _match.Play(0.1);
        Assert.Equal((false, true), (panel.Object.Active, panel.combinedButton.Active));

        // Labels and values are paired by index, so both lists must keep the same order.
        IEnumerable<string> Lit()
            => panel.labels.Where((_, i) => panel.conditions[i].value.Tint == panel.highlightColor);
    }

    [Fact]
    public void Tasks_are_done_at_once_or_decided_by_the_result()
    {
        CommonData.story_stage = new Story.Story_Stage
        {
            star_condition = [new() { type = 1 }, new() { type = 2, value = 3 }, new() { type = 15, value = 5 }],
        };
        UIStoryQuest board = Hud.storyQuest!;
        board.Object.Active = true;
        _match.Hold(Key.N, 0.4);
        Assert.Equal("open", board.boardAnimator!.CurrentState().Name);

        // Five rebounds exceed the goal of 3, and the slot still reads 3/3: the count is capped at
        // the goal.
        _match.Manager.analyzer.GetCharacterResult(User)!.rebound = 5;
        board.UpdateDisplayAll();
        Assert.Equal("3/3", board.questSlots[1].questScore.Text);
        Assert.Equal([QuestState.Progress, QuestState.Completed, QuestState.Progress], States());

        // Taking the rebounds back shows that a completed task stays completed. The match result
        // then decides the two open ones, here one failed and one completed.
        _match.Manager.analyzer.GetCharacterResult(User)!.rebound = 0;
        _match.Manager.state.behaviour = GameBehaviour.ID.MatchResult;
        board.UpdateDisplayAll();
        Assert.Equal([QuestState.Failed, QuestState.Completed, QuestState.Completed], States());

        IEnumerable<QuestState> States() => board.questSlots.Select(slot => slot.questState);
    }

    [Fact]
    public void No_call_of_the_play_outlasts_the_match()
    {
        UINotifyings notices = _match.Manager.ui.commons.notifies!;
        notices.Show("BallClear_Attack", true);
        notices.Show("Offense", false);
        // A clone is changed so that the manager's own state keeps its old behaviour until
        // HandleGameState receives the new one.
        GameState result = _match.Manager.state.Clone();
        result.behaviour = GameBehaviour.ID.MatchResult;

        _match.Manager.HandleGameState(result);
        _match.Play(0.8);

        // Assert.Single fails if any of the earlier calls is left beside the final one.
        Assert.Equal("MatchEnd", Assert.Single(notices.Object.GetAllInChildren<Stencil>()).Object.Name);
    }

    [Fact]
    public void Mentors_keep_their_places_light_up_and_explain_themselves()
    {
        UIMentorActivation list = Hud.mentorActivation!;
        // Of the four mentors only 1 and 3 get an element; 99 and 4 get none.
        Assert.True(list.Initialize([.. ((int[])[1, 99, 3, 4]).Select(Mentor)], true));
        Assert.Equal([1, 3], list.dictionary!.Keys);

        list.SetActive(3, true);
        // Mentor 4 has no element, so this call must neither throw nor light another picture.
        list.SetActive(4, true);
        Assert.Equal([false, true], list.dictionary.Values.Select(element => element.activateImage!.Active));

        _match.Engine.Input.Press(Key.M);
        _match.Play(0.1);
        Assert.True(list.uiTooltip!.Object.ActiveInScene);
        // The tooltip is shown only while the key is held and must contain the text of mentor 3.
        Assert.Contains(list.dictionary[3].content, list.uiTooltip.toolTipLabel.Text);
        _match.Engine.Input.Release(Key.M);
        _match.Play(0.1);
        Assert.False(list.uiTooltip.Object.Active);

        MentorBase Mentor(int id) => User.Object.Add<MentorBase>(mentor => mentor.SetData(id, User));
    }

    [Fact]
    public void A_mentor_is_lit_for_as_long_as_he_helps()
    {
        // The bell ringer helps for some seconds after the scores are level, as they are now.
        const int bellRinger = 13;
        User.helper.CreateMentors([bellRinger]);
        // The pictures have to exist before the mentors are refreshed, or there would be none to
        // light.
        Hud.mentorActivation!.Initialize(User.helper.mentorList, true);
        User.helper.RefreshMentorBehavs(forceReset: true);
        UIMentorElement picture = Hud.mentorActivation.dictionary![bellRinger];
        Assert.True(picture.activateImage!.Active);
        _match.PlayUntil(() => !User.helper.mentorList[0].IsActive(), 20);
        Assert.False(picture.activateImage.Active);
        // The condition still holds while the picture is dark, so the light follows the mentor's
        // active time and not his condition.
        Assert.True(User.helper.mentorList[0].bLastConditionEnabled);
    }

    [Fact]
    public void The_model_presenter_shows_one_model_on_the_layer_of_the_interface()
    {
        SceneObject holder = new("Presenter");
        List<SceneObject> models = [new("First", holder), new("Second", holder) { Active = false }];
        // The list is set while the component is being added, so it is there when OnSelect runs.
        // Selecting index 1 swaps the visible model, and the hidden one is moved to the UI layer
        // too.
        holder.Add<UICharacter3D>(made => made.modelList = models).OnSelect(1);
        Assert.Equal([(false, "UI"), (true, "UI")], models.Select(model => (model.Active, model.Layer.Name)));
    }
}
