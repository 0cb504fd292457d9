/*
 * Keeps the still scenery on the graphics card and rebuilds it as a whole whenever the set
 * changes. Follow compares the drawables with what it loaded last; on a difference it unloads
 * everything, applies the light maps and sorts each mesh by style into the lists that the renderer
 * walks. A mesh can stand in two of these lists, so ownership lies apart from them, in _meshes and
 * _textures, which Unload empties.
 */
using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Everything that stands still, loaded once and sorted by the way it is drawn.</summary>
internal sealed class Surroundings
{
    /// <summary>
    /// Kept in the order of the drawables, not in drawing order, because IsKnown compares index by
    /// index.
    /// </summary>
    private readonly List<Scenery> _known = [];
    private readonly Dictionary<Picture, Texture2D> _textures = [];
    private readonly List<Mesh> _meshes = [];
    private PaintedFloor? _knownFloor;
    private IReadOnlyList<Picture?>? _knownLight;

    public readonly record struct Part(Mesh Mesh, uint Texture);

    public List<Part> Lit { get; } = [];

    public List<Part> Painted { get; } = [];

    public List<Part> Fences { get; } = [];

    public List<Mesh> ShadowCasters { get; } = [];

    /// <summary>Far ones first.</summary>
    public List<SceneryCard> Cards { get; } = [];

    public Floor? Floor { get; private set; }

    /// <summary>Loads what came and lets go of what went. Answers whether anything did.</summary>
    public bool Follow(Drawables drawables)
    {
        PaintedFloor? floor = drawables.Floors.Count > 0 ? drawables.Floors[^1] : null;
        // Everything is compared by reference, so a change inside a known object goes unnoticed
        // until a new object takes its place.
        if (ReferenceEquals(floor, _knownFloor) && _knownLight == drawables.LightMaps && IsKnown(drawables.Scenery))
        {
            return false;
        }

        Unload();
        _known.AddRange(drawables.Scenery);
        // OrderBy is stable: sceneries with the same Order keep the order in which they came, and
        // the lists are drawn in that order.
        foreach (Scenery scenery in _known.OrderBy(scenery => scenery.Order))
        {
            if (scenery.Mesh is { } mesh)
            {
                Add(scenery, LightMap.Apply(scenery, mesh, drawables.LightMaps));
            }
        }

        // Cards are blended and write no depth, so a near one has to be drawn after those behind
        // it.
        Cards.Sort((a, b) => b.Depth.CompareTo(a.Depth));
        _knownFloor = floor;
        _knownLight = drawables.LightMaps;
        Floor = floor?.Picture is { } picture ? new Floor(picture, floor.Corner, floor.Extent) : null;
        return true;
    }

    private bool IsKnown(List<Scenery> shown)
    {
        if (shown.Count != _known.Count)
        {
            return false;
        }

        for (int i = 0; i < shown.Count; i++)
        {
            if (!ReferenceEquals(shown[i], _known[i]))
            {
                return false;
            }
        }

        return true;
    }

    private void Add(Scenery scenery, MeshData data)
    {
        if (scenery.Style == SceneryStyle.Card)
        {
            Cards.Add(new SceneryCard(scenery, data));
            return;
        }

        Mesh mesh = GpuResources.Upload(data);
        _meshes.Add(mesh);
        // ShadowOnly throws a shadow whatever CastsShadow says, and the switch below gives it no
        // list to be seen in.
        if (scenery.CastsShadow || scenery.Style == SceneryStyle.ShadowOnly)
        {
            ShadowCasters.Add(mesh);
        }

        List<Part>? parts = scenery.Style switch
        {
            SceneryStyle.Lit => Lit,
            SceneryStyle.Painted => Painted,
            SceneryStyle.Fence => Fences,
            _ => null,
        };
        parts?.Add(new Part(mesh, TextureOf(scenery)));
    }

    private uint TextureOf(Scenery scenery)
    {
        if (scenery.Picture is not { } picture)
        {
            // This texture belongs to raylib, so it stays out of _textures, where Unload would
            // free it.
            return Rlgl.GetTextureIdDefault();
        }

        if (!_textures.TryGetValue(picture, out Texture2D texture))
        {
            texture = GpuResources.Upload(picture, repeat: scenery.Style == SceneryStyle.Fence);
            _textures.Add(picture, texture);
        }

        return texture.Id;
    }

    private void Unload()
    {
        // Goes through _meshes, which holds each upload once; a lit mesh that casts a shadow would
        // be freed twice by way of the lists.
        _meshes.ForEach(Raylib.UnloadMesh);
        foreach (Texture2D texture in _textures.Values)
        {
            Raylib.UnloadTexture(texture);
        }

        Cards.ForEach(card => card.Dispose());
        Floor?.Dispose();
        Floor = null;
        _meshes.Clear();
        _textures.Clear();
        _known.Clear();
        Lit.Clear();
        Painted.Clear();
        Fences.Clear();
        ShadowCasters.Clear();
        Cards.Clear();
    }
}
