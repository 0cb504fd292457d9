using Newtonsoft.Json;

namespace Zanra;

/// <summary>The actions of the policy, in the order of their file, which is that of the networks' outputs.</summary>
public sealed class RLActionLoader
{
    public const string FileName = "skill_cmd.json";

    private static RLActionLoader? instance;

    /// <inheritdoc cref="Load"/>
    public RLActionLoader(string json) => Load(json);

    public static RLActionLoader Instance => instance ??= new RLActionLoader(AITables.Text(FileName));

    public List<RLActionInputMeta> MetaList { get; private set; } = [];

    /// <summary>Reads the actions.</summary>
    /// <exception cref="FormatException">The text is no list of actions.</exception>
    public void Load(string str)
    {
        try
        {
            List<RLActionInputMeta> entries = JsonConvert.DeserializeObject<List<RLActionInputMeta>>(
                str, new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error })
                    ?? throw new JsonException("It is empty.");
            MetaList = entries.Find(entry => entry.press is null
                || entry.press.Any(press => press.direction is < 0 or > 23)) is { } wrong
                ? throw new JsonException($"\"{wrong.name}\" needs presses, with directions from 0 to 23.")
                : entries;
        }
        catch (JsonException error)
        {
            throw new FormatException($"{FileName}: {error.Message}", error);
        }
    }
}
