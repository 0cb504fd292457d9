#pragma warning disable RS0030 // Sockets are read beside the game, where its clock can't be asked.
using System.Diagnostics;

/// <summary>A stopwatch that one thread starts and others read.</summary>
public sealed class ThreadSafeStopwatch
{
    private readonly Stopwatch watch = new();

    public double ElapsedSeconds
    {
        get
        {
            lock (this)
            {
                return watch.Elapsed.TotalSeconds;
            }
        }
    }

    public void Start()
    {
        lock (this)
        {
            watch.Start();
        }
    }

    public void Stop()
    {
        lock (this)
        {
            watch.Stop();
        }
    }
}
