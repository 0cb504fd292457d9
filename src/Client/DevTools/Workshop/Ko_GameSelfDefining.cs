using System.Text;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Writes a sample of what a custom room can be set to.</summary>
public sealed class Ko_GameSelfDefining : Component
{
    public static Ko_GameSelfDefining? instance { get => field.OrNull(); private set; }

    /// <summary>The file, among what the player's machine keeps: what was shipped stays as it is.</summary>
    public static string FilePath => Path.Combine(Folders.Data, "ZanraLobby/Resources/text/ch_selfdefining.txt");

    public void Test() => SaveJson(new()
    {
        type = 1,
        str = "sample",
        players = [.. Enumerable.Range(0, 3).Select(i => new PlayerData { id = i + 1, name = $"_{i}_" })],
    });

    public void SaveJson(SelfDefiningData preset)
    {
        JObject text = new()
        {
            ["type"] = preset.type,
            ["str"] = preset.str,
            ["players"] = new JArray(
                preset.players.Select(player => new JObject { ["id"] = player.id, ["name"] = player.name })),
        };
        SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(text.ToString()));
    }

    protected override void OnCreated() => instance = this;
}
