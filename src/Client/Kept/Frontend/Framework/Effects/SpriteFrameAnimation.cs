using Sideline;

/// <summary>
/// Shows drawings one after the other on its object's image. They have no size: each fills the place.
/// </summary>
public sealed class SpriteFrameAnimation : Component
{
    /// <summary>The frames a second, at most: what is left over of a frame's time is dropped.</summary>
    public float FPS = 5;

    public List<Drawing> SpriteFrames = [];
    public bool IsPlaying;
    public bool Foward = true;

    /// <summary>Whether it plays forward from its first frame on.</summary>
    public bool AutoPlay;

    public bool Loop;

    private DrawingView? ImageSource;
    private float mDelta;

    /// <summary>The frame that is shown; one beyond the end after a run that has stopped there.</summary>
    public int mCurFrame { get; private set; }

    public int FrameCount => SpriteFrames.Count;

    public void Play() => (IsPlaying, Foward) = (true, true);

    public void PlayReverse() => (IsPlaying, Foward) = (true, false);

    public void Pause() => IsPlaying = false;

    public void Resume() => IsPlaying = true;

    /// <summary>Stands still on the first frame.</summary>
    public void Stop()
    {
        (mCurFrame, IsPlaying) = (0, false);
        SetSprite(0);
    }

    /// <summary>Plays from the first frame.</summary>
    public void Rewind()
    {
        Stop();
        Play();
    }

    /// <summary>Shows a frame, if there is one of that number.</summary>
    public void SetSprite(int idx)
    {
        if (idx >= 0 && idx < FrameCount)
        {
            ImageSource?.Drawing = SpriteFrames[idx];
        }
    }

    /// <inheritdoc/>
    protected override void OnCreated() => ImageSource = Get<DrawingView>();

    /// <inheritdoc/>
    protected override void OnStart() => (IsPlaying, Foward) = (AutoPlay, Foward || AutoPlay);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!IsPlaying || FrameCount == 0)
        {
            return;
        }

        mDelta += Time.Delta;
        if (mDelta <= 1 / FPS)
        {
            return;
        }

        mDelta = 0;
        mCurFrame += Foward ? 1 : -1;
        if (mCurFrame < 0 || mCurFrame >= FrameCount)
        {
            if (!Loop)
            {
                IsPlaying = false;
                return;
            }

            mCurFrame = mCurFrame < 0 ? FrameCount - 1 : 0;
        }

        SetSprite(mCurFrame);
    }
}
