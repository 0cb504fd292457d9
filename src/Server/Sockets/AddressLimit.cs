using System.Collections.Concurrent;
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace BackEnd;

/// <summary>Keeps one address from taking all the places of a port.</summary>
internal sealed class AddressLimit(ConnectionDelegate next)
{
    private const int MostConnections = 100;

    private readonly ConcurrentDictionary<IPAddress, int> _connections = [];

    public async Task Admit(ConnectionContext socket)
    {
        IPAddress address = Connection.AddressOf(socket.RemoteEndPoint);
        try
        {
            if (_connections.AddOrUpdate(address, 1, (_, count) => count + 1) <= MostConnections)
            {
                await next(socket);
            }
        }
        finally
        {
            _connections.AddOrUpdate(address, 0, (_, count) => count - 1);
            _connections.TryRemove(KeyValuePair.Create(address, 0));
        }
    }
}
