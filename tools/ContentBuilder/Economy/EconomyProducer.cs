using System.Text;
using System.Text.Json;
using Config;

namespace Sideline.ContentBuilder;

/// <summary>
/// Turns prices, rewards and levels into the record files and tables that the client reads. The back end reads the same
/// figures where they are written, so the two cannot disagree.
/// </summary>
public sealed class EconomyProducer : IProducer
{
    private const string Room = "Economy/";
    private const string Habits = "ai_weights.csv";
    private const string Tables = "Assets/ZanraLobby/Text/Tables/";
    private const string Texts = "Assets/ZanraLobby/Text/Text/";

    /// <summary>
    /// The layout of the records is found by reflection in the game's code. The work takes milliseconds.
    /// </summary>
    public string Version { get; } = typeof(RecordFile).Module.ModuleVersionId.ToString();

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Room, StringComparison.Ordinal);

    /// <inheritdoc/>
    public bool Reads(string path) => Takes(path) || Economy.Borrowed.Contains(path);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        if (files.Any(file => Takes(file.Path)))
        {
            yield return new Job("economy", files, () => Production.Try(made => Produce(files, made.Assets)));
        }
    }

    private static void Produce(IReadOnlyList<SourceFile> files, List<BundleItem> assets)
    {
        Economy economy = new(files);

        // The back end sends the habits as they are, but the quick start has no back end. Scripts read the rules.
        assets.AddRange(files
            .Where(file => file.Path is Room + Habits or Room + "rules.csv")
            .Select(file => new BundleItem(Tables + file.Path[Room.Length..], AssetKinds.Text, file.Bytes)));
        assets.AddRange(
        [
            Records(economy.Characters()),
            Records(economy.CharacterLevels()),
            Records(economy.AccountLevels()),
            Records(economy.Potions()),
            Records(economy.MvpRules()),
            Records(economy.QuickMessages()),
            Records(economy.Teams()),
            Records(economy.TrainingBooks()),
            Records(economy.TrainingLevels()),
            Json("ch_MvpRule.txt", economy.MvpWeights()),
            Json("ch_game_rank.txt", economy.Ladder()),
            Json("ch_RewardBox.txt", economy.Boxes()),
            Lines("ch_story.csv", economy.Story()),
            Lines("ch_headframe.csv", economy.Heads()),
        ]);
    }

    private static BundleItem Records<T>(IEnumerable<T> rows)
        => new(RecordFile.Folder + typeof(T).Name + RecordFile.Ending, AssetKinds.Text, RecordFile.Write(rows));

    private static BundleItem Json(string name, object content)
        => new(Texts + name, AssetKinds.Text, JsonSerializer.SerializeToUtf8Bytes(content));

    private static BundleItem Lines(string name, IEnumerable<string> lines)
        => new(Tables + name, AssetKinds.Text, Encoding.UTF8.GetBytes(string.Join('\n', lines) + "\n"));
}
