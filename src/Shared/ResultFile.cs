using System.Text.Json;

/// <summary>How a network match ended, as its server leaves it beside the room. Only a whole match has one.</summary>
/// <param name="Scores">The points of teams 0 and 1.</param>
/// <param name="Players">In the room's order.</param>
internal sealed record ResultFile(int[] Scores, ResultFile.Player[] Players)
{
    public static ResultFile? Read(string json) => JsonSerializer.Deserialize<ResultFile>(json, RoomFile.Json);

    public string Write() => JsonSerializer.Serialize(this, RoomFile.Json);

    /// <summary>
    /// One player's box score. Who has <c>Left</c> was gone at the end, or was idle for most of the match.
    /// </summary>
    public sealed record Player(
        int Uid,
        int Team,
        int Character,
        uint Score,
        uint TwoPointers,
        uint ThreePointers,
        uint Rebounds,
        uint Assists,
        uint Steals,
        uint Blocks,
        uint LooseBalls,
        bool IsMvp,
        bool Left);
}
