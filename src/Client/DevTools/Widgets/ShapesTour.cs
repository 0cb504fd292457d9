/*
 * Fills the chart and the drop-down with sample values, then makes a short film in memory, writes
 * it to the cache folder and has the video widget load it. Film paints one picture for a frame
 * number, and the callbacks turn what the player reports into the text of VideoNews.
 */
using System.Numerics;
using Sideline;

/// <summary>Feeds the page of charts, drop-downs and the video.</summary>
public sealed class ShapesTour : Component
{
    private const int Frames = 48;
    private const int Rate = 24;
    private const int Width = 256;
    private const int Height = 144;
    private const float Radius = 16;

    public ZanraRadarChart Radar = null!;
    public ZanraDropDown Players = null!;
    public EngineVideoCtrl Video = null!;

    /// <summary>Says how the video is doing.</summary>
    public Label VideoNews = null!;

    public void Shuffle() => Radar.Refresh([Draw(), Draw(), Draw()]);

    /// <summary>Shows the further texts of the chosen player.</summary>
    public void Choose(int index)
    {
        Players.txt_args?.Text = Answers[index].args;
        Players.txt_sArgs?.Text = Answers[index].sArgs;
    }

    /// <summary>
    /// Builds a new list at each read, but in the same order, so an index from the drop-down fits
    /// here too.
    /// </summary>
    private static List<ZanraOptionData> Answers
        => [new("Pico", "PG", "172"), new("Tank", "C", "208"), new("Jade", "SF", "190")];

    protected override void OnStart()
    {
        Radar.Refresh([0.9, 0.55, 0.75]);
        Players.AddOptions(Answers);
        Choose(0);

        // The game ships no video, so one is filmed here.
        string path = Path.Combine(Folders.Cache, "bounce.video");
        // 48 frames at 24 a second make two seconds. The file is made anew at each start, so
        // losing it costs nothing.
        SafeFile.Write(path, VideoFile.Write(Rate, Enumerable.Range(0, Frames).Select(Film)), survivesPowerCut: false);
        // The callbacks are set before Load, so that no early report is missed.
        Video.SetVideoReadyCallBack((_, kind, _) => VideoNews.Text = $"{kind}");
        Video.SetVideoEndCallBack((_, kind, _) => VideoNews.Text = $"{kind}");
        Video.SetVideoErrorCallBack((_, _, code) => VideoNews.Text = $"{code}");
        Video.Load(path);
    }

    private static float Draw() => Chance.Show.Range(0.3f, 1);

    /// <summary>A ball that bounces across a court.</summary>
    private static Picture Film(int frame)
    {
        const float Floor = Height - 24;
        // Dividing by 47 lets the last frame reach exactly 1.
        float share = frame / (Frames - 1f);
        // The centre runs from x 32 to 224. It starts 80 above its resting height, and the cosine
        // is zero at shares 0.2, 0.6 and 1, where the ball touches the floor; the tops between
        // shrink to 64 and 48.
        Vector2 ball = new(
            float.Lerp(2 * Radius, Width - (2 * Radius), share),
            Floor - Radius - (80 * (1 - (share / 2)) * MathF.Abs(MathF.Cos(share * MathF.Tau * 1.25f))));
        return Picture.Paint(Width, Height, (x, y) =>
        {
            Vector2 way = new Vector2(x, y) - ball;
            Vector3 behind = y > Floor ? new(0.06f, 0.49f, 0.44f) : new(0.13f + (0.3f * y / Height), 0.1f, 0.4f);
            Vector3 skin = Math.Min(Math.Abs(way.X), Math.Abs(way.Y)) < 1 ? new(0.3f, 0.1f, 0.1f) : new(1, 0.5f, 0.15f);
            // Blends over the last pixel of the radius: at distance 15.5 the ball covers half, and
            // from 16 on the background shows.
            return Rgba.From(Vector3.Lerp(behind, skin, Math.Clamp(Radius - way.Length(), 0, 1)));
        });
    }
}
