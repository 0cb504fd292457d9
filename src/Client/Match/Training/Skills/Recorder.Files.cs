/*
 * Turns a record into XML and back. Both Load overloads put a fresh record in file, fetch the text
 * from the asset bundle or from disk, and hand it to Take, which fills that record and leaves the
 * recorder in Stop. Save goes the other way: it stamps the starting places on file, resets the
 * streams and writes what ToXml builds with Write and Text. Text that can't be parsed ends in a
 * warning and null.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Sideline;

namespace Zanra;

/// <content>Records as XML, whose numbers are the same in every language.</content>
public sealed partial class Recorder
{
    /// <summary>The path of an action's demonstration, by its name.</summary>
    public const string DemonstrationPath = "Assets/ZanraGame/Res/TrainingRecord/{0}.xml";
    private const string Root = "characterStart";

    /// <summary>Takes up the demonstration of an action; none if it has none that can be read.</summary>
    public TrainingRecord? Load(CharacterBehaviour.ID id)
    {
        // The old record is dropped before the new one is looked for, so after a null result file
        // is empty or holds only what Take read before it failed.
        file = new TrainingRecord();
        string path = PathOf(id);
        return AssetBundleLoader.Has(path) && AssetBundleLoader.LoadAsset<TextAsset>(path) is { } asset
            ? Take(asset.Text, path)
            : null;
    }

    /// <summary>Takes up a record that <see cref="Save"/> wrote.</summary>
    public TrainingRecord? Load(string path)
    {
        file = new TrainingRecord();
        try
        {
            return Take(System.IO.File.ReadAllText(path), path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The record {path} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Writes the record, with the places from which it has to be played.</summary>
    public void Save(string path, Vec3 characterStartPosition, float characterStartYaw, Vec3 ballStartPosition)
    {
        file.characterStartPosition = characterStartPosition;
        file.characterStartYaw = characterStartYaw;
        file.ballPosition = ballStartPosition;
        // Reset rewinds each stream and drops its subscribers, so a playback after saving reaches
        // nobody until they subscribe again. The samples stay, and are written below.
        foreach (RecordDataList stream in file.streams.Values)
        {
            stream.Reset();
        }

        try
        {
            new XDocument(file.ToXml()).Save(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The record {path} can't be written: {error.Message}");
        }
    }

    private static string PathOf(CharacterBehaviour.ID id)
        => string.Format(CultureInfo.InvariantCulture, DemonstrationPath, id);

    /// <summary>
    /// Each sample carries both kinds of value; Data has already set the unused one to false or 0.
    /// </summary>
    private static XElement Write(RecordDataList.Data sample) => new(
        "data",
        new XAttribute("type", $"{sample.data_type}"),
        new XAttribute("bool", $"{sample.data_bool}"),
        new XAttribute("data_x", Text(sample.data_x)),
        new XAttribute("data_y", Text(sample.data_y)),
        new XAttribute("data_z", Text(sample.data_z)),
        new XAttribute("time", Text(sample.time)));

    private static RecordDataList.Data ReadSample(XElement sample)
    {
        bool isVector = bool.Parse(Attribute(sample, "type"));
        bool isPressed = bool.Parse(Attribute(sample, "bool"));
        Vec3 direction = new(Number(sample, "data_x"), Number(sample, "data_y"), Number(sample, "data_z"));
        // The flag must match the boxed value: Data casts it to Vec3 when the flag is set, and to
        // bool otherwise.
        return new RecordDataList.Data(Number(sample, "time"), isVector ? direction : isPressed, isVector);
    }

    /// <summary>
    /// Keeps seven significant digits, so 12.345678 is written as 12.34568.
    /// </summary>
    private static string Text(float number) => number.ToString("G7", CultureInfo.InvariantCulture);

    private static float Number(XElement element, string name)
        => float.Parse(Attribute(element, name), CultureInfo.InvariantCulture);

    private static string Attribute(XElement element, string name)
        => element.Attribute(name)?.Value ?? throw new FormatException($"<{element.Name}> has no \"{name}\".");

    private TrainingRecord? Take(string text, string path)
    {
        try
        {
            XElement start = XDocument.Parse(text).Root is { } root && root.Name == Root
                ? root
                : throw new FormatException($"it does not begin with <{Root}>.");
            file.characterStartPosition = new Vec3(
                Number(start, "characterStartPosition_X"),
                Number(start, "characterStartPosition_Y"),
                Number(start, "characterStartPosition_Z"));
            file.characterStartYaw = Number(start, "characterStartYaw");
            file.ballPosition = new Vec3(
                Number(start, "ballPosition_X"), Number(start, "ballPosition_Y"), Number(start, "ballPosition_Z"));
            file.duration = Number(start, "duration");
            foreach (XElement stream in start.Elements())
            {
                // Elements that share a Key fill one stream, and a missing Key counts as empty.
                // Samples keep the file's order, and Play waits at the first that is not due, so a
                // later one with an earlier time is held up behind it.
                RecordDataList samples = file.StreamOf(stream.Attribute("Key")?.Value ?? "");
                foreach (XElement sample in stream.Elements())
                {
                    samples.Add(ReadSample(sample));
                }
            }
        }
        catch (Exception error) when (error is XmlException or FormatException)
        {
            Log.Warning($"The demonstration {path} is left out: {error.Message}");
            return null;
        }

        // The setter takes _time as the duration if the file gave 0. A failed read returns earlier
        // and leaves the mode as it was.
        mode = Mode.Stop;
        return file;
    }
}
