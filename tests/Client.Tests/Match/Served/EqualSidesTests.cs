using System.Numerics;
using Sideline;
using Xunit.Abstractions;
using Zanra;
using Zanra.Serving;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// A match server has no user: its own players must play as well on either side, and live by the rules that people do.
/// </summary>
public sealed class EqualSidesTests(ITestOutputHelper output)
{
    /// <summary>Milliseconds of delay.</summary>
    private const int Delay = 50;

    /// <summary>The first mode gives its computers trees, the second the policy.</summary>
    [Theory]
    [InlineData(GameMode.MULTI_2ON2)]
    [InlineData(GameMode.MULTI_3ON3_AI0)]
    public void TwoSidesWithPeopleAreWorthTheSame(GameMode mode)
    {
        using Arena arena = new(Arena.RoomOf(mode, 2), Delay);
        arena.Join(1);
        arena.Join(2);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        arena.Play(0.2);
        Assert.Single(Character.GetAll().Where(player => player.server).Select(SkillOf).Distinct());
    }

    /// <summary>A back end counts difficulties to 3, and the lobby's teams of three to 5.</summary>
    [Fact]
    public void ASideOfTheComputersAloneCanBeAsHardAsTheLobbysHardest()
    {
        RoomFile room = Arena.RoomOf(GameMode.MULTI_3ON3_AI0, 1);
        using Arena arena = new(room with { Players = [.. room.Players.Select(player => player with { Hard = 3 })] }, Delay);
        arena.Join(1);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        arena.Play(0.2);
        Assert.All(
            Character.GetAllByTeam(1), rival => Assert.Equal(SkillOf(RLAIConfig.instance.GetConfig("SINGLE_3ON3", 5, false)), SkillOf(rival)));
    }

    [Theory]
    [InlineData(GameMode.MULTI_2ON2)]
    [InlineData(GameMode.MULTI_3ON3_AI0)]
    public void AGuardedComputerPassesToWhoCalls(GameMode mode)
    {
        using Arena arena = new(Arena.RoomOf(mode, 1, 180), Delay);
        Machine user = arena.Join(1);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        arena.Play(0.2);
        Character holder = Character.GetByID(3)!;
        Character.GetAllByTeam(holder.opponentTeam).ForEach(HeadlessMatch.StopBrain);
        Place(arena, (3, new(-3, 0, 1)));
        arena.Play(0.8); // Now he no longer jumps for the toss.
        Place(arena, (2, new(-3, 0, 2.2f)), (4, new(6, 0, 11)), (6, new(6, 0, 10)));
        Place(arena, (1, new(3, 0, 1)), (3, new(-3, 0, 1)), (5, new(-6, 0, 11)));
        Hold(arena, holder);
        user.Do(static () => Here.SetKey(HeadlessMatch.Pass, true));
        arena.PlayUntil(() => Character.GetByID(1)!.Known.CallsForBall, 0.3, "the call to be heard");
        arena.PlayUntil(() => Ball.Current.IsOwner(1), 2.5, "the pass");
    }

    [Fact]
    public void EveryScreenStopsAComputerAndHeGivesWayToALayup()
    {
        using Arena arena = new(Arena.RoomOf(GameMode.MULTI_2ON2, 1, 180), Delay);
        Machine user = arena.Join(1);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        (Character rival, Character mate) = (Character.GetByID(2)!, Character.GetByID(3)!);
        Character.GetAll().Where(player => player.server).ToList().ForEach(HeadlessMatch.StopBrain);
        for (int screens = 0; screens < 2; screens++)
        {
            Place(arena, (1, new(0, 0, 6)), (2, new(0, 0, 8)), (3, new(6, 0, 6)), (4, new(-6, 0, 6)));
            Hold(arena, mate);
            arena.Play(0.2);
            user.Do(static () => Character.user!.skill.ProcessZanraTransition(ID.OffenceScreen, true));
            arena.PlayUntil(() => Character.GetByID(1)!.state.behaviour == ID.OffenceScreen, 0.5, "the screen");
            Run(rival, Character.GetByID(1)!.position - rival.position);
            arena.PlayUntil(() => rival.state.behaviour is ID.Stepback or ID.Falldown, 2, "him to be stopped");
            Run(rival, Vector3.Zero);
            user.Do(static () => Here.SetKey(Key.A, true));
            arena.Play(1.5);
            user.Do(static () => Here.SetKey(Key.A, false));
            arena.Play(0.5);
        }

        Place(arena, (1, new(0, 0, 9.6f)), (2, new(0, 0, 10.4f)), (3, new(6, 0, 6)), (4, new(-6, 0, 6)));
        Hold(arena, Character.GetByID(1)!);
        arena.Play(0.2);
        user.Do(static () => Here.SetKey(Key.W, true));
        arena.Play(0.05);
        user.Do(static () => Character.user!.skill.ProcessZanraTransition(ID.Layup, true));
        arena.PlayUntil(() => rival.state.behaviour == ID.Fallback, 1, "him to give way");
    }

    /// <summary>Two line-ups meet six times, and change sides after three. Chance alone can be worth a third of the points.</summary>
    [LongTheory]
    [InlineData(GameMode.MULTI_3ON3_AI0)]
    [InlineData(GameMode.MULTI_3ON3_AI4)]
    public void NeitherSideIsTheBetterOne(GameMode mode)
    {
        int[] points = [0, 0];
        int[] wins = [0, 0];
        for (ulong match = 1; match <= 6; match++)
        {
            RoomFile room = Arena.RoomOf(mode, 2, 180);
            int swap = match > 3 ? 1 : 0;
            room = room with { Players = [.. room.Players.Select((each, i) => each with { Character = room.Players[i ^ swap].Character })] };
            using Arena arena = new(room, seed: match);
            Machine[] clients = [arena.Join(1), arena.Join(2)];
            arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
            arena.Stepped += () => Array.ForEach(clients, client => client.Do(Here.LetComputerPlay));
            arena.PlayUntil(() => arena.Result is not null, 900, "the result");
            int[] scores = arena.Result!.Scores;
            (points[0], points[1]) = (points[0] + scores[0], points[1] + scores[1]);
            wins[scores[0] > scores[1] ? 0 : 1]++;
            output.WriteLine($"{scores[0]}:{scores[1]}");
        }

        Assert.DoesNotContain(0, wins);
        Assert.InRange(points.Max(), 0, points.Min() * 2);
    }

    private static string SkillOf(Character player)
    {
        if (player.Get<BTCharacter>() is { } tree)
        {
            return $"{tree.m_Block_probability} {tree.m_Rebound_probability} {tree.m_Steal_probability}";
        }

        return SkillOf(player.Get<DeepLearningAIController>()!.actionCharacter!.HandlersMap["attack"].config);
    }

    private static string SkillOf(RLConfigItem policy)
        => $"{policy.Shotblock_probability} {policy.Rebound_probability} {policy.Divingcatch_probability}";

    private static void Run(Character player, Vector3 way)
    {
        player.input.move = VectorEx.Normalize(way.YZero());
        player.currentBehaviour?.OnMoveInputChanged(player.input.move);
    }

    private static void Place(Arena arena, params (uint Player, Vector3 Place)[] places)
    {
        foreach (Machine machine in arena.Clients.Values.Prepend(arena.Server))
        {
            machine.Do(places, static places =>
            {
                foreach ((uint player, Vector3 place) in places)
                {
                    Character.GetByID(player)?.Reset(place, 0);
                }
            });
        }
    }

    private static void Hold(Arena arena, Character holder)
    {
        ServedMatch.Host.ResetBallPosition(holder.position);
        Ball.Current.SendOwnBallRequest(holder.charID, GameTime.local, ID.Keep);
        arena.PlayUntil(() => Ball.Current.IsOwner(holder.charID), 0.5, "the ball");
    }
}
