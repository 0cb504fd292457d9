using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Billboards, ribbons and particles: see-through quads that turn to the camera.</summary>
internal sealed class AirEffects
{
    private readonly PictureTextures _textures = new(static picture => GpuResources.Upload(picture, repeat: true));
    private readonly Texture2D _spot = GpuResources.Upload(PaintSpot(32), mipmaps: false);

    /// <summary>The directions that a picture takes to face a camera.</summary>
    public static (Vector3 Right, Vector3 Up) Facing(Camera eye) => (eye.Transform.Right, eye.Transform.Up);

    public void DrawBillboards(List<Billboard> billboards, Camera eye, bool wantsLight)
    {
        PutInOrder(billboards);
        foreach (Billboard billboard in billboards)
        {
            if (billboard.IsLight != wantsLight || !eye.Sees(billboard))
            {
                continue;
            }

            Transform place = billboard.Transform;
            (Vector3 right, Vector3 up) = billboard.FacesCamera ? Facing(eye) : (place.Right, place.Up);
            Vector2 half = billboard.Size * new Vector2(place.Scale.X, place.Scale.Y) / 2;
            Use(billboard.Picture);
            DrawQuad(
                place.Position, right * half.X, up * half.Y, billboard.Color.ToRaylib(), billboard.Tiles,
                billboard.Offset);
        }

        Finish();
    }

    /// <param name="systems">What is drawn.</param>
    /// <param name="facing">The right and the up of whoever looks.</param>
    /// <param name="eye">Leaves out what it does not see; none sees all.</param>
    /// <param name="wantsLight">Whether to draw what shines, or what covers.</param>
    public void DrawParticles(
        List<ParticleSystem> systems, (Vector3 Right, Vector3 Up) facing, Camera? eye, bool wantsLight)
    {
        PutInOrder(systems);
        foreach (ParticleSystem system in systems)
        {
            if (system.IsLight != wantsLight || system.Count == 0 || eye?.Sees(system) == false)
            {
                continue;
            }

            (Vector3 right, Vector3 up) = system.IsFlat ? (Vector3.UnitX, Vector3.UnitZ) : facing;
            Rlgl.SetTexture(system.Picture is { } picture ? _textures.Of(picture).Id : _spot.Id);
            foreach (ParticleSystem.Particle particle in system.Particles)
            {
                DrawParticle(system, particle, right, up);
            }
        }

        Finish();
    }

    public void DrawRibbons(List<Ribbon> ribbons, Camera eye)
    {
        foreach (Ribbon ribbon in ribbons)
        {
            if (ribbon.Points.Count > 1 && eye.Sees(ribbon))
            {
                Use(ribbon.Picture);
                DrawRibbon(ribbon, eye.Transform.Position);
            }
        }

        Finish();
    }

    public void DrawMeshes(List<PictureMesh> meshes, Camera eye)
    {
        foreach (PictureMesh mesh in meshes)
        {
            if (eye.Sees(mesh))
            {
                Use(mesh.Picture);
                DrawMesh(mesh);
            }
        }

        Finish();
    }

    /// <summary>Each triangle is a quad with its last corner twice: another mode would lose the texture.</summary>
    private static void DrawMesh(PictureMesh mesh)
    {
        Raylib_cs.Color color = mesh.Color.ToRaylib();
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(color.R, color.G, color.B, color.A);
        foreach ((int a, int b, int c) in mesh.Triangles)
        {
            foreach (int corner in (ReadOnlySpan<int>)[a, b, c, c])
            {
                (Vector3 place, Vector2 uv) = mesh.Corners[corner];
                Rlgl.TexCoord2f(uv.X, 1 - uv.Y);
                Rlgl.Vertex3f(place.X, place.Y, place.Z);
            }
        }

        Rlgl.End();
    }

    /// <summary>By insertion: equals keep their order, and a list that is in order costs one pass.</summary>
    private static void PutInOrder<T>(List<T> things)
        where T : IOrdered
    {
        for (int i = 1; i < things.Count; i++)
        {
            for (int at = i; at > 0 && things[at - 1].Order > things[at].Order; at--)
            {
                (things[at - 1], things[at]) = (things[at], things[at - 1]);
            }
        }
    }

    private static Picture PaintSpot(int size) => Picture.Paint(size, size, (x, y) =>
    {
        float radius = new Vector2(x + 0.5f - (size / 2f), y + 0.5f - (size / 2f)).Length() / (size / 2f);
        return new Rgba(255, 255, 255, Rgba.ToByte((1 - radius) * 2));
    });

    private static void DrawParticle(
        ParticleSystem system, in ParticleSystem.Particle particle, Vector3 right, Vector3 up)
    {
        float age = (float)(Time.Now - particle.Born);
        float lived = Math.Min(age / system.Life, 1);
        (Vector3 position, Vector3 velocity) = system.Follow(particle, age);
        float half = float.Lerp(system.Size, system.EndSize, Easing.At(system.Growth, lived)) * system.Progress / 2;
        Vector2 seen = new(Vector3.Dot(velocity, right), Vector3.Dot(velocity, up));
        float angle = system.Stretch > 0 ? MathF.Atan2(seen.Y, seen.X)
            : system.Spin > 0 ? particle.Whim * (MathF.PI + (system.Spin * Turn.Degree * age))
            : 0;
        (float sin, float cos) = MathF.SinCos(angle);
        DrawQuad(
            position,
            ((right * cos) + (up * sin)) * (half + (seen.Length() * system.Stretch / 2)),
            ((up * cos) - (right * sin)) * half,
            system.Color.Mix(system.EndColor, lived * lived).Fade(particle.Alpha).ToRaylib(),
            Vector2.One,
            Vector2.Zero);
    }

    /// <summary>Neighbouring pieces share their edge, so that a bend has neither gap nor overlap.</summary>
    private static void DrawRibbon(Ribbon ribbon, Vector3 eye)
    {
        List<Vector3> points = ribbon.Points;
        int last = points.Count - 1;
        float tiles = 0;
        Rlgl.Begin(DrawMode.Quads);
        for (int i = 1; i <= last; i++)
        {
            Edge(i - 1, 1);
            tiles += ribbon.Tile > 0 ? Vector3.Distance(points[i - 1], points[i]) / ribbon.Tile : 0;
            Edge(i, -1);
        }

        Rlgl.End();

        void Edge(int index, float first)
        {
            Vector3 point = points[index];
            Vector3 side =
                Vector3.Cross(points[Math.Min(index + 1, last)] - points[Math.Max(index - 1, 0)], eye - point);
            float along = (float)index / last;
            float width = float.Lerp(ribbon.Width, ribbon.EndWidth, along);
            Vector3 half = side == Vector3.Zero ? side : Vector3.Normalize(side) * (first * width / 2);
            Raylib_cs.Color color = ribbon.Color.Mix(ribbon.EndColor, along).ToRaylib();
            Rlgl.Color4ub(color.R, color.G, color.B, color.A);
            Rlgl.TexCoord2f(tiles, (1 - first) / 2);
            Rlgl.Vertex3f(point.X + half.X, point.Y + half.Y, point.Z + half.Z);
            Rlgl.TexCoord2f(tiles, (1 + first) / 2);
            Rlgl.Vertex3f(point.X - half.X, point.Y - half.Y, point.Z - half.Z);
        }
    }

    private static void DrawQuad(
        Vector3 centre, Vector3 right, Vector3 up, Raylib_cs.Color color, Vector2 tiles, Vector2 offset)
    {
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(color.R, color.G, color.B, color.A);
        Corner(-1, -1, 0, 1);
        Corner(1, -1, 1, 1);
        Corner(1, 1, 1, 0);
        Corner(-1, 1, 0, 0);
        Rlgl.End();

        void Corner(float x, float y, float u, float v)
        {
            Vector3 place = centre + (right * x) + (up * y);
            Rlgl.TexCoord2f(offset.X + (u * tiles.X), 1 - offset.Y - ((1 - v) * tiles.Y));
            Rlgl.Vertex3f(place.X, place.Y, place.Z);
        }
    }

    /// <summary>Blending only changes for what has been handed to the driver.</summary>
    private static void Finish()
    {
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
    }

    private void Use(Picture? picture)
        => Rlgl.SetTexture(picture is null ? Rlgl.GetTextureIdDefault() : _textures.Of(picture).Id);
}
