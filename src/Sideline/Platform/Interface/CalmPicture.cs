using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// Of what may move on a canvas, most rests for long. That is kept in one picture, which lies below what does move: so
/// whatever has something moving under it counts as moving too.
/// </summary>
internal sealed class CalmPicture(WindowPicture size) : IDisposable
{
    private const int CalmFrames = 30;

    // Fewer triangles cost less than painting the picture anew.
    private const int WorthPainting = 400;

    // In pixels. Blending costs as much where the picture is empty, so only the cells that hold something are drawn.
    private const int Cell = 32;

    // The last column stays empty, so that no run of filled cells goes on in the next row.
    private readonly int _columns = (size.Width / Cell) + 2;
    private readonly bool[] _isFilled = new bool[((size.Width / Cell) + 2) * ((size.Height / Cell) + 1)];
    private readonly List<(Vector2 Position, Vector2 Uv)> _corners = [];
    private readonly List<Box> _moving = [];
    private RenderTexture2D _target;
    private object _edition = new();
    private int _kept;

    public void Dispose()
    {
        if (_target.Id != 0)
        {
            Raylib.UnloadRenderTexture(_target);
        }
    }

    /// <summary>Draws everything: the picture, then in order what it does not hold.</summary>
    public void Draw(Painter painter, List<Replayed> all)
    {
        if (!IsCurrent(all))
        {
            Paint(painter, all);
        }

        if (_kept > 0)
        {
            painter.Texture(_target.Texture, CollectionsMarshal.AsSpan(_corners), Color.White);
        }

        foreach (Replayed one in all)
        {
            if (one.Recording.Edition != _edition)
            {
                painter.Draw(one);
            }
        }
    }

    private bool IsCurrent(List<Replayed> all)
    {
        int kept = 0;
        int waiting = 0;
        _moving.Clear();
        foreach (Replayed one in all)
        {
            one.Recording.Follow(one.Look);
            bool isCalm = IsCalm(one);
            if (isCalm && one.Recording.Edition == _edition)
            {
                kept++;
                continue;
            }

            waiting += isCalm ? one.Recording.Vertices.Length / 3 : 0;
            _moving.Add(one.Bounds);
        }

        return kept == _kept && waiting < WorthPainting;
    }

    private bool IsCalm(Replayed one)
    {
        if (one.Recording.CalmFrames < CalmFrames)
        {
            return false;
        }

        Box bounds = one.Bounds;
        foreach (Box moving in _moving)
        {
            if (moving.X < bounds.Right && bounds.X < moving.Right && moving.Y < bounds.Bottom && bounds.Y < moving.Bottom)
            {
                return false;
            }
        }

        return true;
    }

    private void Paint(Painter painter, List<Replayed> all)
    {
        _target = _target.Id == 0 ? size.CreateSheet() : _target;
        _edition = new object();
        _kept = 0;
        _moving.Clear();
        Array.Clear(_isFilled);
        Raylib.BeginTextureMode(_target);
        Raylib.ClearBackground(Raylib_cs.Color.Blank);
        foreach (Replayed one in all)
        {
            if (IsCalm(one))
            {
                one.Recording.Edition = _edition;
                _kept++;
                painter.Draw(one);
                Fill(one.Bounds);
            }
            else
            {
                _moving.Add(one.Bounds);
            }
        }

        painter.End();
        Raylib.EndTextureMode();
        FindCorners(painter.Scale);
    }

    private void Fill(Box bounds)
    {
        int right = Math.Min((int)bounds.Right, size.Width - 1) / Cell;
        int bottom = Math.Min((int)bounds.Bottom, size.Height - 1) / Cell;
        for (int row = Math.Max((int)bounds.Y, 0) / Cell; row <= bottom; row++)
        {
            for (int column = Math.Max((int)bounds.X, 0) / Cell; column <= right; column++)
            {
                _isFilled[(row * _columns) + column] = true;
            }
        }
    }

    /// <summary>Neighbouring cells of a row become one rectangle.</summary>
    private void FindCorners(float scale)
    {
        _corners.Clear();
        for (int i = 0; i < _isFilled.Length; i++)
        {
            int first = i;
            while (_isFilled[i])
            {
                i++;
            }

            if (i > first)
            {
                int row = i / _columns;
                AddRectangle(first % _columns, row, i % _columns, row + 1, scale);
            }
        }
    }

    private void AddRectangle(int left, int top, int right, int bottom, float scale)
    {
        (Vector2, Vector2) a = Corner(left, top);
        (Vector2, Vector2) c = Corner(right, bottom);
        _corners.AddRange([a, Corner(right, top), c, a, c, Corner(left, bottom)]);

        // Render textures are stored upside down.
        (Vector2, Vector2) Corner(int column, int row)
        {
            Vector2 pixel = new(Math.Min(column * Cell, size.Width), Math.Min(row * Cell, size.Height));
            return (pixel / scale, new Vector2(pixel.X / size.Width, 1 - (pixel.Y / size.Height)));
        }
    }
}
