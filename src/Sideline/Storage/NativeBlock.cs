using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>
/// Room for what is large and soon gone, such as pixels on their way to the graphics card: the garbage collector would
/// keep it for long.
/// </summary>
/// <typeparam name="T">What stands in it.</typeparam>
internal sealed unsafe class NativeBlock<T>(int count) : IDisposable
    where T : unmanaged
{
    private T* _first = (T*)NativeMemory.Alloc((nuint)count, (nuint)sizeof(T));

    /// <summary>Frees what was made ahead and nobody has taken.</summary>
    ~NativeBlock() => Free();

    public Span<T> Items => new(_first, count);

    /// <summary>Reads a block of bytes from the start.</summary>
    public UnmanagedMemoryStream Open() => new((byte*)_first, (long)count * sizeof(T));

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
