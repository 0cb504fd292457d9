using Xunit.Abstractions;
using Zanra;
using Zanra.Serving;

/// <summary>Two a side over the network, where trees play whoever is no person.</summary>
public sealed class ServedTreesTests(ITestOutputHelper output)
{
    /// <summary>People's own machines steer them by the trees, and the server judges each move like a person's.</summary>
    [LongTheory]
    [InlineData(1, 0, new[] { 2, 14, 4, 8 })]
    [InlineData(2, 100, new[] { 21, 30, 5, 13 })]
    [InlineData(3, 100, new[] { 16, 33, 18, 47 })]
    [InlineData(4, 200, new[] { 38, 23, 27, 11 })]
    public void NothingThatATreePlaysIsRefused(ulong seed, int milliseconds, int[] characters)
    {
        RoomFile room = Arena.RoomOf(GameMode.MULTI_2ON2, 4, 120);
        room = room with
        {
            Players = [.. room.Players.Zip(characters, (player, id) => player with { Character = id })],
        };
        using Arena arena = new(room, milliseconds, seed);
        Witness witness = new(arena);
        Machine[] clients = [.. room.Seats.Select(seat => arena.Join(seat.Uid))];
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        arena.Stepped += () => Array.ForEach(clients, client => client.Do(Here.LetComputerPlay));
        arena.PlayUntil(
            () => clients.All(client => Arena.StateOf(client) == GameBehaviour.ID.MatchResult), 900, "the result");

        string refusals = arena.Server.Ask(static () => Here.Refusals);
        output.WriteLine($"{string.Join(' ', witness.Begun)}\nRefused: {refusals}");
        witness.Judge();
        Assert.All(
            refusals.Split(", ", StringSplitOptions.RemoveEmptyEntries),
            refusal => Assert.Matches("(Pass_NotOwned|HasNoSkill).$", refusal));
    }

    [LongTheory]
    [InlineData(1)]
    public void TheComputersPlayersTalkOfMoreThanBaskets(ulong seed)
    {
        // Some matches have no occasion for it.
        HashSet<string> said = [];
        for (ulong match = 0; match < 12 && !said.Any(IsOfPlay); match++)
        {
            using Arena arena = new(Arena.RoomOf(GameMode.MULTI_2ON2, 1, 180), 0, seed + match);
            Impostor listener = new(arena, 1);
            arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
            arena.PlayUntil(() => arena.State == GameBehaviour.ID.MatchResult, 900, "the result");
            said.UnionWith(listener.All<Chat>().Select(chat => chat.messageKey!));
            said.UnionWith(listener.All<Emoticon>().Select(face => face.messageKey!));
        }

        output.WriteLine($"Said: {string.Join(' ', said)}");
        Assert.Contains(said, IsOfPlay);

        static bool IsOfPlay(string key)
            => key is "AICHATTYPE_2" or "AICHATTYPE_3" or "AICHATTYPE_8" or "AICHATTYPE_9" or "AICHATTYPE_11";
    }
}
