using System.Xml;
using Sideline;

namespace Zanra;

/// <summary>
/// Holds a record of the goal-driven AI while somebody edits it, and writes and reads such records as XML.
/// </summary>
public sealed class AICore : Component
{
    public static string path = "Assets/ZanraGame/Res/AICoreDatas/";

    public AICoreData aiCoreData = new();

    /// <summary>Writes a record. When that fails, a warning says why and the old file stays.</summary>
    public static void Save(string path, Type type, object obj)
    {
        try
        {
            using MemoryStream bytes = new();
            using (XmlWriter writer = XmlWriter.Create(bytes, new() { Indent = true }))
            {
                RecordXml.Write(writer, obj);
            }

            SafeFile.Write(path, bytes.ToArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            Log.Warning($"{path} was not saved: {error.Message}");
        }
    }

    /// <summary>The record in a file; <c>null</c> when the file is missing or holds none.</summary>
    public static object? Load(Type type, string path)
    {
        try
        {
            using StreamReader file = new(path);
            return Read(type, file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    internal static object? Read(Type type, TextReader text)
    {
        try
        {
            using XmlReader reader = XmlReader.Create(text);
            return RecordXml.Read(type, reader);
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    protected override void OnEnabled() => aiCoreData.Complete();
}
