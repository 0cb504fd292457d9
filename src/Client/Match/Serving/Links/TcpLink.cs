using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Zanra.Serving;

/// <summary>
/// A client on a socket that never blocks. Every message goes with its length in front, high byte first.
/// </summary>
internal sealed class TcpLink(Socket socket) : ILink
{
    private const int LengthSize = 2;

    /// <summary>No honest client says more in one message.</summary>
    private const int LongestMessage = 4096;

    /// <summary>A client who leaves so many bytes unread has stopped reading.</summary>
    private const int LongestBacklog = 1 << 17;

    private readonly byte[] _received = new byte[2 * LongestMessage];
    private readonly byte[] _unsent = new byte[LongestBacklog];
    private int _receivedCount;
    private int _unsentCount;

    public bool IsOpen { get; private set; } = true;

    public IPAddress Address { get; } = (socket.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;

    public void Send(ReadOnlySpan<byte> message)
    {
        if (_unsentCount + LengthSize + message.Length > _unsent.Length)
        {
            Drop();
        }

        if (IsOpen)
        {
            BinaryPrimitives.WriteUInt16BigEndian(_unsent.AsSpan(_unsentCount), (ushort)message.Length);
            message.CopyTo(_unsent.AsSpan(_unsentCount + LengthSize));
            _unsentCount += LengthSize + message.Length;
        }
    }

    public byte[]? Take()
    {
        int length = _receivedCount < LengthSize ? 0 : BinaryPrimitives.ReadUInt16BigEndian(_received);
        if (length > LongestMessage)
        {
            Drop();
        }

        if (LengthSize + length > _receivedCount || length > LongestMessage)
        {
            return null;
        }

        byte[] message = _received.AsSpan(LengthSize, length).ToArray();
        _receivedCount -= LengthSize + length;
        _received.AsSpan(LengthSize + length, _receivedCount).CopyTo(_received);
        return message;
    }

    public void Close()
    {
        Service();
        Drop();
    }

    public void Service()
    {
        if (IsOpen && _unsentCount > 0)
        {
            int sent = socket.Send(_unsent.AsSpan(0, _unsentCount), SocketFlags.None, out SocketError error);
            _unsentCount -= sent;
            _unsent.AsSpan(sent, _unsentCount).CopyTo(_unsent);
            DropOn(error);
        }

        if (IsOpen && _receivedCount < _received.Length)
        {
            int count = socket.Receive(_received.AsSpan(_receivedCount), SocketFlags.None, out SocketError error);
            _receivedCount += count;
            DropOn(count == 0 && error == SocketError.Success ? SocketError.Disconnecting : error);
        }
    }

    private void DropOn(SocketError error)
    {
        if (error is not (SocketError.Success or SocketError.WouldBlock))
        {
            Drop();
        }
    }

    private void Drop()
    {
        IsOpen = false;
        socket.Dispose();
    }
}
