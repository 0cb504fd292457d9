using Sideline;

/// <summary>
/// Watches from a thread of its own whether something goes on: unless it is reset in time, it tells its subscribers.
/// A stopped wait tells them too.
/// </summary>
public class Calculagraph
{
    private const int LongestSleep = 1000;

    private readonly object? _userdata;
    private TimeSpan _timeout = TimeSpan.FromSeconds(10);
    private long _startTime;
    private int _waits;
    private volatile bool _hasStarted;
    private Thread? th;

    /// <summary>Prepares a time-out of 10 seconds.</summary>
    /// <param name="userdata">Handed to the subscribers.</param>
    public Calculagraph(object? userdata)
    {
        _userdata = userdata;
        TimeOver += OnTimeOver;
    }

    /// <summary>Called when a wait has ended, on its own thread.</summary>
    public event TimeoutCaller? TimeOver;

    /// <summary>Seconds until the time-out; a value below 1 is ignored.</summary>
    public int Timeout
    {
        get => (int)_timeout.TotalSeconds;
        set
        {
            if (value >= 1)
            {
                _timeout = TimeSpan.FromSeconds(value);
            }
        }
    }

    /// <summary>Whether a wait goes on.</summary>
    public bool HasStarted => _hasStarted;

    /// <summary>Begins to wait, in place of an earlier wait.</summary>
    public void Start()
    {
        Reset();
        _hasStarted = true;
        int wait = Interlocked.Increment(ref _waits);
        th = new Thread(() => WaitCall(wait)) { IsBackground = true, Name = nameof(Calculagraph) };
        th.Start();
    }

    /// <summary>Gives what is watched the whole time again.</summary>
    public void Reset() => Volatile.Write(ref _startTime, Calendar.Source.GetTimestamp());

    /// <summary>Ends the wait.</summary>
    public void Stop() => _hasStarted = false;

    /// <summary>The timer's own part in its end.</summary>
    protected virtual void OnTimeOver(object? userdata) => _hasStarted = false;

    private void WaitCall(int wait)
    {
        try
        {
            while (_hasStarted && !checkTimeout(out TimeSpan left))
            {
                Thread.Sleep((int)Math.Clamp(left.TotalMilliseconds + 1, 1, LongestSleep));
            }

            if (wait == Volatile.Read(ref _waits))
            {
                TimeOver?.Invoke(_userdata);
            }
        }
        catch (Exception error)
        {
            _hasStarted = false;
            Log.Warning($"A time-out was not handled: {error.Message}");
        }
    }

    private bool checkTimeout(out TimeSpan left)
    {
        // The other way round, a reset between the two readings would come too late.
        long now = Calendar.Source.GetTimestamp();
        left = _timeout - Calendar.Source.GetElapsedTime(Volatile.Read(ref _startTime), now);
        return left <= TimeSpan.Zero;
    }
}
