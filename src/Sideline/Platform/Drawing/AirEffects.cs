using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Billboards, ribbons and particles: see-through quads that turn to the camera.</summary>
internal sealed class AirEffects
{
    private readonly ConditionalWeakTable<Picture, object> _textures = [];
    private readonly Texture2D _spot = GpuResources.Upload(PaintSpot(32), mipmaps: false);

    public void DrawBillboards(List<Billboard> billboards, Camera eye, bool wantsLight)
    {
        foreach (Billboard billboard in billboards)
        {
            if (billboard.IsLight != wantsLight || !eye.Sees(billboard))
            {
                continue;
            }

            Transform place = billboard.Transform;
            (Vector3 right, Vector3 up) = billboard.FacesCamera ? Facing(eye) : (place.Right, place.Up);
            Vector2 half = billboard.Size / 2;
            Rlgl.SetTexture(billboard.Picture is { } picture ? TextureOf(picture).Id : 0);
            DrawQuad(place.Position, right * half.X, up * half.Y, billboard.Color.ToRaylib());
        }

        Finish();
    }

    public void DrawParticles(List<ParticleSystem> systems, Camera eye)
    {
        (Vector3 right, Vector3 up) = Facing(eye);
        Rlgl.SetTexture(_spot.Id);
        foreach (ParticleSystem system in systems)
        {
            for (int i = 0; i < system.Particles.Count && eye.Sees(system); i++)
            {
                ParticleSystem.Particle particle = system.Particles[i];
                float half = float.Lerp(system.Size, system.EndSize, particle.Age) / 2;
                DrawQuad(particle.Position, right * half, up * half,
                    system.Color.Mix(system.EndColor, particle.Age).ToRaylib());
            }
        }

        Finish();
    }

    public void DrawRibbons(List<Ribbon> ribbons, Camera eye)
    {
        Rlgl.SetTexture(0);
        foreach (Ribbon ribbon in ribbons)
        {
            for (int i = 1; i < ribbon.Points.Count && eye.Sees(ribbon); i++)
            {
                DrawPiece(ribbon, i, eye.Transform.Position);
            }
        }

        Finish();
    }

    private static Picture PaintSpot(int size) => Picture.Paint(size, size, (x, y) =>
    {
        float radius = new Vector2(x + 0.5f - (size / 2f), y + 0.5f - (size / 2f)).Length() / (size / 2f);
        return new Rgba(255, 255, 255, Rgba.ToByte((1 - radius) * 2));
    });

    private static (Vector3 Right, Vector3 Up) Facing(Camera eye) => (eye.Transform.Right, eye.Transform.Up);

    private static void DrawPiece(Ribbon ribbon, int end, Vector3 eye)
    {
        Vector3 from = ribbon.Points[end - 1];
        Vector3 to = ribbon.Points[end];
        Vector3 side = Vector3.Cross(to - from, eye - from);
        if (side == Vector3.Zero)
        {
            return;
        }

        side = Vector3.Normalize(side) / 2;
        float last = ribbon.Points.Count - 1;
        Rlgl.Begin(DrawMode.Quads);
        Edge(from, (end - 1) / last, side);
        Edge(to, end / last, -side);
        Rlgl.End();

        void Edge(Vector3 point, float along, Vector3 first)
        {
            Vector3 half = first * float.Lerp(ribbon.Width, ribbon.EndWidth, along);
            Raylib_cs.Color color = ribbon.Color.Mix(ribbon.EndColor, along).ToRaylib();
            Rlgl.Color4ub(color.R, color.G, color.B, color.A);
            Rlgl.Vertex3f(point.X + half.X, point.Y + half.Y, point.Z + half.Z);
            Rlgl.Vertex3f(point.X - half.X, point.Y - half.Y, point.Z - half.Z);
        }
    }

    private static void DrawQuad(Vector3 centre, Vector3 right, Vector3 up, Raylib_cs.Color color)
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
            Rlgl.TexCoord2f(u, v);
            Rlgl.Vertex3f(place.X, place.Y, place.Z);
        }
    }

    /// <summary>Blending only changes for what has been handed to the driver.</summary>
    private static void Finish()
    {
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
    }

    private Texture2D TextureOf(Picture picture)
    {
        if (_textures.TryGetValue(picture, out object? known))
        {
            return (Texture2D)known;
        }

        Texture2D texture = GpuResources.Upload(picture);
        _textures.Add(picture, texture);
        return texture;
    }
}
