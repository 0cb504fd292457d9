using System.Numerics;

namespace Sideline;

/// <summary>Which of the scene's pictures of baked light falls on a piece of scenery, and where.</summary>
internal static class LightMap
{
    /// <summary>The mesh with the light worked into the colours of its corners; itself when none falls on it.</summary>
    public static MeshData Apply(Scenery scenery, MeshData mesh, IReadOnlyList<Picture?> maps)
    {
        if (scenery.LightMap < 0 || maps.ElementAtOrDefault(scenery.LightMap) is not { } light)
        {
            return mesh;
        }

        MeshData lit = MeshData.Read(mesh.Write());
        Vector4 place = scenery.LightMapPlace;
        for (int i = 0; i < lit.Colors.Count; i++)
        {
            Vector2 at = (lit.TexCoords[i] * new Vector2(place.X, place.Y)) + new Vector2(place.Z, place.W);
            int column = Math.Clamp((int)(at.X * light.Width), 0, light.Width - 1);
            int row = Math.Clamp((int)(at.Y * light.Height), 0, light.Height - 1);
            (Rgba own, Rgba baked) = (lit.Colors[i], light.Pixels[(row * light.Width) + column]);
            lit.Colors[i] = new Rgba(
                (byte)(own.R * baked.R / 255), (byte)(own.G * baked.G / 255), (byte)(own.B * baked.B / 255), own.A);
        }

        return lit;
    }
}
