using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Sideline.Platform;

/// <summary>Copies generated meshes and pictures to the graphics card.</summary>
internal static unsafe class GpuResources
{
    public static Mesh Upload(MeshData data)
    {
        var mesh = new Mesh
        {
            VertexCount = data.Positions.Count,
            TriangleCount = data.TriangleCount,
            Vertices = (float*)Copy(data.Positions),
            Normals = (float*)Copy(data.Normals),
            TexCoords = (float*)Copy(data.TexCoords),
            TexCoords2 = (float*)Copy(data.Masks),
            Colors = (byte*)Copy(data.Colors),
            Indices = Copy(data.Triangles.ConvertAll(index => checked((ushort)index))),
        };
        UploadMesh(ref mesh, false);
        return mesh;
    }

    public static Texture2D Upload(Picture picture, bool mipmaps = true, bool repeat = false)
    {
        // A driver could make the smaller copies itself; one that draws in software takes far longer.
        using NativeBlock<Rgba> copies = picture.TakeCopies();
        return Upload(picture, copies, mipmaps ? picture.CopyCount : 1, repeat);
    }

    /// <summary>A picture for the interface, which draws it at its own size.</summary>
    public static Texture2D UploadFlat(Picture picture)
    {
        using NativeBlock<Rgba> pixels = picture.Premultiplied();
        return Upload(picture, pixels, copies: 1, repeat: false);
    }

    /// <summary>A picture to draw flat things on: a render target without depth.</summary>
    public static RenderTexture2D CreateSheet(int width, int height) => DrawOn(CreateTexture(width, height));

    /// <summary>A render target without depth that draws over a texture, which it owns from now on.</summary>
    public static RenderTexture2D DrawOn(Texture2D texture)
    {
        var target = new RenderTexture2D { Id = Rlgl.LoadFramebuffer(), Texture = texture };
        ChooseCopy(target, 0);
        return target;
    }

    /// <summary>Has a render target draw on one of its texture's smaller copies; 0 is the texture itself.</summary>
    public static void ChooseCopy(RenderTexture2D target, int copy)
    {
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.FramebufferAttach(
            target.Id,
            target.Texture.Id,
            FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D,
            copy);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>A texture whose pixels come later, and that costs no copy until then.</summary>
    public static Texture2D CreateTexture(int width, int height)
    {
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        return new Texture2D
        {
            Id = Rlgl.LoadTexture(null, width, height, Format, 1),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = Format,
        };
    }

    /// <summary>A render target that keeps only depth.</summary>
    public static RenderTexture2D CreateShadowMap(int size)
    {
        const PixelFormat DepthFormat = (PixelFormat)19;
        var target = new RenderTexture2D { Id = Rlgl.LoadFramebuffer() };
        target.Texture.Width = size;
        target.Texture.Height = size;
        target.Depth.Id = Rlgl.LoadTextureDepth(size, size, false);
        target.Depth.Width = size;
        target.Depth.Height = size;
        target.Depth.Format = DepthFormat;
        target.Depth.Mipmaps = 1;
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.FramebufferAttach(
            target.Id, target.Depth.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
        return target;
    }

    /// <summary>Raylib frees mesh memory itself, so it must come from raylib's allocator.</summary>
    private static T* Copy<T>(List<T> items) where T : unmanaged
    {
        var memory = (T*)MemAlloc((uint)(items.Count * sizeof(T)));
        CollectionsMarshal.AsSpan(items).CopyTo(new Span<T>(memory, items.Count));
        return memory;
    }

    private static Texture2D Upload(Picture picture, NativeBlock<Rgba> block, int copies, bool repeat)
    {
        fixed (Rgba* pixels = block.Items)
        {
            var image = new Image
            {
                Data = pixels,
                Width = picture.Width,
                Height = picture.Height,
                Mipmaps = copies,
                Format = PixelFormat.UncompressedR8G8B8A8,
            };
            Texture2D texture = LoadTextureFromImage(image);
            SetTextureFilter(texture, TextureFilter.Bilinear);
            SetTextureWrap(texture, repeat ? TextureWrap.Repeat : TextureWrap.Clamp);
            return texture;
        }
    }
}
