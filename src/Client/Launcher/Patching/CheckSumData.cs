using System.Security.Cryptography;

/// <summary>One file in a list of the patcher.</summary>
/// <param name="filename">Its path from the folder of the bundles, with forward slashes.</param>
/// <param name="filesize">Its length in bytes; -1 for a file that a patch has taken away.</param>
/// <param name="checksum1">Its SHA-256 in hexadecimal digits; empty for a file that a patch has taken away.</param>
public readonly record struct CheckSumData(string filename, int filesize, string checksum1) : IComparable<CheckSumData>
{
    public bool IsDeleted => filesize == -1 && checksum1.Length == 0;

    /// <summary>Whether its name leads to a file inside the folder that it is counted from.</summary>
    public bool StaysInFolder => filename is not null && filename.AsSpan().IndexOfAny("\\:\0\t\n") < 0
        && filename.Split('/').All(part => part is not ("" or "." or ".."));

    public static CheckSumData Of(string filename, ReadOnlySpan<byte> content)
        => new(filename, content.Length, Convert.ToHexString(SHA256.HashData(content)));

    public static CheckSumData Deletion(string filename) => new(filename, -1, "");

    public bool HasChecksumOf(CheckSumData other)
        => string.Equals(checksum1, other.checksum1, StringComparison.OrdinalIgnoreCase);

    public bool Describes(ReadOnlySpan<byte> content)
        => content.Length == filesize && HasChecksumOf(Of(filename, content));

    /// <inheritdoc/>
    public int CompareTo(CheckSumData other) => string.CompareOrdinal(filename, other.filename);
}
