using System.Numerics;

namespace Sideline;

/// <summary>
/// Everything in the running scenes that can be seen. Components enter and leave by themselves; whoever draws only
/// walks these lists.
/// </summary>
public sealed class Drawables
{
    /// <summary>The eyes, in no order.</summary>
    public List<Camera> Cameras { get; } = [];

    /// <summary>Bodies that bend, and the ball.</summary>
    public List<Figure> Figures { get; } = [];

    /// <summary>See-through likenesses of figures.</summary>
    public List<Afterimage> Afterimages { get; } = [];

    /// <summary>Pictures of baked light, by the number that scenery names. A new list is a new light.</summary>
    public IReadOnlyList<Picture?> LightMaps { get; set; } = [];

    /// <summary>The places of the interface that show figures of their own.</summary>
    public List<FigureView> FigureViews { get; } = [];

    /// <summary>What stands still.</summary>
    public List<Scenery> Scenery { get; } = [];

    /// <summary>The painted floor; the last one counts.</summary>
    public List<PaintedFloor> Floors { get; } = [];

    /// <summary>Rings on the floor.</summary>
    public List<FloorRing> Rings { get; } = [];

    /// <summary>The flat shapes on the floor.</summary>
    public List<FloorPatch> Patches { get; } = [];

    /// <summary>Lamps that can be seen shining.</summary>
    public List<Glow> Glows { get; } = [];

    /// <summary>Simple see-through bodies.</summary>
    public List<Primitive> Primitives { get; } = [];

    /// <summary>The light that everything stands in; the last one counts.</summary>
    public List<Mood> Moods { get; } = [];

    /// <summary>Pieces of interface, the lowest first.</summary>
    public List<Canvas> Canvases { get; } = [];

    /// <summary>Widgets at points of the world.</summary>
    public List<Sign> Signs { get; } = [];

    /// <summary>Sparks, dust and light.</summary>
    public List<ParticleSystem> Particles { get; } = [];

    /// <summary>Pictures in the world.</summary>
    public List<Billboard> Billboards { get; } = [];

    /// <summary>Lines and trails.</summary>
    public List<Ribbon> Ribbons { get; } = [];

    /// <summary>Pictures between points of the world.</summary>
    public List<PictureMesh> Meshes { get; } = [];

    /// <summary>Small lamps.</summary>
    public List<PointLight> Lights { get; } = [];

    /// <summary>Whether a window shows all this.</summary>
    public bool AreShown { get; set; }

    /// <summary>Raised when the texture that holds the letters of all fonts was full, and has begun anew.</summary>
    public Signal LettersRebuilt { get; } = new();

    /// <summary>Has a picture ready for the next frame's drawing, if there is any.</summary>
    internal void Expect(Picture? picture)
    {
        if (AreShown)
        {
            picture?.MakeCopiesBeside();
        }
    }

    /// <summary>
    /// The topmost control, or wanted control, below a pixel of the screen with its canvas, or nothing.
    /// </summary>
    public (Canvas? Canvas, Touchable? Control) ControlAt(Vector2 pixel, Predicate<Touchable>? isWanted = null)
    {
        for (int i = Canvases.Count - 1; i >= 0; i--)
        {
            Canvas canvas = Canvases[i];
            if (canvas.ControlAt(canvas.ToCanvas(pixel), isWanted) is { } control)
            {
                return (canvas, control);
            }
        }

        return default;
    }
}
