/*
 * Plays short stories in a headless match and checks after which happenings a card's modifier is
 * in force. Each test calls Begin first, which loads a card table of one row, deals that card to
 * the first roster entry and brings the match to a known position with the ball at the user. The
 * theory then reads its story word by word: a sign checks the card, and any other word is looked
 * up in the table of happenings, run against the match and given a moment to take effect. The
 * facts below it drive the same helpers directly, for cases that a story cannot express.
 */
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using State = Zanra.GameBehaviour.ID;

/// <summary>
/// One card of each condition in the user's hand, two against two: what switches it on, and what off.
/// </summary>
public sealed class CardTests : IDisposable
{
    /// <summary>A group whose only modifier no player has otherwise.</summary>
    private const int Group = 20011;

    /// <summary>
    /// The words a story may use. The table is static while the match belongs to one test, so each
    /// entry takes the test as its argument. Larger z is nearer the rim: "two" shoots from 7 and
    /// "three" from 4, just as "inside" stands at 8 and "outside" at 3. "shoot" and "fake" press
    /// the same button and differ in how long it is held.
    /// </summary>
    private static readonly Dictionary<string, Action<CardTests>> s_happenings = new()
    {
        ["two"] = test => test.Shoot(test.User, 7),
        ["three"] = test => test.Shoot(test.User, 4),
        ["get"] = test => test.Give(test.User),
        ["lose"] = test => test.Give(test.Rival),
        ["robbed"] = test => test.Steal(test.Rival),
        ["rob"] = test => test.Steal(test.User),
        ["drop"] = test => test._match.Host.ResetBallPosition(new System.Numerics.Vector3(3, 0.3f, 11)),
        ["wait"] = test => test._match.Play(1),
        ["inside"] = test => test._match.Place(test.User, 0, 8),
        ["outside"] = test => test._match.Place(test.User, 0, 3),
        ["left"] = test => test._match.Place(test.User, -2, 7),
        ["hold"] = test => test.User.skill.ProcessZanraTransition(ID.Keep, true),
        ["shoot"] = test => test._match.Hold(HeadlessMatch.Shoot, 0.3),
        ["fake"] = test => test._match.Hold(HeadlessMatch.Shoot, 0.1),
        ["pass"] = test => test.Pass(),
        ["rebound"] = test => test.Rebound(),
        ["close"] = test => test._match.Place(test.Rival, test.User.position.X + 1.5f, test.User.position.Z),
        ["theyShoot"] = test => test.Rival.skill.ProcessZanraTransition(ID.Shoot, true),
        ["theyFake"] = test => test._match.Ball.shootCancelledDelegate!(new BallState { charID = test.Rival.charID }),
        ["theyBlock"] = test => BuffTests.Perform(test.Rival, ID.ShotBlock),
        ["theyRebound"] = test => BuffTests.Perform(test.Rival, ID.Rebound),
        ["theySteal"] = test => BuffTests.Perform(test.Rival, ID.Steal),
        ["block"] = test => BuffTests.Perform(test.User, ID.ShotBlock, success: true),
        ["screen"] = test => CharacterPosition.OnCollision!(ID.OffenceScreen, test.Rival, test.User),
        ["late"] = test => test.Clocks(match: 1.5f, shot: 20),
        ["hurry"] = test => test.Clocks(match: 100, shot: 4),
        ["reset"] = test => test.Clocks(match: 100, shot: 20),
        ["lead"] = test => test.Score(2, 0),
        ["trail"] = test => test.Score(0, 2),
        ["overtime"] = test => test._match.Host.ChangeGameState(State.ExtraTimeAttack),
        ["hide"] = test => test.HideAndShow(),
    };

    /// <summary>
    /// Null until Begin has run; the happenings, the player shortcuts and Dispose all go through
    /// it.
    /// </summary>
    private HeadlessMatch _match = null!;

    private Character User => _match.User;

    private Character Mate => _match.Mate;

    private Character Rival => _match.Opponent;

    public void Dispose() => _match.Dispose();

    /// <param name="condition">The card's condition; its value is 1.</param>
    /// <param name="story">What happens, and between the words "+" where the card must be on and "-" where off.</param>
    /// <param name="who">Whose numbers the card changes.</param>
    [Theory]
    [InlineData(0, "+")]
    [InlineData(2, "+ three + two + two -")]
    [InlineData(4, "+ two + three -")]
    [InlineData(7, "inside late - shoot +")]
    [InlineData(7, "inside shoot -")]
    [InlineData(7, "trail inside late shoot -")]
    [InlineData(8, "trail outside late shoot +")]
    [InlineData(10, "+ lose - get +")]
    [InlineData(12, "lose - rob + robbed -")]
    [InlineData(13, "close fake - theyBlock +")]
    [InlineData(13, "close fake wait wait theyBlock -")]
    [InlineData(14, "+ lead -")]
    [InlineData(15, "- trail + lead -")]
    [InlineData(37, "- lead + trail -")]
    [InlineData(17, "+ theyRebound + theyBlock + theyBlock -")]
    [InlineData(19, "+ theyRebound -")]
    [InlineData(23, "+ theySteal -")]
    [InlineData(22, "outside - inside + outside - hide inside +")]
    [InlineData(26, "hold + drop -")]
    [InlineData(27, "- lose +")]
    [InlineData(28, "- drop wait + get -")]
    [InlineData(34, "- hurry + reset -")]
    [InlineData(35, "lose rob - robbed +")]
    [InlineData(36, "close theyFake - wait +")]
    [InlineData(36, "theyFake wait -")]
    [InlineData(38, "- rebound pass +", Who.Mate)]
    [InlineData(38, "rebound wait pass -", Who.Mate)]
    [InlineData(39, "pass get - pass +", Who.Mate)]
    [InlineData(40, "- pass +")]
    [InlineData(41, "left - shoot +")]
    [InlineData(42, "left shoot -")]
    [InlineData(43, "- overtime +")]
    [InlineData(44, "- screen +", Who.Rival)]
    [InlineData(45, "left lose - theyShoot + wait -")]
    [InlineData(47, "- block +")]
    [InlineData(30, "- two - pass -")]
    public void A_card_is_on_while_its_condition_says_so(int condition, string story, Who who = Who.User)
    {
        // Begin ends with the ball in the user's hands, so a story that opens with a sign checks
        // the card in that situation.
        Begin(condition);
        string[] words = story.Split(' ');
        for (int i = 0; i < words.Length; i++)
        {
            // A sign takes no match time, so the check sees the card exactly as the last happening
            // left it.
            if (words[i] is "+" or "-")
            {
                Character player = who == Who.User ? User : who == Who.Mate ? Mate : Rival;
                // The message repeats the words before the failing sign: in "+ two + three -" a
                // failure at the last sign reads: Wrong after "+ two + three".
                Assert.True(IsOn(player) == (words[i] == "+"), $"Wrong after \"{string.Join(' ', words[..i])}\".");
                continue;
            }

            s_happenings[words[i]](this);
            // Conditions may need a few frames to notice what happened. This adds to the time a
            // happening takes itself, so "wait" comes to 1.1 seconds and "wait wait" to 2.2, which
            // matters for conditions that run out.
            _match.Play(0.1);
        }
    }

    [Fact]
    public void Cards_rest_until_a_script_switches_their_edition_on()
    {
        // Even a card whose condition is always met must stay off here, so the edition switch
        // alone decides.
        Begin(CardCondition.Always, isEdition: false);
        Assert.False(IsOn(User));
    }

    [Fact]
    public void The_jump_for_the_jump_ball_is_no_rebound()
    {
        Begin(CardCondition.UntilRebounds);
        Assert.True(IsOn(User));
        // The animation is the one thing that sets this rebound apart from the "theyRebound" of
        // the stories, which does switch cards off.
        _match.Ball.state.animation = "jumpball";
        s_happenings["theyRebound"](this);
        Assert.True(IsOn(User));
    }

    [Fact]
    public void A_card_is_announced_once_for_as_long_as_it_is_on()
    {
        Begin(CardCondition.Trailing);
        Score(0, 2);
        float[] shown = Shown();
        // Without an announcement at this point, the comparison at the end would hold for a card
        // that is never announced.
        Assert.Contains(shown, static time => time > 0);
        _match.Play(1);
        // The score is the same, but the change of state makes the cards look again while this one
        // is still on.
        Score(0, 2);
        Assert.Equal(shown, Shown());

        // Copies the times into a new array, so the first reading cannot change along with the
        // list. Comparing times and not just their number also catches an old entry that is
        // announced anew.
        float[] Shown() => [.. _match.Manager.ui!.plays.cardEffect!.elementList.Select(static popUp => popUp.time)];
    }

    [Fact]
    public void A_count_stops_at_its_limit_and_begins_again_from_nothing()
    {
        Begin(CardCondition.BallLost);
        // From -1, adding 1 gives 1 and not 0, because a change of sign starts the count afresh.
        // The next 1 gives 2, the third is held at 2, and -1 then leads back to 1.
        int[] counts = [.. new[] { -1, 1, 1, 1, -1 }.Select(Add)];
        Assert.Equal([-1, 1, 2, 2, 1], counts);

        int Add(int stack)
        {
            User.cardEffectController!.SetCardEffect(CardCondition.BallLost, stack, null, true);
            return User.cardEffectController.Items(CardCondition.BallLost)[0].stack;
        }
    }

    [Fact]
    public void A_blocked_dunk_from_under_the_basket_is_taken_back_for_a_second_try()
    {
        Begin(CardCondition.UnderBasketDunk, group: 20113);
        List<ID> asked = [];
        // Notes each behaviour the user's skills ask for from here on, so that a second try shows
        // even if it is soon over.
        User.skill.processBehaviourDelegate += asked.Add;
        BuffTests.Perform(User, ID.CenterTenacity);
        BuffTests.Perform(User, ID.UnderBasketDunk);
        // A rate of 1 takes luck out of the second try, so its absence before the block and its
        // presence after it both mean something.
        User.helper.cardEffect!.GetMentorBehaviourList(MentorBehaviour.ID.CenterTenacityActiveRate)![0].SetValue(1);
        _match.Play(0.2);
        // Without a block nothing may be asked for. It also shows that performing the move above
        // left no entry, so one found later comes from the block.
        Assert.DoesNotContain(ID.CenterTenacity, asked);

        BuffTests.Perform(Rival, ID.ShotBlock, success: true);
        _match.PlayUntil(() => asked.Contains(ID.CenterTenacity), 1);
        Assert.Equal(0.7f, User.GetApplySpecificStat(MentorBehaviour.ID.CenterTenacityShotFixedPrb, 0), 0.001f);
    }

    /// <summary>
    /// Works for cards of the default group, whose modifier this is. As no player has it otherwise,
    /// finding it enabled means that the card is on.
    /// </summary>
    private static bool IsOn(Character player)
        => player.helper.cardEffect!.GetEnabledBehaviour(MentorBehaviour.ID.ThreepointShotAbs);

    private void Begin(int condition, bool isEdition = true, int group = Group)
    {
        _match = new HeadlessMatch(mode: QuickStart.GameMode._2v2, roster: roster =>
        {
            // The switch is static and outlives a match, so it is set for each one, before the
            // card is loaded and dealt.
            Define.T2_BUILD = isEdition;
            // Replaces the card table with a line of titles and a single row. The row's id of 1 is
            // what the card dealt below refers to.
            CardEffectsTable.Load($"titles\n1,card,true,1,{group},{condition},1,2,2\n");
            roster.charInfos[0].card_effect_list.Add(new CardEffect { id = 1, level = 1, is_main = true });
        });
        int corner = 0;
        // With the computer steering nobody, players do nothing but what a story makes them do.
        Character.GetAll().ForEach(each => each.HandOver(toUser: each == User, toAI: false));
        _match.SkipOpening();
        // Lines everybody up at z 13 with x at 7, 5.5, 4 and 2.5. The user and his mate are then
        // moved away, which leaves the rivals far from the ball.
        Character.GetAll().ForEach(each => _match.Place(each, 7 - (1.5f * corner++), 13));
        _match.Place(User, 0, 4);
        _match.Place(Mate, 4, 4);

        // The first of each kind of the ball's states counts for no card.
        Give(User);
        Give(User);
        _match.Play(0.6);
    }

    private void Give(Character player)
    {
        // Must be read before the ball is reset, which makes somebody else its owner.
        Character? holder = _match.Ball.owner;
        _match.Host.ball.state.animation = "";
        _match.Host.ball.Reset(player.charID, GameTime.local, BallBehaviour.ID.OWNED, ID.Keep);
        _match.Play(0.1);
        // The old holder lets go before the new one takes hold. If both are the same player, as in
        // the second call in Begin, this order leaves him holding the ball.
        holder?.skill.ProcessZanraTransition(ID.CharacterMove, true);
        player.skill.ProcessZanraTransition(ID.Keep, true);
    }

    private void Steal(Character thief)
    {
        // The ball is first knocked loose in the thief's name and only then given to him, which is
        // how "rob" differs from "get" for conditions that ask for a steal.
        _match.Ball.SendPhysicsBallRequest(thief.charID, GameTime.local, ID.Steal, new(3, 2, 10), default);
        _match.Play(0.1);
        Give(thief);
    }

    /// <summary>
    /// Differs from Give in naming a rebound as the way the ball was won, so a story can tell the
    /// two apart.
    /// </summary>
    private void Rebound() => _match.Host.ball.Reset(User.charID, GameTime.local, BallBehaviour.ID.OWNED, ID.Rebound);

    private void Shoot(Character shooter, float z)
    {
        _match.Place(shooter, 0, z);
        _match.Throw(shooter, goalIn: false);
        // The throw misses and the ball comes straight back, so the next word of the story again
        // finds the shooter with it.
        Give(shooter);
    }

    private void Pass()
    {
        _match.Hold(HeadlessMatch.Pass, 0.2);
        // Waits for the catch, for 2 seconds at most, because a pass counts for its conditions
        // once the mate has the ball.
        _match.PlayUntil(() => _match.Ball.owner == Mate, 2);
        _match.Play(0.6);
    }

    private void Clocks(float match, float shot)
    {
        (_match.Host.state.matchRemainTime, _match.Host.state.attackRemainTime) = (match, shot);
        // Writing the clocks into the host's state is not enough; the change of state announces
        // them.
        _match.Host.ChangeGameState();
    }

    /// <summary>Cards look at the score when the state of the match changes.</summary>
    private void Score(int own, int other)
    {
        _match.Manager.analyzer.SetTeamScore(own, other, GameAnalyzer.Turn.Current);
        _match.Manager.stateChangedDelegate!(_match.Manager.state);
    }

    private void HideAndShow()
    {
        SceneObject body = User.Object;
        // Both switches fall between two frames, so what is tested is that the card still works
        // after its player was disabled and enabled again.
        body.Active = false;
        body.Active = true;
    }
}
