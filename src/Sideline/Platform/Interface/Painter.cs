using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// How a shape or a letter is filled: one colour, a smooth run from top to bottom, or two flat tones with a hard border
/// (the toon look).
/// </summary>
internal readonly record struct Fill(Color Top, Color Bottom, bool TwoTone = false)
{
    public static implicit operator Fill(Color colour) => new(colour, colour);
    public bool Flat => Top == Bottom;
    public Fill Fade(float alpha) => new(Top.Fade(alpha), Bottom.Fade(alpha), TwoTone);
}

/// <summary>
/// Collects triangles in canvas units and sends them to the screen in one draw call.
/// Premultiplied alpha lets covering paint and added light share that call.
/// </summary>
internal sealed unsafe class Painter
{
    private const string VertexShader = """
        #version 330
        in vec2 vertexPosition; in vec2 vertexTexCoord; in vec4 vertexColor;
        uniform vec2 halfSize; out vec2 uv; out vec4 colour;
        void main() { uv = vertexTexCoord; colour = vertexColor; gl_Position = vec4(vertexPosition.x / halfSize.x - 1.0, 1.0 - vertexPosition.y / halfSize.y, 0.0, 1.0); }
        """;

    private const string PixelShader = """
        #version 330
        in vec2 uv; in vec4 colour; out vec4 result; uniform sampler2D texture0;
        void main() { result = texture(texture0, uv) * colour; }
        """;

    [StructLayout(LayoutKind.Sequential)]
    internal struct Vertex
    {
        public Vector2 Position, Uv;
        public uint Colour;
    }

    private const int Capacity = 120_000;
    private readonly Vertex[] _vertices = new Vertex[Capacity];
    private readonly Shader _shader;
    private readonly int _halfSizeLocation;
    private readonly uint _vertexArray, _vertexBuffer;
    private readonly List<Replayed> _gathered = [];
    private bool _gathers;
    private int _count;
    private Vector2 _screen;
    private Box? _clip;

    public Atlas Atlas { get; }
    public Stencils Stencils { get; }
    public float Scale { get; private set; } = 1;
    public int DrawCalls { get; private set; }
    public int Triangles { get; private set; }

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
        atlas.BeforeClear = () => Flush(atlas.TextureId);
        Stencils = new Stencils(atlas);
        _shader = Raylib.LoadShaderFromMemory(VertexShader, PixelShader);
        _halfSizeLocation = Raylib.GetShaderLocation(_shader, "halfSize");
        _vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_vertexArray);
        _vertexBuffer = Rlgl.LoadVertexBuffer(null, Capacity * sizeof(Vertex), true);
        SetAttribute("vertexPosition", 2, 0x1406, false, 0);
        SetAttribute("vertexTexCoord", 2, 0x1406, false, 8);
        SetAttribute("vertexColor", 4, 0x1401, true, 16);
        Rlgl.DisableVertexArray();
    }

    private void SetAttribute(string name, int parts, int glType, bool normalized, int offset)
    {
        uint location = (uint)Raylib.GetShaderLocationAttrib(_shader, name);
        Rlgl.SetVertexAttribute(location, parts, glType, normalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(location);
    }

    public void Begin(int pixelWidth, int pixelHeight, float scale)
    {
        _screen = new Vector2(pixelWidth, pixelHeight);
        Scale = scale;
        DrawCalls = Triangles = _count = 0;
        Transform = Matrix3x2.Identity;
        Opacity = 1;
    }

    public void End() => Flush(Atlas.TextureId);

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

    private void Flush(uint textureId)
    {
        if (_gathers)
        {
            foreach (Replayed one in _gathered)
            {
                Draw(one);
            }

            _gathered.Clear();
        }

        if (_count == 0)
        {
            return;
        }

        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableShader(_shader.Id);
        Vector2 half = _screen / 2;
        Rlgl.SetUniform(_halfSizeLocation, &half, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textureId);
        Rlgl.EnableVertexArray(_vertexArray);
        fixed (Vertex* data = _vertices)
        {
            Rlgl.UpdateVertexBuffer(_vertexBuffer, data, _count * sizeof(Vertex), 0);
        }

        Rlgl.DrawVertexArray(0, _count);
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        DrawCalls++;
        Triangles += _count / 3;
        _count = 0;
    }

    /// <summary>
    /// Triangles that were made before. Layout keeps them where they are; motion moves them as they are drawn.
    /// </summary>
    public void Replay(Recording recording)
    {
        Replayed one = new(recording, new Look(Transform, Opacity, Grey, Tint), Scale);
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
    internal void Draw(in Replayed one)
    {
        (Recording recording, Look look, float _) = one;
        Span<Vertex> made = recording.Vertices.AsSpan(0, Math.Min(recording.Vertices.Length, Capacity - _count));
        Span<Vertex> drawn = _vertices.AsSpan(_count, made.Length);
        _count += made.Length;
        made.CopyTo(drawn);
        if (look.Grey)
        {
            foreach (ref Vertex vertex in drawn)
            {
                vertex.Colour = ToGrey(vertex.Colour);
            }
        }

        if (look.Tint != Color.White)
        {
            uint tint = look.Tint.Pack();
            foreach (ref Vertex vertex in drawn)
            {
                vertex.Colour = Times(vertex.Colour, tint);
            }
        }

        if (look.Transform.IsIdentity && look.Opacity == 1)
        {
            return;
        }

        Matrix3x2 move = one.Move;
        uint strength = (uint)Math.Clamp(look.Opacity * 256, 0, 256);
        foreach (ref Vertex vertex in drawn)
        {
            vertex.Position = Vector2.Transform(vertex.Position, move);
            // Premultiplied: all four channels fade alike, two at a time.
            vertex.Colour =
                (((vertex.Colour & 0xFF00FF) * strength >> 8) & 0xFF00FF) | (((vertex.Colour >> 8) & 0xFF00FF)
                    * strength & 0xFF00FF00);
        }
    }

    private static uint Times(uint colour, uint tint)
    {
        return colour & 0xFF000000 | Channel(0) | Channel(8) | Channel(16);

        uint Channel(int shift) => (colour >> shift & 0xFF) * (tint >> shift & 0xFF) / 255 << shift;
    }

    private static uint ToGrey(uint colour)
    {
        uint light = ((colour & 0xFF) * 77 + (colour >> 8 & 0xFF) * 150 + (colour >> 16 & 0xFF) * 29) >> 8;
        return colour & 0xFF000000 | light * 0x010101;
    }

    /// <summary>What `draw` draws, kept for Replay instead of being shown.</summary>
    public Recording Record(Action draw)
    {
        (Matrix3x2 transform, float opacity) = (Transform, Opacity);
        (Transform, Opacity) = (Matrix3x2.Identity, 1);
        int generation = Atlas.Generation, start = _count;
        draw();
        if (generation != Atlas.Generation)
        {
            // The atlas was emptied on the way, and with it went what had been drawn so far.
            start = _count;
            draw();
        }
        Vertex[] made = _vertices.AsSpan(start, _count - start).ToArray();
        _count = start;
        (Transform, Opacity) = (transform, opacity);
        return new Recording(made, Scale, Atlas.Generation);
    }

    /// <summary>How motion changes what is replayed.</summary>
    internal readonly record struct Look(Matrix3x2 Transform, float Opacity, bool Grey, Color Tint);

    /// <summary>A widget's triangles on their way to the screen.</summary>
    internal readonly record struct Replayed(Recording Recording, Look Look, float Scale)
    {
        /// <summary>From where the triangles were made to where they are drawn, in pixels.</summary>
        public Matrix3x2 Move => Matrix3x2.CreateScale(1 / Scale) * Look.Transform * Matrix3x2.CreateScale(Scale);

        /// <summary>What the triangles can touch, in pixels.</summary>
        public Box Bounds => Look.Transform.IsIdentity ? Recording.Bounds : Around(Recording.Bounds, Move);

        private static Box Around(Box box, Matrix3x2 move)
        {
            Vector2 centre = Vector2.Transform(box.Centre, move);
            float width = (MathF.Abs(move.M11) * box.W) + (MathF.Abs(move.M21) * box.H);
            float height = (MathF.Abs(move.M12) * box.W) + (MathF.Abs(move.M22) * box.H);
            return new Box(centre.X - (width / 2), centre.Y - (height / 2), width, height);
        }
    }

    /// <summary>
    /// Triangles of one widget, in pixels. They hold until the atlas is emptied or the window gets another size.
    /// </summary>
    internal sealed class Recording
    {
        internal Vertex[] Vertices { get; }
        internal Box Bounds { get; }

        /// <summary>For how many frames it has looked the same.</summary>
        internal int CalmFrames { get; private set; }

        /// <summary>The kept picture that it is part of.</summary>
        internal object? Edition { get; set; }

        private readonly float scale;
        private readonly int generation;
        private Look _look;

        internal Recording(Vertex[] vertices, float scale, int generation)
        {
            (Vertices, this.scale, this.generation) = (vertices, scale, generation);
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (Vertex vertex in vertices)
            {
                (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
            }

            Bounds = vertices.Length == 0 ? default : new Box(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }

        public bool Fits(Painter painter) => painter.Scale == scale && painter.Atlas.Generation == generation;

        /// <summary>Notes how it looks in this frame.</summary>
        internal void Follow(in Look look)
        {
            CalmFrames = look == _look ? CalmFrames + 1 : 0;
            _look = look;
        }
    }

    /// <summary>
    /// Everything drawn inside `draw` is cut to the box: for lists that scroll. Costs two extra draw calls.
    /// </summary>
    public void Clipped(Box box, Action draw)
    {
        Flush(Atlas.TextureId);
        Box? outer = _clip;
        Vector2 min = Vector2.Transform(new(box.X, box.Y), Transform),
        max = Vector2.Transform(new(box.Right, box.Bottom), Transform);
        if (outer is { } limits)
        {
            (min, max) =
                (Vector2.Max(min, new(limits.X, limits.Y)), Vector2.Min(max, new(limits.Right, limits.Bottom)));
        }

        Cut(new Box(min.X, min.Y, Math.Max(0, max.X - min.X), Math.Max(0, max.Y - min.Y)));
        draw();
        Flush(Atlas.TextureId);
        Cut(outer);
    }

    private void Cut(Box? box)
    {
        _clip = box;
        if (box is { } b)
        {
            Raylib.BeginScissorMode((int)(b.X * Scale), (int)(b.Y * Scale), (int)(b.W * Scale), (int)(b.H * Scale));
        }
        else
        {
            Raylib.EndScissorMode();
        }
    }

    /// <summary>A picture that lives outside the atlas, such as the 3D scene drawn to a texture.</summary>
    public void Texture(Texture2D texture, Box box, Color tint, bool flipped = false)
    {
        Flush(Atlas.TextureId);
        uint colour = tint.Pack();
        Vector2 a = new(0, flipped ? 1 : 0), b = new(1, flipped ? 0 : 1);
        AddQuad(box, a, b, colour, colour);
        Flush(texture.Id);
    }

    /// <summary>Triangles of such a picture, each corner with its place on the picture.</summary>
    public void Texture(Texture2D texture, ReadOnlySpan<(Vector2 Position, Vector2 Uv)> corners, Color tint)
    {
        Flush(Atlas.TextureId);
        uint colour = tint.Times(Tint).Fade(Opacity).Pack();
        foreach ((Vector2 position, Vector2 uv) in corners)
        {
            Add(position, uv, colour);
        }

        Flush(texture.Id);
    }

    // ---- triangles -------------------------------------------------------------------------------------------------

    private void Add(Vector2 position, Vector2 uv, uint colour)
    {
        if (_count >= Capacity)
        {
            return;
        }

        _vertices[_count++] =
            new Vertex { Position = Vector2.Transform(position, Transform) * Scale, Uv = uv, Colour = colour };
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

    public void Sprite(Sprite sprite, Box box, Color tint, bool light = false)
        => Sprite(sprite, box, tint, tint, light);

    public void Sprite(Sprite sprite, Box box, Color top, Color bottom, bool light = false) =>
        AddQuad(box, sprite.UvMin, sprite.UvMax, top.Fade(Opacity).Pack(light), bottom.Fade(Opacity).Pack(light));

    /// <summary>Plain triangles whose corners count from a point, with y upward.</summary>
    public void Mesh(FlatMesh mesh, Vector2 origin)
    {
        foreach ((int a, int b, int c) in mesh.Triangles)
        {
            foreach (int corner in (ReadOnlySpan<int>)[a, b, c])
            {
                (Vector2 place, Color colour) = mesh.Corners[corner];
                Add(origin + new Vector2(place.X, -place.Y), Atlas.WhiteUv, colour.Fade(Opacity).Pack());
            }
        }
    }

    /// <summary>A plain rectangle with a colour in each corner (clockwise from top left).</summary>
    public void Wash(Box box, Color a, Color b, Color c, Color d) => Quad(
        new(box.X, box.Y), new(box.Right, box.Y), new(box.Right, box.Bottom), new(box.X, box.Bottom),
        a.Fade(Opacity).Pack(), b.Fade(Opacity).Pack(), c.Fade(Opacity).Pack(), d.Fade(Opacity).Pack());

    /// <summary>
    /// Only the part of the sprite between two heights (0..1): hard colour borders inside letters, bars that fill.
    /// </summary>
    public void SpriteSlice(Sprite sprite, Box box, float from, float to, Color tint)
    {
        if (to <= from)
        {
            return;
        }

        var part = new Box(box.X, box.Y + box.H * from, box.W, box.H * (to - from));
        float height = sprite.UvMax.Y - sprite.UvMin.Y;
        uint colour = tint.Fade(Opacity).Pack();
        AddQuad(part, new(sprite.UvMin.X, sprite.UvMin.Y + height * from),
            new(sprite.UvMax.X, sprite.UvMin.Y + height * to), colour, colour);
    }

    // ---- shapes ----------------------------------------------------------------------------------------------------

    public void Shape(Vector2[] outline, Fill fill, bool light = false)
    {
        if (outline.Length < 3)
        {
            return;
        }

        float top = outline.Min(p => p.Y), bottom = outline.Max(p => p.Y);
        if (fill.TwoTone)
        {
            // The border between the two tones rises to the right, like light falling from the top left.
            float left = outline.Min(p => p.X), right = outline.Max(p => p.X);
            var middle = new Vector2((left + right) / 2, top + (bottom - top) * .54f);
            float rise = Math.Min(.10f, .45f * (bottom - top) / (right - left));
            var up = Vector2.Normalize(new Vector2(-rise, -1));
            Shape(outline, fill.Bottom, light);
            Shape(Outline.Clip(outline, middle, up), fill.Top, light);
            return;
        }
        Vector2[] inner = Outline.Grow(outline, -.5f / Scale);
        Vector2[] outer = Outline.Grow(outline, .5f / Scale);
        uint ColourAt(Vector2 p)
            => (fill.Flat ? fill.Top : fill.Top.Mix(fill.Bottom, Math.Clamp((p.Y - top) / (bottom - top), 0, 1)))
                .Fade(Opacity).Pack(light);
        Vector2 white = Atlas.WhiteUv;
        var colours = Array.ConvertAll(inner, ColourAt);
        for (int i = 2; i < inner.Length; i++)
        {
            Add(inner[0], white, colours[0]);
            Add(inner[i - 1], white, colours[i - 1]);
            Add(inner[i], white, colours[i]);
        }
        Ring(inner, outer, colours, null);
    }

    /// <summary>A line of the given width around the outline, on its outer side.</summary>
    public void Edge(Vector2[] outline, float width, Fill fill)
    {
        if (width <= 0 || outline.Length < 3)
        {
            return;
        }

        float top = outline.Min(p => p.Y), bottom = outline.Max(p => p.Y), soft = .5f / Scale;
        Vector2[] from = Outline.Grow(outline, -soft);
        Vector2[] to = Outline.Grow(outline, width - soft);
        var colours = Array.ConvertAll(
            to, p => fill.Top.Mix(fill.Bottom, Math.Clamp((p.Y - top) / (bottom - top), 0, 1)).Fade(Opacity).Pack());
        Ring(Outline.Grow(outline, -2 * soft), from, null, colours);
        Ring(from, to, colours, colours);
        Ring(to, Outline.Grow(outline, width + soft), colours, null);
    }

    /// <summary>Soft light or soft shadow around the outline, fading out over `reach`.</summary>
    public void Halo(Vector2[] outline, float reach, Color colour, bool light)
    {
        const int steps = 5;
        Vector2[] from = outline;
        uint fromColour = colour.Fade(Opacity).Pack(light);
        for (int i = 1; i <= steps; i++)
        {
            float t = (float)i / steps;
            Vector2[] to = Outline.Grow(outline, reach * t);
            uint toColour = colour.Fade((1 - t) * (1 - t) * Opacity).Pack(light);
            Ring(from, to, Filled(from.Length, fromColour), Filled(to.Length, toColour));
            (from, fromColour) = (to, toColour);
        }
    }

    /// <summary>
    /// Print dots inside the shape that shrink along `direction`. Shapes of the same size share one baked sprite.
    /// </summary>
    public void Dots(Vector2[] outline, Vector2 direction, float pitch, Color colour)
    {
        var corner = new Vector2(outline.Min(p => p.X), outline.Min(p => p.Y));
        Vector2[] local = Array.ConvertAll(outline, p => (p - corner) * Scale);
        Sprite sprite = Stencils.Dots(local, direction, pitch * Scale);
        Sprite(sprite, new Box(corner.X, corner.Y, sprite.Size.X / Scale, sprite.Size.Y / Scale), colour);
    }

    /// <summary>
    /// The part of a disc that is still waiting, clockwise from the top: cooldowns. `rest` runs from 1 to 0.
    /// </summary>
    public void Sweep(Vector2 centre, float radius, float rest, Color colour)
    {
        if (rest <= 0)
        {
            return;
        }

        int steps = Math.Max(2, (int)(48 * rest));
        uint packed = colour.Fade(Opacity).Pack();
        Vector2 At(int i)
            => centre + radius
                * new Vector2(MathF.Sin((1 - rest + rest * i / steps) * MathF.Tau),
                    -MathF.Cos((1 - rest + rest * i / steps) * MathF.Tau));
        for (int i = 0; i < steps; i++)
        {
            Add(centre, Atlas.WhiteUv, packed);
            Add(At(i), Atlas.WhiteUv, packed);
            Add(At(i + 1), Atlas.WhiteUv, packed);
        }
    }

    /// <summary>An arc of a ring, `from` and `to` in turns clockwise from the top: gauges around discs.</summary>
    public void Arc(Vector2 centre, float radius, float width, float from, float to, Color colour)
    {
        int steps = Math.Max(1, (int)(64 * (to - from)));
        uint solid = colour.Fade(Opacity).Pack();
        float soft = .6f / Scale;
        float[] radii = [radius - width / 2 - soft, radius - width / 2 + soft, radius + width / 2 - soft,
            radius + width / 2 + soft];
        uint[] colours = [0, solid, solid, 0];
        Vector2 At(float r, int i)
        {
            (float sin, float cos) = MathF.SinCos((from + (to - from) * i / steps) * MathF.Tau);
            return centre + r * new Vector2(sin, -cos);
        }
        for (int i = 0; i < steps; i++)
        {
            for (int band = 0; band < 3; band++)
            {
                Vector2 a = At(radii[band], i), b = At(radii[band + 1], i), c = At(radii[band + 1], i + 1),
                d = At(radii[band], i + 1);
                Quad(a, b, c, d, colours[band], colours[band + 1], colours[band + 1], colours[band]);
            }
        }
    }

    /// <summary>A strip between two outlines with the same number of points. No colours = fully transparent.</summary>
    private void Ring(Vector2[] a, Vector2[] b, uint[]? colourA, uint[]? colourB)
    {
        for (int i = 0; i < a.Length; i++)
        {
            int j = (i + 1) % a.Length;
            Quad(a[i], a[j], b[j], b[i], colourA?[i] ?? 0, colourA?[j] ?? 0, colourB?[j] ?? 0, colourB?[i] ?? 0);
        }
    }

    private void Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, uint ca, uint cb, uint cc, uint cd)
    {
        Vector2 white = Atlas.WhiteUv;
        Add(a, white, ca);
        Add(b, white, cb);
        Add(c, white, cc);
        Add(a, white, ca);
        Add(c, white, cc);
        Add(d, white, cd);
    }

    private static uint[] Filled(int length, uint value)
    {
        var result = new uint[length];
        Array.Fill(result, value);
        return result;
    }
}
