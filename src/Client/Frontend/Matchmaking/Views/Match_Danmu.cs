using Sideline;

/// <summary>A line of chat that crosses the screen from right to left, fading in and out at the edges.</summary>
public sealed class Match_Danmu : Component
{
    private const float FadeLength = 300;
    private const float RightEdge = 200;
    private const float LeftEdge = -1100;

    /// <summary>Its number among its owner's lines, from 1.</summary>
    public int id;
    public TweenPosition pos = null!;
    public Label content = null!;

    /// <summary>Run once when the line has crossed.</summary>
    public OnFinish? Done;
    public bool isPlaying;

    public delegate void OnFinish();

    public void StartPlay(string text)
    {
        pos.time = Chance.Show.Range(6, 8);
        Object.Active = true;
        (content.Tint, content.Alpha, content.Text) = (Color.White, 1, text);
        pos.target_v.Y = Transform.LocalPosition.Y;
        pos.Init();
        pos.SetOnComplet(Finish).Excute();
        isPlaying = true;
    }

    /// <summary>Hides the line. It stays taken until its time is over.</summary>
    public void StopPlay() => Object.Active = false;

    public bool IsPlaying() => isPlaying;

    protected override void OnFrame()
    {
        float x = Transform.LocalPosition.X;
        float fromEdge = MathF.Min(x - LeftEdge, RightEdge - x);
        if (fromEdge < FadeLength)
        {
            content.Alpha = MathF.Max(0, fromEdge / FadeLength);
        }
    }

    private void Finish()
    {
        Object.Active = false;
        Done?.Invoke();
        (isPlaying, Done) = (false, null);
    }
}
