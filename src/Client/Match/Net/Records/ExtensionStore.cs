using System.Runtime.InteropServices;

namespace Zanra;

/// <summary>
/// Encoded fields that a record does not know, kept so that they survive being read and written again.
/// </summary>
public sealed class ExtensionStore
{
    private readonly List<byte> _bytes = [];

    public ReadOnlySpan<byte> Bytes => CollectionsMarshal.AsSpan(_bytes);

    public void Append(ReadOnlySpan<byte> field) => _bytes.AddRange(field);
}
