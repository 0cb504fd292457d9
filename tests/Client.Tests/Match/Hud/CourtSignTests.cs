using System.Numerics;
using Sideline;
using Zanra;

/// <summary>What lies on the floor and floats over the heads: marks, sectors and landing places.</summary>
public sealed class CourtSignTests : IDisposable
{
    private HeadlessMatch _match = null!;

    private static UIInMatchIndicator Signs => UIInMatchIndicator.Current;

    private Character User => _match.User;

    private Character Opponent => _match.Opponent;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void Only_the_users_team_has_rings()
    {
        Begin(QuickStart.GameMode._3v3);
        Assert.All(Character.GetAll(), each => Assert.Equal(each.team == User.team, each.mark.circleRender.Enabled));
        Assert.Equal(UICharacterMark.Mode.User, User.mark.currentMode);
    }

    /// <summary>In a duel there is nobody to screen for, so no place is too near for it.</summary>
    [Theory]
    [InlineData(QuickStart.GameMode._1v1, false)]
    [InlineData(QuickStart.GameMode._2v2, true)]
    public void Who_has_team_mates_is_shown_where_he_stands_too_near_for_a_screen(QuickStart.GameMode mode, bool isShown)
    {
        Begin(mode);
        _match.Place(User, 0, Basket.Rim.Z - 1.5f);
        Assert.False(User.skill.CanZanraBehaviour(CharacterBehaviour.ID.OffenceScreen));
        Assert.Equal(isShown, Stage.Current.zone_obj[Define.SCREEN_UI_INDEX].Active);
    }

    [Theory]
    [InlineData(0, 1.5f, true)]
    [InlineData(0, 2.5f, false)]
    [InlineData(0.9f, 0, true)]
    [InlineData(1.5f, 0, false)]
    [InlineData(0, -1, false)]
    public void The_holders_sector_is_red_while_a_defender_is_in_it(float x, float z, bool isMarked)
    {
        Begin();
        _match.Place(User, 0, 6);
        _match.Bench(Opponent, x, 6 + z);
        _match.Hold(Key.Up, 0.05);
        _match.Place(User, 0, 6);
        _match.Play(0.05);

        Assert.True(User.mark.new_mark_sector120.Active);
        Assert.Equal(isMarked, IsRed(User));
    }

    [Fact]
    public void The_sector_of_the_users_man_points_at_the_rim_and_is_green_while_the_user_is_in_it()
    {
        Defend();
        Assert.True(Opponent.mark.new_mark_sector120.Active);
        Assert.True(IsRed(Opponent));
        Assert.Equal(-1, Opponent.mark.new_mark_sector120.Transform.Forward.X, 0.02f);
        Assert.True(Signs.oppoOwnBallIndicator.ActiveInScene);
        Assert.False(Signs.myOwnBallIndicator.Active);

        _match.Place(User, 5.5f, Basket.Rim.Z);
        _match.Play(0.1);
        Assert.False(IsRed(Opponent));
    }

    /// <summary>Over the network the record of a user who has passed still names the team-mate who got the ball.</summary>
    [Fact]
    public void Who_has_lost_the_ball_by_a_pass_is_shown_his_man_and_not_his_team_mate()
    {
        Begin(QuickStart.GameMode._2v2);
        List<Character> rivals = Character.GetAllByTeam(User.opponentTeam);
        _match.Bench(rivals[0], 7, Basket.Rim.Z);
        _match.Bench(rivals[1], -7, Basket.Rim.Z);
        _match.Bench(_match.Mate, 3, 4);
        _match.Place(User, 0, 4);
        _match.GiveBall(rivals[0]);
        User.state.markTarget = _match.Mate.charID;
        _match.Play(0.3);
        Character? man = UICharacterMark.UsersMan;
        Assert.Contains(man, rivals);
        AssertBothSignsShow(man!);

        _match.Engine.Input.Press(HeadlessMatch.Defend);
        _match.PlayUntil(() => User.state.behaviour == CharacterBehaviour.ID.Defstance, 1);
        _match.Play(0.1);
        Assert.Equal(man, UICharacterMark.UsersMan);
        AssertBothSignsShow(man!);
    }

    /// <summary>Also if he guarded somebody else before it.</summary>
    [Fact]
    public void From_the_first_moment_of_an_attack_on_both_signs_show_the_users_man()
    {
        Begin(QuickStart.GameMode._2v2);
        foreach (Character guarded in Character.GetAllByTeam(User.opponentTeam))
        {
            Character.GetAll().FindAll(each => each != User).ForEach(each => _match.Bench(each, each.team == User.team ? -7 : 7, 3));
            _match.Place(guarded, 0, 6);
            _match.GiveBall(guarded);
            _match.Place(User, 0, 7.5f);
            _match.Engine.Input.Press(HeadlessMatch.Defend);
            _match.PlayUntil(() => UICharacterMark.UsersMan == guarded && User.state.behaviour == CharacterBehaviour.ID.Defstance, 1);
            _match.Engine.Input.Release(HeadlessMatch.Defend);
            _match.GiveBall(_match.Mate);
            _match.PlayUntil(GameBehaviour.ID.Playing, 2);
            _match.Throw(_match.Mate, goalIn: true);
            _match.PlayUntil(GameBehaviour.ID.AttackReady, 10);
            _match.PlayUntil(GameBehaviour.ID.Playing, 10);
            AssertBothSignsShow(UICharacterMark.UsersMan!);
        }
    }

    [Fact]
    public void The_option_hides_and_shows_the_sectors_at_once()
    {
        Defend();
        UIInMatchOptions options = _match.Manager.ui.option!;
        options.OnMarkToggleValueChanged(false);
        Assert.False(Opponent.mark.new_mark_sector120.Active);

        options.OnMarkToggleValueChanged(true);
        Assert.True(Opponent.mark.new_mark_sector120.Active);
    }

    [Fact]
    public void All_markers_who_have_left_are_dropped_in_one_frame()
    {
        Begin(QuickStart.GameMode._3v3);
        List<Character> defenders = Character.GetAllByTeam(User.opponentTeam);
        _match.Place(User, 0, 6);
        _match.Bench(defenders[0], 5, 6);
        _match.Bench(defenders[1], -5, 6);
        _match.Bench(defenders[2], 0, 7.5f);
        User.mark.characterListMark.AddRange(defenders);

        User.mark.UpdateArc(true);

        Assert.Equal([defenders[2]], User.mark.characterListMark);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shot_hides_the_sectors_and_only_a_miss_shows_where_it_lands(bool goalIn)
    {
        Begin();
        _match.Bench(Opponent, 6, 3);
        _match.Place(User, 0, 6);
        _match.Throw(User, goalIn);
        _match.Play(0.1);
        Assert.All(Character.GetAll(), player => Assert.False(player.mark.new_mark_sector120.Active));
        Assert.Equal((!goalIn, false), (Signs.isRebound, Signs.reboundIndicator.Active));
        if (!goalIn)
        {
            _match.PlayUntil(() => Signs.reboundIndicator.Active, 3);
            _match.PlayUntil(() => !Signs.reboundIndicator.Active, 3);
            Vector3 landing = Signs.reboundIndicator.Transform.Position;
            Assert.InRange(Vector3.Distance(_match.Ball.Transform.Position, landing), 0, 0.4f);
        }
    }

    /// <summary>In a duel no pass comes to bring it back.</summary>
    [Fact]
    public void After_the_users_basket_the_sector_shows_where_to_guard_from_the_first_moment_on()
    {
        Begin();
        _match.Bench(Opponent, 6, 3);
        _match.Place(User, 0, 6);
        _match.Throw(User, goalIn: true);
        _match.PlayUntil(GameBehaviour.ID.AttackReady, 10);
        _match.PlayUntil(GameBehaviour.ID.Playing, 10);
        Assert.True(Opponent.mark.new_mark_sector120.Active);
    }

    /// <summary>
    /// Over the network they get their places only after the attack has been readied. Between two who are equally near stands
    /// the third, unless he is nearer himself.
    /// </summary>
    [Theory]
    [InlineData(0, 6, 1)]
    [InlineData(0, 2, 1)]
    [InlineData(-2, 6, 0)]
    public void The_users_man_is_the_nearest_once_all_stand_in_their_places(float x, float z, int expected)
    {
        Begin(QuickStart.GameMode._3v3);
        List<Character> attackers = Character.GetAllByTeam(User.opponentTeam);
        attackers.ForEach(HeadlessMatch.StopBrain);
        _match.GiveBall(attackers[1]);
        _match.Play(0.3);
        MatchServer server = MatchServer.TakeOver(GameMode.MULTI_3ON3_AI4);
        User.m_uDefenceTargetID = attackers[2].charID;
        User.mark.MarkTargetList.Add(attackers[2]);

        GameResetCmd places = new();
        places.charResetList.AddRange(new (Character Who, float X, float Z)[]
        {
            (User, x, z), (attackers[0], -4, 6), (attackers[1], 0, 8), (attackers[2], 4, 6),
        }.Select(each => new CharacterResetCmd { charID = each.Who.charID, pos = new(each.X, 0, each.Z) }));
        server.Say(Message.Channel.ALL_GAME_CLIENTS, places);
        _match.Play(0.1);

        Assert.Equal(attackers[expected], UICharacterMark.UsersMan);
        Assert.Equal([attackers[expected]], Character.GetAll().Where(each => each.mark.new_mark_sector120.Active));
        Assert.True(IsRed(attackers[expected]));
    }

    [Fact]
    public void A_tipped_ball_shows_only_where_it_comes_down_now()
    {
        Begin();
        _match.Bench(Opponent, 6, 3);
        _match.Throw(User, goalIn: false);
        _match.PlayUntil(() => Signs.reboundIndicator.Active, 3);
        Opponent.state.lookTargetPos = new Vec3 { x = 5, z = 5 };
        _match.Ball.SendPhysicsBallRequest(
            Opponent.charID, GameTime.local, CharacterBehaviour.ID.VimorManualChipout, _match.Ball.position, new Vector3(3, 5, -3));
        _match.PlayUntil(() => Signs.manualTree_Indicator.Active, 0.2);
        _match.Play(0.05);
        Assert.False(Signs.reboundIndicator.Active);
    }

    private static void AssertBothSignsShow(Character man)
    {
        Assert.True(man.mark.new_mark_sector120.Active);
        Assert.True(Signs.markIndicator.Active);
        Assert.InRange(VectorEx.DistanceYZero(man.position, Signs.markIndicator.Transform.Position), 0, 0.1f);
    }

    private static bool IsRed(Character player) => player.mark.circularSectorMeshRenderer.Color.Green == 0;

    private void Begin(QuickStart.GameMode mode = QuickStart.GameMode._1v1)
    {
        _match = new HeadlessMatch(mode: mode);
        _match.Begin(User);
        HeadlessMatch.StopBrain(Opponent);
    }

    private void Defend()
    {
        Begin();
        _match.Bench(Opponent, 7, Basket.Rim.Z);
        _match.Place(User, 0, 6);
        _match.GiveBall(Opponent);
        _match.Play(0.3);
    }
}
