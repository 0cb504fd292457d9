using Sideline;

/// <summary>Tells a screen when its video is ready, has ended or has failed.</summary>
[StandIn("No video is played.")]
public sealed class EngineVideoCtrl : Component
{
    public delegate void VideoEnd(VideoPlayer? player, VideoPlayer.EventType kind, VideoPlayer.ErrorCode code);

    public delegate void VideoReady(VideoPlayer? player, VideoPlayer.EventType kind, VideoPlayer.ErrorCode code);

    public delegate void VideoError(VideoPlayer? player, VideoPlayer.EventType kind, VideoPlayer.ErrorCode code);
}
