/*
 * Loads a whole video into memory in the background, then picks its pictures by elapsed real time.
 * Open starts a fetch; OnFrame polls it, passes the bytes through VideoFile.Read to Prepare, and
 * on later frames has Advance choose the picture. Listeners are called synchronously and may call
 * Open, Play or Stop from inside an event, so the order of state changes and Tell calls matters.
 */
using Sideline;

/// <summary>Plays a <see cref="VideoFile"/> in the picture view beside it.</summary>
public sealed class VideoPlayer : Component
{
    private const int NoFrame = -1;

    /// <summary>
    /// Null until a fetch has been read, and after a failed load; Play then only records the wish
    /// to play.
    /// </summary>
    private VideoFile? _video;
    private Task<byte[]>? _fetch;
    private bool _playsWhenReady;
    private double _seconds;
    /// <summary>
    /// Set before decoding, so a frame that fails is not decoded again while the position stays on
    /// it.
    /// </summary>
    private int _shown = NoFrame;

    public delegate void VideoEnd();

    public delegate void VideoReady();

    public delegate void VideoFirstFrameReady();

    public delegate void VideoError(ErrorCode code, ErrorCode extra);

    /// <summary>Tells all that happens to the video.</summary>
    public event Action<VideoPlayer, EventType, ErrorCode>? Events;

    public enum EventType
    {
        MetaDataReady = 0,
        ReadyToPlay = 1,
        Started = 2,
        FirstFrameReady = 3,
        FinishedPlaying = 4,
        Closing = 5,
        Error = 6,
    }

    public enum ErrorCode
    {
        None = 0,
        LoadFailed = 1,
        DecodeFailed = 2,
    }

    public bool Loops { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Begins to load a video from an absolute path or a URL, in place of the one before.</summary>
    public void Open(string path, bool playsWhenReady)
    {
        // Replacing a fetch still under way raises no Closing. That fetch runs on, but its result
        // is dropped because _fetch no longer points to it.
        if (_video is not null)
        {
            Tell(EventType.Closing);
        }

        (_video, _seconds, _shown, IsPlaying) = (null, 0, NoFrame, false);
        (_fetch, _playsWhenReady) = (Fetch(path), playsWhenReady);
    }

    /// <summary>Goes on from where it stands; after the end, that is the beginning.</summary>
    public void Play()
    {
        _playsWhenReady = true;
        if (_video is not null && !IsPlaying)
        {
            IsPlaying = true;
            Tell(EventType.Started);
        }
    }

    /// <summary>Halts on the frame that is shown.</summary>
    public void Stop() => IsPlaying = _playsWhenReady = false;

    protected override void OnFrame()
    {
        if (_fetch is { IsCompleted: true } fetch)
        {
            // Cleared before Prepare, whose listeners may call Open; clearing afterwards would
            // lose the new fetch.
            _fetch = null;
            Prepare(fetch.Exception is null ? VideoFile.Read(fetch.Result) : null);
        }
        else if (IsPlaying && _video is { } video)
        {
            Advance(video);
        }
    }

    private static async Task<byte[]> Fetch(string path)
    {
        // A relative path throws here, inside the task, so it reaches listeners as LoadFailed
        // rather than as an exception from Open.
        Uri address = new(path, UriKind.Absolute);
        if (address.IsFile)
        {
            return await File.ReadAllBytesAsync(Path.IsPathRooted(path) ? path : address.LocalPath);
        }

        using WebRequest request = WebRequest.Get(path);
        await request.Done;
        return request.Error is null ? request.Bytes : [];
    }

    private void Prepare(VideoFile? video)
    {
        _video = video;
        if (video is null)
        {
            Tell(EventType.Error, ErrorCode.LoadFailed);
            return;
        }

        Tell(EventType.MetaDataReady);
        Tell(EventType.ReadyToPlay);

        // A listener may have opened another video by now.
        if (_video == video && TryShow(video, 0))
        {
            Tell(EventType.FirstFrameReady);
            // Read after the events, so a listener that calls Stop on ReadyToPlay keeps the video
            // on its first frame.
            if (_playsWhenReady)
            {
                Play();
            }
        }
    }

    private void Advance(VideoFile video)
    {
        _seconds += Time.RealDelta;
        double frame = _seconds * video.Rate;
        // With a Rate of 25 and a Count of 50, 1.5 seconds gives 37.5 and shows frame 37; 2
        // seconds gives 50 and ends the run.
        if (frame < video.Count)
        {
            TryShow(video, (int)frame);
            return;
        }

        (_seconds, IsPlaying) = (0, Loops);
        // A looping video starts over without FinishedPlaying.
        if (!Loops)
        {
            Tell(EventType.FinishedPlaying);
        }
    }

    private bool TryShow(VideoFile video, int frame)
    {
        if (frame == _shown)
        {
            return true;
        }

        _shown = frame;
        if (video.Frame(frame) is not { } picture)
        {
            Tell(EventType.Error, ErrorCode.DecodeFailed);
            return false;
        }

        Get<PictureView>()?.Picture = picture;
        return true;
    }

    private void Tell(EventType kind, ErrorCode code = ErrorCode.None) => Events?.Invoke(this, kind, code);
}
