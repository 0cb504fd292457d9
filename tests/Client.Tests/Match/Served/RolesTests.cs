using System.Numerics;
using Sideline;
using Zanra;
using Zanra.Serving;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// Two who lead a whole team each, one of whom restarts his game, and one who watches: whoever plays sees the signs of his own
/// hands, at any time, and nobody else sees any.
/// </summary>
public sealed class RolesTests : IDisposable
{
    private readonly Arena _arena = new(Arena.RoomOf(GameMode.MULTI_3ON3_TEAMCONTROL, 2, 180, observers: 1));
    private readonly Machine _watcher;
    private Machine _captain;

    public RolesTests()
    {
        _captain = _arena.Join(1);
        _arena.Join(2);
        _watcher = _arena.Join(3);
        _arena.PlayUntil(() => _arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        _arena.PlayUntil(
            () => _watcher.Ask(static () => GameManager.Instance?.IsGameReconnected == true), 20, "the observer");
    }

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void WhoWatchesSeesTheMansRingAndNoneOfTheSignsOfAPlayersHands()
    {
        SetUp(holder: 2);
        _captain.Do(static () => Here.SetKey(HeadlessMatch.Pass, true));
        _arena.PlayUntil(() => _captain.Ask(Signs).Any(sign => sign.StartsWith("rests", StringComparison.Ordinal)), 1, "a steal");
        _arena.Play(0.2);

        // As at each jump ball.
        _watcher.Do(static () => CharacterManager.Current.UpdateTeamUI());
        string[] seen = _captain.Ask(Signs);
        Assert.Contains("arrow over 1", seen);
        Assert.Contains("next is 3", seen);
        Assert.Equal(["man is 2"], seen.Where(sign => sign.StartsWith("man", StringComparison.Ordinal)));
        Assert.Equal(["man is 2"], _watcher.Ask(Signs));
    }

    [Fact]
    public void WhoFollowsAnOpponentReadsTheFiguresOfThatOnesSide() => _watcher.Do(static () =>
    {
        Assert.Equal((true, false), (IsTold(1), IsTold(2)));
        CharacterManager.Current.SetObserverTarget(2);
        Assert.Equal((false, true), (IsTold(1), IsTold(2)));

        static bool IsTold(uint player) => Character.GetByID(player)!.effect.Play("fx_percent") is not null;
    });

    [Fact]
    public void WhoRestartsHisGameSeesTheSameSignsAsBefore()
    {
        SetUp(holder: 1);
        string[] before = _captain.Ask(Signs);
        Assert.Equal(["arrow over 1", "next is 3", "the floor shines"], before);

        // Whoever plays for him meanwhile is to keep the ball.
        _arena.Stepped = () => _arena.Server.Do(static () => Character.GetAll().ForEach(HeadlessMatch.StopBrain));
        _arena.Kill(1);
        _arena.Play(1);
        _captain = _arena.Join(1);
        _arena.PlayUntil(() => ServedMatch.Instance!.Seats[0].IsPlaying, 20, "him to be back");
        _arena.Play(0.5);
        Assert.Equal(before, _captain.Ask(Signs));
    }

    /// <summary>The server's answer to his return comes when he plays another one already.</summary>
    [Fact]
    public void WhoComesBackByTheSwitchKnowsWhomTheComputerPlays()
    {
        SetUp(holder: 2);
        _arena.Delay = 3;
        ServedMatch.Instance!.Seats[0].IdleSeconds = 100;
        _arena.PlayUntil(() => _captain.Ask(static () => Character.GetByID(1)!.isAI), 1, "the computer to play for him");
        _captain.Do(static () => Here.SetKey(Key.Q, true));
        _arena.PlayUntil(() => _captain.Ask(static () => Character.user is { isAI: false }), 1, "him to be back");
        _arena.Play(0.5);
        _captain.Do(static () =>
        {
            foreach (Character mate in Character.GetAllByTeam(0))
            {
                UICharacter panel = CharacterManager.Current.GetUICharacter(mate.charID)!;
                Assert.Equal((mate.charID, mate.isAI), (mate.charID, panel.aiControlText!.Object.Active));
            }
        });
    }

    /// <summary>What a client shows of its user's hands, and of his man.</summary>
    private static string[] Signs()
    {
        UIInMatchIndicator signs = UIInMatchIndicator.Current;
        List<string> seen = [];
        Add("arrow over", signs.m_currentControllerIndicator, static arrow => arrow.Parent!.Get<Character>());
        Add("next is", signs.m_nextControlSwitchIndicator, static arrow => arrow.Parent!.Get<Character>());
        Add("man is", signs.markIndicator, static ring => Character.GetAll().MinBy(
            player => VectorEx.DistanceYZero(player.position, ring.Transform.Position)));
        seen.AddRange(GameManager.Current.ui.plays.cooldownTime!.Object.GetAllInChildren<UICooldownTimeElement>()
            .Where(icon => icon.Object is { ActiveInScene: true } && icon.Object.GetInChildren<Place>()!.Opacity > 0).Select(icon => $"rests {icon.characterBehaviourID}"));
        if (Array.Exists(Stage.Current.zone_obj, static zone => zone.Active))
        {
            seen.Add("the floor shines");
        }

        return [.. seen];

        void Add(string what, SceneObject? sign, Func<SceneObject, Character?> whose)
        {
            if (sign is { ActiveInScene: true })
            {
                seen.Add($"{what} {whose(sign)?.charID}");
            }
        }
    }

    /// <summary>Gives the ball to a player of the two captains, who stand face to face with full gauges.</summary>
    private void SetUp(uint holder)
    {
        _captain.Do(static () => CharacterManager.Current.ChangeUserControlPlayerManual(1));
        _arena.Play(0.1);
        ServedMatch.Host.ResetBallPosition(Character.GetByID(holder)!.position);
        Ball.Current.SendOwnBallRequest(holder, GameTime.local, ID.Keep);
        _arena.Play(0.1);
        GameState match = ServedMatch.Host.state;
        (match.behaviour, match.attackTeam, match.attackRemainTime) = (GameBehaviour.ID.Playing, (int)(holder - 1), 20);
        ServedMatch.Host.ChangeGameState();
        _arena.Play(0.2);
        Array.ForEach([_arena.Server, .. _arena.Clients.Values], static each => each.Do(static () =>
        {
            foreach (Character player in Character.GetAll())
            {
                if (player != Character.user)
                {
                    HeadlessMatch.StopBrain(player);
                }

                player.Reset(new Vector3(player.charID > 2 ? 6 : 0, 0, 7 + (player.charID * 0.9f)), 0);
                player.skill.vimor!.Maximize();
            }

            Character.user?.positioner.SetTarget();
        }));
        _arena.Play(0.4);
    }
}
