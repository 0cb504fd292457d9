using Sideline;

/// <summary>Plays a video in its object's place.</summary>
[StandIn("No video is played.")]
public sealed class VideoPlayer : Component
{
    public delegate void VideoEnd();

    public delegate void VideoReady();

    public delegate void VideoFirstFrameReady();

    public delegate void VideoError(ErrorCode code, ErrorCode extra);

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
    }
}
