/// <summary>Seconds that run down in real time, shared by whoever holds them.</summary>
public sealed class CMTimeInfoFactory
{
    private CMTimeInfo _time;

    /// <summary>Counts down from one moment to another; both in seconds of the server.</summary>
    public CMTimeInfoFactory(long now, long dest)
    {
        _time = new CMTimeInfo(now, dest);
    }

    /// <summary>Counts down so many seconds.</summary>
    public CMTimeInfoFactory(long remainTime)
    {
        _time = new CMTimeInfo(1, 1) { remainTime = Math.Max(0, remainTime) };
    }

    /// <inheritdoc cref="CMTimeInfo.remainTime"/>
    public ref float remainTime => ref _time.remainTime;

    /// <inheritdoc cref="CMTimeInfo.timeStamp"/>
    public ref float timeStamp => ref _time.timeStamp;

    /// <inheritdoc cref="CMTimeInfo.Setup"/>
    public void Setup(long now, long dest) => _time.Setup(now, dest);

    /// <inheritdoc cref="CMTimeInfo.CheckRemainTime"/>
    public bool CheckRemainTime() => _time.CheckRemainTime();

    /// <inheritdoc cref="CMTimeInfo.Elapse"/>
    public void Elapse() => _time.Elapse();
}
