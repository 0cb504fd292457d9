using System.Net;

namespace Zanra.Serving;

/// <summary>The match server's line to one client: whole messages, in order. Nothing here ever waits.</summary>
internal interface ILink
{
    /// <summary>False once either end has closed it, or the client has stopped reading.</summary>
    bool IsOpen { get; }

    /// <summary>Where the client has come from. Several may share an address.</summary>
    IPAddress Address { get; }

    void Send(ReadOnlySpan<byte> message);

    /// <summary>The earliest message that has arrived, or none.</summary>
    byte[]? Take();

    /// <summary>Ends the line after what has been sent.</summary>
    void Close();
}
