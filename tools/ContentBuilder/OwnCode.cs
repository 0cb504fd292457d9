using System.Reflection;
using System.Security.Cryptography;

namespace Sideline.ContentBuilder;

/// <summary>
/// The source code that this program was built from, which lies in it by rooms. Whoever keeps results asks for the
/// state of the rooms that made them, and so never keeps what older code made.
/// </summary>
internal static class OwnCode
{
    private const string Mark = "code/";

    /// <summary>Some rooms in short: the folders here, and those of the engine that write formats.</summary>
    public static string StateOf(params string[] rooms)
    {
        Assembly program = typeof(OwnCode).Assembly;
        using IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string name in program.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            if (rooms.Any(room => name.StartsWith($"{Mark}{room}/", StringComparison.Ordinal)))
            {
                using Stream source = program.GetManifestResourceStream(name)!;
                byte[] text = new byte[source.Length];
                source.ReadExactly(text);
                hash.AppendData(text);
            }
        }

        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
