using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Copies of pictures on the graphics card, made when first needed. Each goes with its picture.</summary>
/// <param name="upload">Makes a copy.</param>
internal sealed class PictureTextures(Func<Picture, Texture2D> upload)
{
    private readonly ConditionalWeakTable<Picture, Copy> _copies = [];
    private readonly ConcurrentQueue<Texture2D> _unused = [];

    public Texture2D Of(Picture picture)
    {
        if (_copies.TryGetValue(picture, out Copy? known))
        {
            return known.Texture;
        }

        while (_unused.TryDequeue(out Texture2D old))
        {
            Raylib.UnloadTexture(old);
        }

        Texture2D texture = upload(picture);
        _copies.Add(picture, new Copy(texture, _unused));
        return texture;
    }

    /// <summary>Leaves its texture to the thread that may end it.</summary>
    private sealed class Copy(Texture2D texture, ConcurrentQueue<Texture2D> unused)
    {
        ~Copy() => unused.Enqueue(texture);

        public Texture2D Texture => texture;
    }
}
