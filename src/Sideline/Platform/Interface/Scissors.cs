using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Keeps what is drawn inside a box, in canvas units: for lists that scroll.</summary>
internal sealed class Scissors
{
    /// <summary>What can be drawn on, or none for all of the screen.</summary>
    public Box? Opening { get; private set; }

    /// <summary>Leaves only what a box between two corners shares with the opening.</summary>
    public void Narrow(Vector2 min, Vector2 max, float scale)
    {
        if (Opening is { } outer)
        {
            (min, max) = (Vector2.Max(min, new(outer.X, outer.Y)), Vector2.Min(max, new(outer.Right, outer.Bottom)));
        }

        Open(new Box(min.X, min.Y, Math.Max(0, max.X - min.X), Math.Max(0, max.Y - min.Y)), scale);
    }

    public void Open(Box? opening, float scale)
    {
        Opening = opening;
        if (opening is { } box)
        {
            Raylib.BeginScissorMode(
                (int)(box.X * scale), (int)(box.Y * scale), (int)(box.W * scale), (int)(box.H * scale));
        }
        else
        {
            Raylib.EndScissorMode();
        }
    }
}
