using System.Formats.Nrbf;
using System.Runtime.Serialization;
using Sideline;

namespace Zanra.Engine;

/// <summary>
/// The file in which the patcher keeps what it has: a generic list in the .NET Remoting binary format.
/// </summary>
internal static class LocalPatchList
{
    private static readonly NrbfType s_record = new(nameof(CheckSumData), "Client", IsValue: true);

    public static void Write(string path, IEnumerable<CheckSumData> files)
        => SafeFile.Write(path, NrbfWriter.Write(NrbfObject.ListOf(
        s_record,
        [
            .. files.Select(file => new NrbfObject(s_record)
                .With(nameof(file.filename), file.filename)
                .With(nameof(file.filesize), file.filesize)
                .With(nameof(file.checksum1), file.checksum1)),
        ])));

    /// <summary>Nothing when the file is missing, damaged or holds something else.</summary>
    public static List<CheckSumData> Read(string path)
    {
        try
        {
            using MemoryStream stream = new(File.ReadAllBytes(path));
            ClassRecord list = NrbfDecoder.DecodeClassRecord(stream, leaveOpen: true);
            if (list.GetArrayRecord("_items") is not SZArrayRecord<SerializationRecord> items
                || items.Length > stream.Length)
            {
                return [];
            }

            List<CheckSumData> files = [.. items.GetArray().Take(list.GetInt32("_size")).Select(FileOf)];
            return files.TrueForAll(file => file.StaysInFolder) ? files : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SerializationException
            or ArgumentException or InvalidOperationException or InvalidCastException or KeyNotFoundException
            or NotSupportedException or FormatException)
        {
            return [];
        }
    }

    private static CheckSumData FileOf(SerializationRecord? item) => item is ClassRecord file
        ? new(file.GetString("filename") ?? "", file.GetInt32("filesize"), file.GetString("checksum1") ?? "")
        : throw new SerializationException("The list holds something else than files.");
}
