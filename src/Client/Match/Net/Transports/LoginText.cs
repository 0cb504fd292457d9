using System.Globalization;

namespace Zanra;

/// <summary>The plain words that pass between a client and the match server before the first frame.</summary>
public static class LoginText
{
    /// <summary>The server's first word over ENet.</summary>
    public static ReadOnlySpan<byte> Handshake => "handshake"u8;

    public static ReadOnlySpan<byte> Accepted => "loginsucc"u8;

    /// <summary>The line is no login.</summary>
    public static ReadOnlySpan<byte> Malformed => "loginfail"u8;

    /// <summary>The match has no seat with these keys.</summary>
    public static ReadOnlySpan<byte> Refused => "joinfail"u8;

    /// <summary>A client's first line. Who comes to watch adds a word of his own.</summary>
    public static string Line(int uid, string roomKey, string networkKey, string? watching)
        => string.Create(CultureInfo.InvariantCulture, $"login {uid} {roomKey} {networkKey}")
            + (watching is null ? "" : $" {watching}");

    /// <summary>Who a first line claims to be; none if it is no login.</summary>
    public static (int Uid, string RoomKey, string NetworkKey)? Read(string line)
        => line.Split(' ') is ["login", string number, string roomKey, string networkKey, ..]
            && int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int uid)
                ? (uid, roomKey, networkKey)
                : null;
}
