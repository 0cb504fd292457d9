using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace BackEnd;

/// <summary>
/// A running back end: its web port, its function port and its chat port around one <see cref="World"/>.
/// </summary>
public sealed class BackEndServer : IAsyncDisposable
{
    /// <summary>Of each port. One who rests costs little; it is the silent thousands that would use up the memory.</summary>
    private const int MostConnections = 4000;

    private readonly WebApplication _host;
    private readonly CancellationTokenSource _closing = new();
    private readonly List<ListenOptions> _ports = [];

    private BackEndServer(World world)
    {
        World = world;
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            ServerOptions options = world.Options;
            kestrel.Limits.MaxConcurrentConnections = MostConnections;
            Listen(kestrel, options.WebPort, null);
            Listen(kestrel, options.FunctionPort, new FunctionPort(world, _closing.Token));
            Listen(kestrel, options.ChatPort, new ChatPort(world, _closing.Token));
        });
        _host = builder.Build();
        new WebPort(this).Serve(_host);
    }

    public World World { get; }

    public int WebPort => PortOf(_ports[0]);

    public int FunctionPort => PortOf(_ports[1]);

    public int ChatPort => PortOf(_ports[2]);

    /// <summary>What a client needs to check this back end's scripts and patches.</summary>
    public string PublicKey => World.Key.PublicKey;

    /// <summary>The system has asked the process to end.</summary>
    public CancellationToken Stopping => _host.Lifetime.ApplicationStopping;

    /// <summary>Returns once all three ports are open.</summary>
    /// <exception cref="IOException">A port is taken.</exception>
    /// <exception cref="InvalidDataException">What the folder holds cannot be read. It is left as it is.</exception>
    public static async Task<BackEndServer> Start(ServerOptions options)
    {
        BackEndServer server = new(new World(options));
        try
        {
            await server._host.StartAsync();
            return server;
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await World.CallOffMatches();
        await _closing.CancelAsync();
        await _host.StopAsync(new CancellationToken(canceled: true));
        await _host.DisposeAsync();
        World.Dispose();
    }

    private static int PortOf(ListenOptions port) => ((IPEndPoint)port.EndPoint).Port;

    private void Listen(KestrelServerOptions kestrel, int port, ConnectionHandler? handler)
        => kestrel.Listen(World.Options.Address, port, listening =>
        {
            _ports.Add(listening);
            listening.Use(static next => new AddressLimit(next).Admit);
            if (handler is not null)
            {
                listening.Run(handler.OnConnectedAsync);
            }
        });
}
