using System.Text.Json;

namespace BackEnd;

/// <summary>
/// A match on the disk: its room with the keys, what paying it takes, and in the end its result. A back end that is killed
/// leaves it to the next one.
/// </summary>
internal sealed class MatchFolder(string path)
{
    public string RoomPath => Path.Combine(path, "room.json");

    public bool HasResult => File.Exists(RoomFile.ResultPath(RoomPath));

    private string StakesPath => Path.Combine(path, "stakes.json");

    public void Write(RoomFile room, Stakes stakes)
    {
        Directory.CreateDirectory(path);
        File.WriteAllText(StakesPath, JsonSerializer.Serialize(stakes, RoomFile.Json));
        File.WriteAllText(RoomPath, room.Write());
    }

    /// <summary>Pays the match, unless that was done before, and answers whether it has ended at all.</summary>
    public bool Credit(World world)
    {
        if (HasResult
            && ResultFile.Read(File.ReadAllText(RoomFile.ResultPath(RoomPath))) is { } result
            && JsonSerializer.Deserialize<Stakes>(File.ReadAllText(StakesPath), RoomFile.Json) is { } stakes)
        {
            ServedResults.Credit(world, stakes, result);
            return true;
        }

        return false;
    }

    public void Delete() => Directory.Delete(path, recursive: true);
}
