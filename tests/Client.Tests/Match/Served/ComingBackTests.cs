using Zanra;

/// <summary>Clients who come into a match that is under way.</summary>
public sealed class ComingBackTests
{
    [Fact]
    public void ALostLineARestartAndAnObserverAllEndInTheSameResult()
    {
        using Arena arena = new(Arena.RoomOf(GameMode.MULTI_2ON2, humans: 1, seconds: 30, observers: 1), 50);
        Witness witness = new(arena) { Excused = { 2 } };
        Machine player = arena.Join(1);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        Machine observer = arena.Join(2);
        player.Do(Here.LetComputerPlay);
        arena.PlayUntil(() => IsBack(observer), 20, "the observer");
        witness.Excused.Clear();
        Assert.Equal(1u, observer.Ask(static () => Character.user?.charID));

        witness.Excused.Add(1);
        arena.Offline.Add(1);
        arena.Cables[1].Cut();
        arena.PlayUntil(() => TypeOfFirst(observer) == CharacterType.AI_REMOTE, 1, "the computer to take over");
        arena.Play(2);
        arena.Offline.Clear();
        arena.PlayUntil(() => IsBack(player), 20, "the line to come back");
        witness.Excused.Clear();
        arena.Play(3);
        Assert.Equal(CharacterType.USER_REMOTE, TypeOfFirst(observer));

        witness.Excused.Add(1);
        arena.Kill(1);
        arena.Play(1);
        arena.Join(1);
        arena.PlayUntil(() => IsBack(player), 20, "the restarted program");
        witness.Excused.Clear();
        player.Do(Here.LetComputerPlay);

        arena.PlayUntil(
            () => arena.Clients.Values.All(client => Arena.StateOf(client) == GameBehaviour.ID.MatchResult),
            400,
            "the result");
        witness.Judge();
        Assert.InRange(witness.NearShare, 0.95, 1);
        Assert.All(
            arena.Clients.Values, client => Assert.Equal(arena.Server.Ask(Here.BoxScores), client.Ask(Here.BoxScores)));
        Assert.DoesNotContain(arena.Result?.Players ?? [], each => each.Left);

        bool IsBack(Machine client) => client.Ask(static () => GameManager.Instance?.IsGameReconnected == true)
            && Zanra.Serving.ServedMatch.Instance?.Seats[client == player ? 0 : 1].IsPlaying == true;
    }

    private static CharacterType TypeOfFirst(Machine machine)
        => (CharacterType)machine.Ask(static () => (int?)Character.GetByID(1)?.charType ?? 0);
}
