using Sideline;

/// <summary>Seconds that run down in real time, as a value.</summary>
public struct CMTimeInfo
{
    public float remainTime;
    public float timeStamp;

    /// <summary>Counts down from one moment to another; both in seconds of the server.</summary>
    public CMTimeInfo(long now, long dest)
    {
        Setup(now, dest);
    }

    /// <summary>Counts down anew.</summary>
    public void Setup(long now, long dest)
    {
        remainTime = dest != 0 && now != 0 && dest >= now ? dest - now : 0;
        timeStamp = (float)Time.Real;
    }

    /// <summary>Whether nothing is left.</summary>
    public readonly bool CheckRemainTime() => remainTime <= 0 || remainTime <= Time.Real - timeStamp;

    /// <summary>Brings the seconds up to date.</summary>
    public void Elapse()
    {
        if (remainTime > 0)
        {
            float now = (float)Time.Real;
            remainTime = MathF.Max(0, remainTime - (now - timeStamp));
            timeStamp = now;
        }
    }
}
