using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

/// <summary>
/// The back end as a process beside the game. It ends when its input closes, but for one that serves other games of the
/// same user: that outlives this one.
/// </summary>
public sealed class OwnBackEnd : IDisposable
{
    private const string ProgramName = "Server.dll";

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(60);

    private readonly Process _process;

    /// <summary>The line that it has yet to say, once somebody has waited for it.</summary>
    private Task<string?>? _nextLine;

    /// <summary>Returns when the back end is ready.</summary>
    /// <param name="folder">Where it keeps its accounts.</param>
    /// <param name="isOpen">It listens on the network at the usual ports, not on loopback at free ones.</param>
    /// <param name="sampleLines">What each list of a new account has at once, for who looks at screens.</param>
    /// <exception cref="IOException">It could not start, with its own words on why.</exception>
    public OwnBackEnd(string folder, bool isOpen = false, int? sampleLines = null)
    {
        _process = Launch([
            FindProgram(), "--data", folder, .. isOpen ? ["--host"] : Array.Empty<string>(),
            .. sampleLines is { } lines ? ["--sample", $"{lines}"] : Array.Empty<string>(),
            "--game", typeof(OwnBackEnd).Assembly.Location]);
        ConcurrentQueue<string> complaints = new();
        DataReceivedEventHandler note = (_, line) => complaints.Enqueue(line.Data ?? "");
        _process.ErrorDataReceived += note;
        _process.BeginErrorReadLine();
        Task<string?> firstLine = _process.StandardOutput.ReadLineAsync();
        if (!firstLine.Wait(s_patience))
        {
            _process.Kill();
        }

        if (firstLine.Result?.Split(' ') is not ["ready", string webPort, _, _, string key])
        {
            Dispose();
            throw new IOException($"The game's server could not start. {string.Join(' ', complaints)}".Trim());
        }

        _process.ErrorDataReceived -= note;
        _process.ErrorDataReceived += (_, line) => Console.Error.Write(
            line.Data is null ? "" : $"server: {line.Data}\n");
        Address = new BackEndAddress($"{IPAddress.Loopback}", int.Parse(webPort), key);
    }

    public BackEndAddress Address { get; }

    /// <summary>The address by which others on the network reach this machine.</summary>
    public static IPAddress AddressOnNetwork() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(card => card.OperationalStatus == OperationalStatus.Up)
        .Select(card => card.GetIPProperties())
        .OrderByDescending(card => card.GatewayAddresses.Count)
        .SelectMany(card => card.UnicastAddresses)
        .Select(entry => entry.Address)
        .FirstOrDefault(
            address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address))
        ?? IPAddress.Loopback;

    /// <summary>Whether somebody else would be left without a server if this game ended.</summary>
    public bool ServesOthers(int ownUid)
    {
        try
        {
            _process.StandardInput.WriteLine();
            _process.StandardInput.Flush();
        }
        catch (IOException)
        {
            return false;
        }

        return TryHear(TimeSpan.FromSeconds(1), out string? players)
            && players?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Any(uid => uid != $"{ownUid}") == true;
    }

    public void Dispose()
    {
        _process.StandardInput.Close();
        string? line;
        do
        {
            if (!TryHear(TimeSpan.FromSeconds(5), out line))
            {
                _process.Kill();
            }
        }
        while (line is not (null or "shared"));

        if (line is null)
        {
            _process.WaitForExit();
        }

        _process.Dispose();
    }

    /// <summary>Waits for its next line, which is none once it has ended.</summary>
    private bool TryHear(TimeSpan patience, out string? line)
    {
        _nextLine ??= _process.StandardOutput.ReadLineAsync();
        bool hasSpoken = _nextLine.Wait(patience);
        line = hasSpoken ? _nextLine.Result : null;
        _nextLine = hasSpoken ? null : _nextLine;
        return hasSpoken;
    }

    /// <summary>
    /// Beside the game or, while that is being developed, in the same place of the server's own project.
    /// </summary>
    private static string FindProgram()
    {
        string own = AppContext.BaseDirectory;
        string beside = Path.Combine(own, ProgramName);
        string project = Path.GetFullPath("../../..", own);
        return File.Exists(beside)
            ? beside
            : Path.GetFullPath(Path.Combine(project, "../Server", Path.GetRelativePath(project, own), ProgramName));
    }

    private static Process Launch(string[] arguments)
    {
        try
        {
            ProcessStartInfo start = new("dotnet", arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            };
            return Process.Start(start) ?? throw new IOException("The game's server could not start.");
        }
        catch (Win32Exception error)
        {
            throw new IOException($"The game's server could not start. {error.Message}", error);
        }
    }
}
