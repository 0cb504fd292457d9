/// <summary>A numbered message with bytes, for scripts that speak a protocol of their own.</summary>
public sealed class MsgPacket
{
    public ushort id;
    public int seq;
    public ushort errno;
    public byte[] data = [];
}
