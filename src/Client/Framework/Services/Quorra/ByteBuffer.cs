namespace Quorra;

/// <summary>Bytes that the scripts' connection carries.</summary>
public sealed class ByteBuffer(byte[] bytes)
{
    /// <summary>The bytes.</summary>
    public byte[] ToBytes() => bytes;
}
