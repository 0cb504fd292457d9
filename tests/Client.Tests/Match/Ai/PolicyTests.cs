using System.Numerics;
using Coach;
using Tables;
using Zanra;
using Zanra.RLActionHandler;

public sealed class PolicyTests
{
    [Theory]
    [InlineData(QuickStart.GameMode._1v1, false, true)]
    [InlineData(QuickStart.GameMode._2v2, false, false)]
    [InlineData(QuickStart.GameMode._3v3, false, true)]
    [InlineData(QuickStart.GameMode._3v3, true, false)]
    public void Every_mode_gets_its_brain(QuickStart.GameMode mode, bool isStory, bool isPolicy)
    {
        using HeadlessMatch match =
            new(mode: mode, lobby: _ => CommonData.storyGameMode = (ZanraLobby2Game.StoryGameMode)(isStory ? 3 : 0));
        match.Play(0.1);

        Assert.Equal(isPolicy, match.Opponent.IsSelfDeepLearningAI);
        Assert.Equal(!isPolicy, match.Opponent.aiBehaviourControl.Enabled);
        Assert.Equal(!isPolicy, match.Opponent.aiControl.btCharacter?.TreeName is not null);
    }

    /// <summary>The rival of a duel comes out of the computer's teams for two, and how well he plays goes by who he is.</summary>
    [Fact]
    public void A_duel_is_as_hard_as_the_user_wants_it()
    {
        using HeadlessMatch match = new();
        List<TrainFormationData> teams = [];
        TrainFormationManager.instance.LoadData(
            teams.AddRange, TrainFormationManager.EnumTrainDataType.Two_VS_Two);

        foreach (TrainFormationData team in teams)
        {
            foreach (int rival in new[] { team.player1, team.player2 })
            {
                match.Opponent.characterid = rival;

                // Of the policy's five difficulties 1 is easy, 2 and 3 are normal, and the others are hard.
                Assert.Equal(team.dif, (DeepLearningAIController.GetSinglePlayerAIHardness() / 2) + 1);
            }
        }
    }

    /// <summary>A rival is kept from scoring by bad luck, which a move that never misses does not know.</summary>
    [Theory]
    [InlineData(34, CharacterBehaviour.ID.VimorDreamShakelayup, 9.8f)]
    [InlineData(28, CharacterBehaviour.ID.ThreePointFreeThrow, 4.5f)]
    public void Who_is_to_let_the_user_lead_has_no_sure_goal(int rival, CharacterBehaviour.ID move, float z)
    {
        int[] players = [.. HeadlessMatch.Players];
        players[3] = rival;
        using HeadlessMatch match = new(players: players);
        HeadlessMatch.StopBrain(match.Opponent);
        match.Begin(match.Opponent);
        match.Place(match.Opponent, 0, z);
        match.Opponent.stat.minScoreUserBeyondAI = -1;
        Assert.True(match.Opponent.GetZanraBehaviour(move)!.CanBehaviour());

        match.Opponent.stat.minScoreUserBeyondAI = 1;
        Assert.False(match.Opponent.GetZanraBehaviour(move)!.CanBehaviour());
    }

    /// <summary>During the check both brains used to go to one place: the tree to the middle, the policy to a corner.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_duel_no_two_attacks_begin_at_one_place(bool isStory)
    {
        List<float> places = [];
        for (ulong seed = 1; seed <= 4; seed++)
        {
            using HeadlessMatch match =
                new(seed, lobby: _ => CommonData.storyGameMode = (ZanraLobby2Game.StoryGameMode)(isStory ? 1 : 0));
            match.Begin(match.User);
            match.Place(match.User, 0, 8);
            match.Throw(match.User, goalIn: true);
            match.PlayUntil(GameBehaviour.ID.AttackReady, 8);
            match.PlayUntil(GameBehaviour.ID.Playing, 4);
            Assert.True(match.Ball.IsOwner(match.Opponent.charID));
            Assert.False(Stage.Current.IsInsideThreePointLine(match.Opponent.position));
            places.Add(match.Opponent.position.X);
        }

        places.Sort();
        Assert.All(places.Zip(places[1..]), pair => Assert.True(pair.Second - pair.First > 0.05f));
        Assert.True(places[^1] - places[0] > 3);
    }

    /// <summary>Self-play can only teach what the networks are asked. In a duel's defence they never were.</summary>
    [Fact]
    public void At_full_strength_the_networks_play_a_duel()
    {
        HashSet<string> asked = [];
        Brain strong = new("policy5")
        {
            Advisor = _ => (key, features, count) =>
            {
                asked.Add(key.Split('_')[1]);
                return DQNNet.Instance.Query(key, features, count);
            },
        };
        using Bout duel = new(seed: 1, players: [28, 30], strong, new Brain("hard"), seconds: 30);
        duel.Play();

        Assert.All([RLNames.Attack, RLNames.Defense, RLNames.Freeball], state => Assert.Contains(state, asked));
    }

    /// <summary>The stick has sixteen directions, and he changed between two of them at every step.</summary>
    [Fact]
    public void Who_strolls_to_his_place_holds_his_course()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Place(match.User, 0, 8);
        match.Place(match.Opponent, 5, 3);
        match.Throw(match.User, goalIn: true);
        match.PlayUntil(GameBehaviour.ID.GoalIn, 4);

        int turns = 0;
        Vector3 heading = match.Opponent.input.move;
        match.PlayUntil(
            () =>
            {
                turns += match.Opponent.input.move == heading ? 0 : 1;
                heading = match.Opponent.input.move;
                return match.State == GameBehaviour.ID.AttackReady;
            },
            8);

        Assert.InRange(turns, 1, 8);
    }

    [Theory]
    [InlineData(QuickStart.GameMode._1v1)]
    [InlineData(QuickStart.GameMode._3v3)]
    public void Every_question_of_a_real_player_fits_its_network(QuickStart.GameMode mode)
    {
        using HeadlessMatch match = new(mode: mode);
        match.Begin(match.Opponent);
        int size = Character.GetAllByTeam(0).Count;

        foreach (Character player in Character.GetAll())
        {
            RLInnerActionCharacter brain = new(player, size, new RLConfigItem());
            foreach (PolicyShape shape in PolicyShape.All.Where(
                shape => shape.PlayerCount == size && shape.State != RLNames.TeamAttack))
            {
                IRLActionHandler handler = brain.HandlersMap[shape.State];
                string key = $"{RLInnerActionCharacter.PositionDict[player.gamePosition]}_{shape.Name}";

                Assert.Equal(shape.Actions(RLAIConfig.instance, RLActionLoader.Instance),
                    handler.ActionMeta.Select(action => action.name));
                float[] values = [.. DQNNet.Instance.Query(
                    key, brain.Extractors[shape.State].GetFeature(handler), handler.ActionCount)];
                Assert.Contains(values, value => value != 0);
            }
        }
    }

    /// <summary>
    /// One calls for the ball, and the computer's players heed only a person's call. Whoever has the ball plays no other move
    /// than what begins with it.
    /// </summary>
    [Fact]
    public void The_computers_players_know_every_special_move()
    {
        using HeadlessMatch match = new();
        CharacterBehaviour[] withBall =
            [.. new[] { CharacterBehaviour.ID.Keep, CharacterBehaviour.ID.Dribble }.Select(id => match.User.GetZanraBehaviour(id)!)];
        HashSet<int> pressed = [.. RLActionLoader.Instance.MetaList.Select(action => action.id)];

        Assert.All(
            Enum.GetValues<CharacterBehaviour.ID>().Where(
                id => VimorTable.Find_charBehavID((int)id) is not null && id != CharacterBehaviour.ID.BackstepJumpShot),
            move =>
            {
                bool beginsWithBall = Array.Exists(withBall, action => action.TakesPressFor(move));
                Assert.Contains((int)move, pressed);
                Assert.Contains(
                    RLAIConfig.instance.RuleSkillListDict,
                    row => row.Value.Contains((int)move) && (beginsWithBall || row.Key != RLNames.Attack));
            });
    }

    [Theory]
    [InlineData(-7.5f, 2f)]
    [InlineData(-7.8f, 14f)]
    public void A_ball_in_a_corner_is_fetched_although_the_user_is_nearest(float x, float z)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.Begin(match.Opponent);
        match.Place(match.User, x + 2, z);
        match.Host.ResetBallPosition(new Vector3(x, 0.12f, z));
        match.PlayUntil(() => match.Ball.owner == null, 1);

        match.PlayUntil(() => match.Ball.owner != null, 6);
    }

    /// <summary>It is still a shot for the rules, and once all six stood and looked at it until the clock ran out.</summary>
    [Fact]
    public void A_miss_that_nobody_could_reach_is_fetched_from_the_floor()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.Begin(match.User);
        match.Place(match.User, 0, 6);
        match.Throw(match.User, goalIn: false);
        List<Character> all = Character.GetAll();
        Vector3 before = default;
        match.PlayUntil(
            () =>
            {
                for (int i = 0; i < all.Count; i++)
                {
                    match.Place(all[i], (i * 1.5f) - 4, 15);
                }

                bool lies = match.Ball.isCollidedWithTheGround && match.Ball.position == before;
                before = match.Ball.position;
                return lies;
            },
            20);
        Assert.Equal(BallBehaviour.ID.SHOOT, match.Ball.state.behaviour);

        match.PlayUntil(() => match.Ball.owner != null, 8);
    }

    /// <summary>Who calls while he comes down from a jump calls as soon as he stands.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_team_mate_passes_to_a_marked_user_who_calls_from_where_he_can_be_reached(bool isInTheAir)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.SkipOpening();
        List<Character> opponents = Character.GetAllByTeam(match.User.opponentTeam);
        for (int i = 0; i < opponents.Count; i++)
        {
            match.Bench(opponents[i], 6.5f, 8.5f + i);
        }

        match.Place(match.User, 5.5f, 7);
        match.Place(match.Mate, -1, 5);
        match.GiveBall(match.Mate);
        if (isInTheAir)
        {
            match.User.skill.ProcessZanraTransition(CharacterBehaviour.ID.Rebound, isConfirmed: true);
            match.Play(0.2);
            Assert.Equal(CharacterBehaviour.ID.Rebound, match.User.state.behaviour);
        }

        match.Hold(HeadlessMatch.Pass, 0.1);

        match.PlayUntil(() => match.User.Known.CallsForBall, 1.5);
        match.PlayUntil(() => match.Ball.state is { behaviour: BallBehaviour.ID.PASS } pass
            && pass.passReceiver == match.User.charID, 3);
    }

    /// <summary>
    /// The call is over by the time that he decides, and of the stick's sixteen directions the nearest one means another.
    /// </summary>
    [Fact]
    public void Who_has_called_gets_the_ball_and_not_the_team_mate_beside_its_way()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.SkipOpening();
        foreach ((int place, Character opponent) in Character.GetAllByTeam(match.User.opponentTeam).Index())
        {
            match.Bench(opponent, 6.5f, 9.5f + place);
        }

        match.Place(match.User, 5.5f, 7);
        match.Bench(Character.GetAllByTeam(match.User.team).Single(each => each.isAI && each != match.Mate), 1.8f, 6.2f);
        match.Bench(match.Mate, -1, 5);
        match.GiveBall(match.Mate);
        match.Hold(HeadlessMatch.Pass, 0.1);
        match.PlayUntil(() => match.User.Known.CallsForBall, 1.5);
        match.PlayUntil(() => !match.User.Known.CallsForBall, 2.5);

        match.Mate.HandOver(toUser: false, toAI: true);
        match.Mate.Get<DeepLearningAIController>()!.Enabled = true;
        match.PlayUntil(() => match.Ball.state.behaviour == BallBehaviour.ID.PASS, 1);

        Assert.Equal(match.User.charID, match.Ball.state.passReceiver);
    }

    /// <summary>Two guards gave the ball to each other for the whole shot clock.</summary>
    [Fact]
    public void Nobody_gives_the_ball_straight_back_to_who_has_no_room()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.SkipOpening();
        Character[] mates = [.. Character.GetAllByTeam(match.User.team).Where(each => each != match.User)];
        Character guard = match.Opponent;
        match.Place(match.User, 0, 9);
        match.Place(mates[0], -5, 6.5f);
        match.Place(mates[1], 5, 6.5f);
        foreach ((int place, Character rival) in Character.GetAllByTeam(match.User.opponentTeam).Index())
        {
            match.Place(rival, 6 - (place * 2), 12);
        }

        match.Place(guard, -5, 9.3f);
        match.Ball.SetLastPass(mates[0]);
        Assert.False(AIControlUtil.MayPassTo(mates[0]));
        Assert.Same(mates[1], AIControlUtil.MateOutside(match.User));

        match.Place(guard, -5, 9.8f);
        Assert.True(AIControlUtil.MayPassTo(mates[0]));

        // Who passed in an attack before has nothing to do with this one.
        match.Place(guard, -5, 9.3f);
        match.Manager.state.turn++;
        Assert.True(AIControlUtil.MayPassTo(mates[0]));
    }

    /// <summary>It stuns his rivals or makes his next shot surer, but not for long.</summary>
    [Theory]
    [InlineData(CharacterBehaviour.ID.Pass, true)]
    [InlineData(CharacterBehaviour.ID.VimorPass, false)]
    [InlineData(CharacterBehaviour.ID.KillerPass, false)]
    public void Who_gets_a_special_pass_looks_for_no_other_opening(CharacterBehaviour.ID pass, bool looks)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.SkipOpening();
        match.Place(match.Mate, 3, 3);
        match.Host.ResetBallPosition(match.Mate.position);
        match.Ball.SendOwnBallRequest(match.Mate.charID, GameTime.local, pass);
        match.PlayUntil(() => match.Ball.IsOwner(match.Mate.charID), 1);
        Assert.Equal(looks, AIControlUtil.IsBuildingUp(match.Mate));
    }

    [Fact]
    public void Not_all_of_a_side_go_for_a_miss()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.SkipOpening();
        List<Character> opponents = Character.GetAllByTeam(match.User.opponentTeam);
        for (int i = 0; i < opponents.Count; i++)
        {
            match.Place(opponents[i], (i * 3) - 3, 10 - (i * 2.5f));
        }

        match.Place(match.User, 0, 5);
        match.GiveBall(match.User);
        match.Throw(match.User, goalIn: false);
        match.PlayUntil(() => AIControlUtil.IsReboundState(match.Ball), 4);

        float[] distances = [.. opponents.Select(AIControlUtil.GetRimCharacterDistance).Order()];
        Assert.InRange(distances[0], 0, 3);
        Assert.InRange(distances[2], 4, 8);
    }

    /// <summary>Until the ball touches the rim, a defender's button starts a block, which is much too late.</summary>
    [Fact]
    public void A_defender_waits_for_a_rebound_until_the_ball_has_touched_the_rim()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        HeadlessMatch.StopBrain(match.Opponent);
        bool wasTempted = false;
        for (int x = -4; x <= 4; x++)
        {
            match.Place(match.User, x, 8);
            match.Place(match.Opponent, 0, 10.5f);
            match.GiveBall(match.User);
            match.Throw(match.User, goalIn: false);
            BallState shot = match.Ball.state;
            float rim = BallAnimation.Find(shot.animation)!.FindEvent(BallAnimation.Event.RimCollision)!.time;
            match.PlayUntil(() =>
            {
                bool isEarly = GameTime.local <= shot.time + rim;
                wasTempted |= isEarly && match.Opponent.skill.GetZanraBehaviour<Rebound>()!.StrongCanReboundAI();
                Assert.False(isEarly && DeepLearningAIController.CanRebound(match.Opponent));
                return !isEarly;
            }, 3);
        }

        Assert.True(wasTempted);
    }

    /// <summary>The player chooses the runs 1, 2, 3, ... one after the other; 0 stands for nothing played.</summary>
    [Theory]
    [InlineData(0, 0, new[] { 1, 2, 3, 4 })]
    [InlineData(2, 0, new[] { 0, 0, 1, 2 })]
    [InlineData(0, 2, new[] { 1, 1, 1, 4 })]
    [InlineData(1, 1, new[] { 0, 1, 1, 3 })]
    public void A_weak_player_plays_his_choices_late_and_for_too_long(int delay, int ignore, int[] played)
    {
        using HeadlessMatch match = new();
        RLFreeballHandler handler = new(match.Opponent, 1);
        handler.config.ItemSubDict[RLNames.Freeball] = new RLConfigItemSub(delay, ignore, 0, 0, 1);

        foreach ((int choice, int run) in played.Index())
        {
            handler.UpdateAction(choice + 1);
            RLKeySet keys = handler.GetNextKeySet(0.1f);

            Assert.Equal(run == 0 ? default : RLPressMeta.DIRECTION[run - 1], new(keys.X, keys.Z));
            match.Play(0.5);
        }
    }

    [Fact]
    public void Without_the_ball_nobody_turns_back_as_soon_as_he_has_arrived()
    {
        const int Forward = 1;
        const int Back = 5;
        using HeadlessMatch match = new();
        RLFreeballHandler handler = new(match.Opponent, 1);

        Assert.Equal(1, Run(Forward));
        Assert.Equal(0, Run(Back));
        match.Play(0.5);
        Assert.Equal(-1, Run(Back));

        float Run(int choice)
        {
            handler.UpdateAction(choice);
            return handler.GetNextKeySet(0.1f).Z;
        }
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 8)]
    [InlineData(9, 3)]
    [InlineData(10, 8)]
    public void A_rank_picks_its_place_among_the_values(int rank, int index)
    {
        using HeadlessMatch match = new();

        Assert.Equal(index, new RLFreeballHandler(match.Opponent, 1).GetByRank([3, 9, 1, -5, 2, 0, 4, 5, 6], rank));
    }

    [Fact]
    public void A_sequence_holds_each_press_for_its_time_and_turns_with_the_player()
    {
        RLActionLoader file = new("""
            [{"name": "x", "id": 4,
              "press": [{"cmd": "B", "duration": 0}, {"direction": 10, "cmd": "A", "duration": 0.15}]}]
            """);
        RLAction action = file.MetaList[0].GenerateAction(basketYaw: 0, personYaw: 90);

        List<RLKeySet> frames = [];
        while (action.HasPress)
        {
            frames.Add(action.GetNextKeySet(0.1f));
        }

        Assert.Equal([RLKeySet.Circle, RLKeySet.Cross, RLKeySet.Cross, RLKeySet.Cross],
            frames.Select(keys => keys.CommandIndex));
        Assert.Equal(-1, frames[1].Z, 0.001);
    }

    [Theory]
    [InlineData("RLAISkillSet.csv", "handler\nattack,7|x,4")]
    [InlineData("RLAISkillSet.csv", "handler\nattack,7,")]
    [InlineData("RLAIDifficulty.csv", "Mode\nSINGLE_1ON1,1,0")]
    [InlineData("RLAIModeConfig.csv", "StrategyMode\n1")]
    [InlineData("RLAIHabits.csv", "difficulty\n1,0.55,often,100,100,3,5,1,true")]
    public void A_table_that_is_not_well_formed_gives_no_configuration(string table, string text)
    {
        using TestGame game = new();

        Assert.Throws<TableException>(() => new RLAIConfig(name => name == table ? text : AITables.Text(name)));
    }

    [Fact]
    public void A_network_that_is_damaged_or_asked_wrongly_answers_nothing()
    {
        PolicyNetwork network = new([2, 3], ["left", "right"]);
        Array.Fill(network.Parameters, 0.5f);
        OrethNet library = new();

        Assert.NotEqual(0, library.AddNet_mem("cut", network.WriteParameters().AsSpan(2), network.WriteModel()));
        Assert.NotEqual(0, library.AddNet_mem("huge", [], "2000000000 2000000000 1\nleft"u8));
        Assert.Equal(0, library.getInputLength("cut"));
        Assert.Equal(0, library.AddNet_mem("whole", network.WriteParameters(), network.WriteModel()));
        Assert.Equal([3.5f, 3.5f], library.Detect("whole", [1, 2]).ToArray());
        Assert.True(library.Detect("whole", [1, 2, 3]).IsEmpty);
    }
}
