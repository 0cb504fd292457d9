using System.Numerics;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>The saved layout and its file.</content>
public sealed partial class CompositionSystem
{
    /// <summary>The name of the layout's file in the data folder.</summary>
    public const string ConfigFilePath = "buttonPrefer";

    /// <summary>What a place loses on its way through the layout, in canvas units.</summary>
    private const float Imprecision = 0.1f;

    private static string FilePath => Path.Combine(Folders.Data, ConfigFilePath);

    /// <summary>The saved layout; none without a file, or with one that holds no whole layout.</summary>
    public static ConfigData? GetConfigData()
    {
        try
        {
            return File.Exists(FilePath) ? ConfigData.Read(File.ReadAllText(FilePath)) : null;
        }
        catch (Exception error) when (
            error is IOException or UnauthorizedAccessException or JsonException or FormatException)
        {
            Log.Warning($"The layout of the controls in {FilePath} is not used: {error.Message}");
            return null;
        }
    }

    /// <summary>Shows the saved layout, or without one the designed: what was moved and not saved goes back.</summary>
    public void LoadConfig() => ApplyConfig(GetConfigData() ?? defaultData);

    /// <summary>Puts the controls where a layout has them; those that it leaves out go back to their design.</summary>
    public void ApplyConfig(ConfigData? record)
    {
        SetTargetIndex(-1);
        UpdateScaleView((minScale + maxScale) / 2);
        for (int i = 0; record is not null && i < buttons.Count; i++)
        {
            ConfigData source = SourceOf(record, i);
            buttons[i].MoveTo(source.buttonPosition[i]);
            buttons[i].Resize(buttonScales[i] = source.buttonScale[i]);
        }
    }

    /// <summary>Writes the layout as it stands, and answers whether that worked.</summary>
    public bool SaveConfig()
    {
        string json = Arrangement().Write();
        try
        {
            SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(json));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The layout of the controls was not saved: {error.Message}");
            return false;
        }

        UploadConfig(json);
        dirty = false;
        UIControlApplyTransform();
        return true;
    }

    /// <summary>Empty, since a layout stays on its machine. A script may hook it to send the text somewhere.</summary>
    public void UploadConfig(string json)
    {
    }

    /// <summary>Whether there is anything to save: who has moved a control may have put it back.</summary>
    private bool DiffersFromSaved()
    {
        (ConfigData saved, ConfigData now) = (GetConfigData() ?? defaultData, Arrangement());
        return Enumerable.Range(0, buttons.Count).Any(i => SourceOf(saved, i) is var source
            && (Vector2.Distance(source.buttonPosition[i], now.buttonPosition[i]) > Imprecision
                || MathF.Abs(source.buttonScale[i] - now.buttonScale[i]) > Rounding));
    }

    /// <summary>A layout that leaves a control out has it where it was designed.</summary>
    private ConfigData SourceOf(ConfigData record, int control)
        => control < record.buttonPosition.Length ? record : defaultData;

    private ConfigData Arrangement() => new(
        [.. buttons.Select(ControlPlaces.AnchoredPosition)],
        [.. buttonScales],
        [.. buttons.Select(control => (byte)TypeOf(control))]);

    /// <summary>A layout: for each kind of control, in their order, its middle from its anchor and its size.</summary>
    public sealed record ConfigData(Vector2[] buttonPosition, float[] buttonScale, byte[] buttonType)
    {
        internal static ConfigData Read(string json)
        {
            JToken root = JsonUtil.Parse(json);
            ConfigData data = new(
                [.. Items(root, nameof(buttonPosition)).Select(Point)],
                [.. Items(root, nameof(buttonScale)).Select(scale => Number(scale, float.Epsilon, float.MaxValue))],
                [.. Items(root, nameof(buttonType)).Select(type => (byte)Number(type, 0, byte.MaxValue))]);
            int count = data.buttonType.Length;
            return data.buttonPosition.Length == count && data.buttonScale.Length == count
                ? data
                : throw new FormatException("Its lists differ in length.");
        }

        internal string Write() => new JObject
        {
            [nameof(buttonPosition)] =
                new JArray(buttonPosition.Select(point => new JObject { ["x"] = point.X, ["y"] = point.Y })),
            [nameof(buttonScale)] = new JArray(buttonScale),
            [nameof(buttonType)] = new JArray(buttonType.Select(type => (int)type)),
        }.ToString(Formatting.Indented);

        private static JArray Items(JToken root, string name)
            => (root as JObject)?[name] as JArray ?? throw new FormatException($"It has no list \"{name}\".");

        private static Vector2 Point(JToken point) => new(
            Number((point as JObject)?["x"], float.MinValue, float.MaxValue),
            Number((point as JObject)?["y"], float.MinValue, float.MaxValue));

        private static float Number(JToken? token, float least, float most)
            => token is { Type: JTokenType.Float or JTokenType.Integer } && (float)token is float value
                && value >= least && value <= most
                ? value
                : throw new FormatException($"\"{token}\" is no fitting number.");
    }
}
