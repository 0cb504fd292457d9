using Sideline;
using static VideoPlayer;

/// <summary>Plays a video for a screen, and tells it when that is ready, has ended or has failed.</summary>
public sealed class EngineVideoCtrl : Component
{
    [SetByCode]
    public VideoReady? OnReady;

    [SetByCode]
    public VideoEnd? OnEnd;

    [SetByCode]
    public VideoError? OnVideoError;

    public delegate void VideoEnd(VideoPlayer? player, EventType kind, ErrorCode code);

    public delegate void VideoReady(VideoPlayer? player, EventType kind, ErrorCode code);

    public delegate void VideoError(VideoPlayer? player, EventType kind, ErrorCode code);

    public VideoPlayer? videoPlayer { get; private set; }

    /// <summary>Plays the video at an absolute path or a URL once, as soon as it is there.</summary>
    public void Load(string videoPath)
    {
        if (videoPlayer != null)
        {
            videoPlayer.Events -= ComingEvent;
            videoPlayer.Events += ComingEvent;
            videoPlayer.Loops = false;
            videoPlayer.Open(videoPath, playsWhenReady: true);
        }
    }

    public void Play() => videoPlayer.OrNull()?.Play();

    public void Stop() => videoPlayer.OrNull()?.Stop();

    public void Unload() => Stop();

    public void SetVideoEndCallBack(VideoEnd? callBack) => OnEnd = callBack;

    public void SetVideoReadyCallBack(VideoReady? callBack) => OnReady = callBack;

    public void SetVideoErrorCallBack(VideoError? callBack) => OnVideoError = callBack;

    public void ComingEvent(VideoPlayer player, EventType kind, ErrorCode code)
    {
        switch (kind)
        {
            case EventType.ReadyToPlay:
                PrepareCompleted(player, kind, code);
                break;
            case EventType.Error:
                ErrorRecived(player, kind, code);
                break;
            case EventType.FinishedPlaying:
                EndReached(player, kind, code);
                break;
        }
    }

    public void EndReached(VideoPlayer player, EventType kind, ErrorCode code)
    {
        // Before the screen is told, which may play the next one.
        Stop();
        OnEnd?.Invoke(player, kind, code);
    }

    public void PrepareCompleted(VideoPlayer player, EventType kind, ErrorCode code)
        => OnReady?.Invoke(player, kind, code);

    public void ErrorRecived(VideoPlayer player, EventType kind, ErrorCode code)
        => OnVideoError?.Invoke(player, kind, code);

    protected override void OnCreated() => videoPlayer = Get<VideoPlayer>();
}
