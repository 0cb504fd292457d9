using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

/// <summary>
/// The back end as a process beside the game. It ends when its input closes, but for one that serves other games of the
/// same user: that outlives this one. If it ends before, it is started again at the same ports, so that all who were
/// connected find it there.
/// </summary>
public sealed class OwnBackEnd : IDisposable
{
    private const string ProgramName = "Server.dll";

    /// <summary>What it says again and again until it has looked through all accounts.</summary>
    private const string Checking = "checking";

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(60);

    /// <summary>Before every further start, so that one that fails at once does not keep the machine busy.</summary>
    private static readonly TimeSpan s_pause = TimeSpan.FromSeconds(1);

    private readonly string[] _arguments;
    private readonly CancellationToken _leaving;
    private readonly Lock _lock = new();
    private Process? _process;
    private bool _isOver;

    /// <summary>The line that it has yet to say, once somebody has waited for it.</summary>
    private Task<string?>? _nextLine;

    /// <summary>Returns when the back end is ready.</summary>
    /// <param name="folder">Where it keeps its accounts.</param>
    /// <param name="isOpen">It listens on the network at the usual ports, not on loopback at free ones.</param>
    /// <param name="sampleLines">What each list of a new account has at once, for who looks at screens.</param>
    /// <param name="usesTcp">Its matches use TCP.</param>
    /// <param name="leaving">Ends a back end that is not ready yet.</param>
    /// <exception cref="IOException">It could not start, with its own words on why.</exception>
    public OwnBackEnd(
        string folder, bool isOpen = false, int? sampleLines = null, bool usesTcp = false,
        CancellationToken leaving = default)
    {
        _leaving = leaving;
        _arguments =
        [
            FindProgram(), "--data", folder, .. isOpen ? ["--host"] : Array.Empty<string>(),
            .. usesTcp ? ["--tcp"] : Array.Empty<string>(),
            .. sampleLines is { } lines ? ["--sample", $"{lines}"] : Array.Empty<string>(),
            "--game", typeof(OwnBackEnd).Assembly.Location,
        ];
        string[] ready = Start();
        _arguments = [.. _arguments, "--ports", .. ready[1..4]];
        Address = new BackEndAddress($"{IPAddress.Loopback}", int.Parse(ready[1]), ready[4]) { IsOwn = true, IsOpen = isOpen };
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
        lock (_lock)
        {
            try
            {
                _process?.StandardInput.WriteLine();
                _process?.StandardInput.Flush();
            }
            catch (IOException)
            {
                return false;
            }

            return _process is not null && TryHear(_process, TimeSpan.FromSeconds(5), out string? players)
                && players?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Any(uid => uid != $"{ownUid}") == true;
        }
    }

    public void Dispose()
    {
        lock (_lock)
        {
            _isOver = true;
            if (_process is not null)
            {
                End(_process);
            }
        }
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

    /// <summary>Closes its input, and waits for its end unless it goes on for others.</summary>
    private void End(Process process)
    {
        process.StandardInput.Close();
        string? line;
        do
        {
            if (!TryHear(process, TimeSpan.FromSeconds(5), out line))
            {
                process.Kill();
            }
        }
        while (line is not (null or "shared"));

        if (line is null)
        {
            process.WaitForExit();
        }

        process.Dispose();
    }

    /// <summary>Waits for its next line, which is none once it has ended.</summary>
    private bool TryHear(Process process, TimeSpan patience, out string? line)
    {
        _nextLine ??= process.StandardOutput.ReadLineAsync();
        bool hasSpoken = _nextLine.Wait(patience);
        line = hasSpoken ? _nextLine.Result : null;
        _nextLine = hasSpoken ? null : _nextLine;
        return hasSpoken;
    }

    /// <summary>Launches the back end, and returns what it says when it is ready.</summary>
    private string[] Start()
    {
        Process process = Launch(_arguments);
        ConcurrentQueue<string> complaints = new();
        DataReceivedEventHandler note = (_, line) => complaints.Enqueue(line.Data ?? "");
        process.ErrorDataReceived += note;
        process.BeginErrorReadLine();
        _nextLine = null;
        string? firstLine;

        // Until it is ready it has told nobody anything, so nothing is lost with it.
        using (_leaving.Register(process.Kill))
        {
            do
            {
                if (!TryHear(process, s_patience, out firstLine))
                {
                    process.Kill();
                }

                BackEndAddress.IsChecking = firstLine == Checking;
            }
            while (firstLine == Checking);
        }

        if (firstLine?.Split(' ') is not ["ready", _, _, _, _] ready)
        {
            End(process);
            throw new IOException($"The game's server could not start. {string.Join(' ', complaints)}".Trim());
        }

        process.ErrorDataReceived -= note;
        process.ErrorDataReceived += (_, line) => Console.Error.Write(
            line.Data is null ? "" : $"server: {line.Data}\n");
        _process = process;

        // On a thread of its own: whoever ends the process meanwhile would wait for this handler, and it for him.
        process.Exited += (_, _) => Task.Run(StartAgain);
        process.EnableRaisingEvents = true;
        return ready;
    }

    /// <summary>The back end has ended, perhaps by itself.</summary>
    private void StartAgain()
    {
        while (true)
        {
            Thread.Sleep(s_pause);
            lock (_lock)
            {
                if (_isOver)
                {
                    return;
                }

                try
                {
                    _process?.Dispose();
                    _process = null;
                    Start();
                    BackEndAddress.HasRestarted = true;
                    return;
                }
                catch (IOException error)
                {
                    Console.Error.WriteLine(error.Message);
                }
            }
        }
    }
}
