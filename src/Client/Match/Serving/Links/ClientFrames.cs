using System.Buffers.Binary;
using Zanra.Network;

namespace Zanra.Serving;

/// <summary>
/// What a client may say. All else is dropped unread: above all the requests to the ball, which name their own
/// outcome, and the developers' options.
/// </summary>
internal static class ClientFrames
{
    /// <summary>
    /// The record in a frame and its channel; none if the frame is damaged or not a client's to send.
    /// </summary>
    public static Message? Read(ReadOnlySpan<byte> frame, out uint channel)
    {
        channel = 0;
        if (frame.Length < Packet.ADDRESS_HEADER)
        {
            return null;
        }

        channel = BinaryPrimitives.ReadUInt16LittleEndian(frame[2..]);
        Message? record = New((PacketID)BinaryPrimitives.ReadUInt16LittleEndian(frame));
        return record is not null && WireForm.TryDecode(frame[Packet.ADDRESS_HEADER..], record, dropsUnknown: true)
            ? record
            : null;
    }

    private static Message? New(PacketID id) => id switch
    {
        PacketID.LOGINREQ => new LoginReq(),
        PacketID.CHANGEUSERCONTROLPLAYER => new ChangeUserControlPlayer(),
        PacketID.C2SSYNCCHARPOSNEXT => new C2SSyncCharPosNext(),
        PacketID.LOGOUT or PacketID.PING or PacketID.HEARTBEAT or PacketID.LOADINGCOMPLETE or PacketID.C2SREADY2PLAY
            or PacketID.CHAT or PacketID.EMOTICON or PacketID.VIMORREADY or PacketID.CHANGECHARACTERTYPE
            or PacketID.CHARACTERSTATE or PacketID.MOVEPACKET or PacketID.DEFENCEPACKET or PacketID.STOPPACKET
            or PacketID.COLLISION or PacketID.MOVESTEPBACK or PacketID.SEND_FALLDOWN or PacketID.PENDINGACTIONPACKET
            or PacketID.MARK_CHECK or PacketID.OWNBALLNOTICE or PacketID.SHOOTCANCELREQ
            or PacketID.BALLCLEARREQ => ReceivedRecords.New(id),
        _ => null,
    };
}
