using System.Text;
using System.Text.Json;
using Sideline;
using Zanra.Engine;

/// <summary>The list of all files of a version. It travels as JSON in a bundle of its own.</summary>
public sealed class CResourceCheckSumData
{
    private static readonly JsonSerializerOptions s_json = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        RespectNullableAnnotations = true,
    };

    public List<CheckSumData> GlobalData = [];
    public PackageMetaInfo packageMetaInfo;

    /// <summary>
    /// The version that a published list is for, so that an old one cannot be passed off as a new one.
    /// </summary>
    public int version;

    /// <summary>The manifest of a published version.</summary>
    public CheckSumData manifest = CheckSumData.Deletion(PatchMgr.ManifestName);

    /// <summary>The server's signature over <see cref="SignedBytes"/>.</summary>
    public string sign = "";

    /// <summary>The list in a bundle, or none.</summary>
    public static CResourceCheckSumData? From(Bundle? bundle)
    {
        try
        {
            return bundle?.Read(PatchMgr.CHECKSUM_FILENAME) is { } json
                ? JsonSerializer.Deserialize<CResourceCheckSumData>(json.Span, s_json)
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public byte[] ToBundle()
    {
        byte[] json = JsonSerializer.SerializeToUtf8Bytes(this, s_json);
        return BundleFile.Pack([new BundleItem(PatchMgr.CHECKSUM_FILENAME, AssetKinds.Text, json)]);
    }

    /// <summary>Everything that the patcher acts on, a line each.</summary>
    public byte[] SignedBytes() => Encoding.UTF8.GetBytes($"patch {version}\n" + string.Concat(
        GlobalData.Prepend(manifest).Select(file => $"{file.filename}\t{file.filesize}\t{file.checksum1}\n")));
}
