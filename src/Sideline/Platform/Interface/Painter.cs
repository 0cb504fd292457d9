using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// Draws pictures in canvas units: those of the <see cref="Atlas"/>, textures, and whole widgets as they were recorded.
/// </summary>
internal sealed class Painter
{
    private readonly TriangleBatch _batch = new();
    private readonly Scissors _scissors = new();
    private readonly List<Replayed> _gathered = [];
    private bool _gathers;
    private float _stretch = 1;

    /// <summary>Moves, grows or turns whatever is drawn next: used by motion only, never for layout.</summary>
    public Matrix3x2 Transform = Matrix3x2.Identity;

    /// <summary>Fades whatever is drawn next.</summary>
    public float Opacity = 1;

    /// <summary>Takes the colours from what is replayed next; icons with colours of their own keep those.</summary>
    public bool Grey;

    /// <summary>Multiplies red, green and blue of what is replayed next, and of textures.</summary>
    public Color Tint = Color.White;

    public Painter(Atlas atlas)
    {
        Atlas = atlas;
        atlas.BeforeClear = Flush;
        Stencils = new Stencils(atlas);
    }

    public Atlas Atlas { get; }

    public Stencils Stencils { get; }

    /// <summary>Pixels in a unit of the canvas.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Begins to draw on a picture, or in the window that it fills.</summary>
    public void Begin(WindowPicture size, Canvas canvas, bool isWindow)
    {
        _batch.Begin(size.Width, size.Height);
        (Scale, _stretch) = (size.Height / canvas.Box.H, isWindow ? size.Stretch : 1);
        Transform = Matrix3x2.Identity;
        Opacity = 1;
    }

    public void End() => Flush();

    /// <summary>Draws what was replayed since <see cref="Gather"/>, with the help of a kept picture.</summary>
    public void End(CalmPicture calm)
    {
        _gathers = false;
        calm.Draw(this, _gathered);
        _gathered.Clear();
        End();
    }

    /// <summary>Holds back what is replayed next until the end, or until something else is drawn.</summary>
    public void Gather()
    {
        End();
        _gathers = true;
    }

    /// <summary>What `draw` draws, kept for Replay instead of being shown.</summary>
    public Recording Record(Action draw)
    {
        (Matrix3x2 transform, float opacity) = (Transform, Opacity);
        (Transform, Opacity) = (Matrix3x2.Identity, 1);
        int generation = Atlas.Generation, start = _batch.Count;
        draw();
        if (generation != Atlas.Generation)
        {
            // The atlas was emptied on the way, and with it went what had been drawn so far.
            start = _batch.Count;
            draw();
        }

        (Transform, Opacity) = (transform, opacity);
        return new Recording(_batch.TakeFrom(start), Scale, Atlas.Generation);
    }

    /// <summary>
    /// Triangles that were made before. Layout keeps them where they are; motion moves them as they are drawn.
    /// </summary>
    public void Replay(Recording recording)
    {
        Matrix3x2 move = Transform.IsIdentity
            ? Transform
            : Matrix3x2.CreateScale(1 / Scale) * Transform * Matrix3x2.CreateScale(Scale);
        Replayed one = new(recording, new Look(move, Opacity, Grey, Tint));
        if (_gathers)
        {
            _gathered.Add(one);
        }
        else
        {
            Draw(one);
        }
    }

    /// <summary>Draws something as it was when it was replayed.</summary>
    public void Draw(in Replayed one) => one.Look.Change(_batch.Add(one.Recording.Vertices));

    /// <summary>Everything drawn inside `draw` is cut to the box. Costs two extra draw calls.</summary>
    public void Clipped(Box box, Action draw)
    {
        Flush();
        Box? outer = _scissors.Opening;
        _scissors.Narrow(
            Vector2.Transform(new(box.X, box.Y), Transform), Vector2.Transform(new(box.Right, box.Bottom), Transform),
            Scale * _stretch);
        draw();
        Flush();
        _scissors.Open(outer, Scale * _stretch);
    }

    /// <summary>All of a texture that was painted on, and so is stored upside down.</summary>
    public void Texture(Texture2D texture, Box box)
    {
        Flush();
        uint white = Color.White.Pack();
        AddQuad(box, Vector2.UnitY, Vector2.UnitX, white, white);
        _batch.Send(texture.Id);
    }

    /// <summary>Triangles of a texture, each corner with its place on it.</summary>
    public void Texture(Texture2D texture, ReadOnlySpan<(Vector2 Position, Vector2 Uv)> corners, Color tint)
    {
        Flush();
        uint colour = Pack(tint.Times(Tint));
        foreach ((Vector2 position, Vector2 uv) in corners)
        {
            Add(position, uv, colour);
        }

        _batch.Send(texture.Id);
    }

    public void Sprite(Sprite sprite, Box box, Color tint, bool light = false)
        => Sprite(sprite, box, tint, tint, light);

    public void Sprite(Sprite sprite, Box box, Color top, Color bottom, bool light = false)
        => AddQuad(box, sprite.UvMin, sprite.UvMax, Pack(top, light), Pack(bottom, light));

    /// <summary>
    /// Only the part of the sprite between two heights (0..1): hard colour borders inside letters.
    /// </summary>
    public void SpriteSlice(Sprite sprite, Box box, float from, float to, Color tint)
    {
        if (to <= from)
        {
            return;
        }

        var part = new Box(box.X, box.Y + box.H * from, box.W, box.H * (to - from));
        float height = sprite.UvMax.Y - sprite.UvMin.Y;
        uint colour = Pack(tint);
        AddQuad(part, new(sprite.UvMin.X, sprite.UvMin.Y + height * from),
            new(sprite.UvMax.X, sprite.UvMin.Y + height * to), colour, colour);
    }

    /// <summary>A corner of a triangle of plain colour.</summary>
    public void Add(Vector2 position, uint colour) => Add(position, Atlas.WhiteUv, colour);

    /// <summary>A colour as corners take it, faded like all that is drawn now.</summary>
    public uint Pack(Color colour, bool light = false) => colour.Fade(Opacity).Pack(light);

    private void Add(Vector2 position, Vector2 uv, uint colour)
    {
        Vector2 pixel = Vector2.Transform(position, Transform) * Scale;
        _batch.Add(new TriangleBatch.Vertex { Position = pixel, Uv = uv, Colour = colour });
    }

    private void AddQuad(Box box, Vector2 uvMin, Vector2 uvMax, uint top, uint bottom)
    {
        Vector2 a = new(box.X, box.Y), b = new(box.Right, box.Y), c = new(box.Right, box.Bottom),
        d = new(box.X, box.Bottom);
        Add(a, uvMin, top);
        Add(b, new(uvMax.X, uvMin.Y), top);
        Add(c, uvMax, bottom);
        Add(a, uvMin, top);
        Add(c, uvMax, bottom);
        Add(d, new(uvMin.X, uvMax.Y), bottom);
    }

    private void Flush()
    {
        if (_gathers)
        {
            foreach (Replayed one in _gathered)
            {
                Draw(one);
            }

            _gathered.Clear();
        }

        _batch.Send(Atlas.TextureId);
    }
}
