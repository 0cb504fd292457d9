using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>
/// Pixels on their way to the graphics card. They are large and soon gone: the garbage collector would keep their room
/// for long.
/// </summary>
internal sealed unsafe class PixelBlock(int count) : IDisposable
{
    private Rgba* _first = (Rgba*)NativeMemory.Alloc((nuint)count, (nuint)sizeof(Rgba));

    /// <summary>Frees what was made ahead for a picture that nobody has drawn.</summary>
    ~PixelBlock() => Free();

    public Span<Rgba> Pixels => new(_first, count);

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        NativeMemory.Free(_first);
        _first = null;
    }
}
