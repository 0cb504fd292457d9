using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// Draws a picture whole, stretched between borders that keep their size, or only as far as it is filled.
/// </summary>
internal static class PicturePainter
{
    private const int MostTiles = 256;

    public static void Draw(Painter painter, Texture2D texture, Picture picture, PictureView view)
    {
        Box box = view.KeepsShape
            ? view.Box.Fit(picture.Width * view.Part.W, picture.Height * view.Part.H) : view.Box;
        if (view.Border > 0)
        {
            DrawSliced(painter, texture, box, new Vector2(picture.Width, picture.Height), view);
            return;
        }

        if (view.Tiles != Vector2.One)
        {
            DrawTiled(painter, texture, box, view);
            return;
        }

        float amount = Math.Clamp(view.Amount, 0, 1);
        if (amount <= 0)
        {
            return;
        }

        if (amount < 1 && view.Way is FillWay.Clockwise or FillWay.Anticlockwise)
        {
            DrawSector(painter, texture, box, amount, view);
            return;
        }

        (Vector2 from, Vector2 to) = view.Way switch
        {
            FillWay.Left => (new Vector2(1 - amount, 0), Vector2.One),
            FillWay.Up => (new Vector2(0, 1 - amount), Vector2.One),
            FillWay.Down => (Vector2.Zero, new Vector2(1, amount)),
            FillWay.Right => (Vector2.Zero, new Vector2(amount, 1)),
            _ => (Vector2.Zero, Vector2.One),
        };
        Span<(Vector2, Vector2)> corners = stackalloc (Vector2, Vector2)[6];
        AddQuad(corners, At(box, from), At(box, to), At(view.Part, from), At(view.Part, to));
        painter.Texture(texture, corners, view.Tint);
    }

    private static Vector2 At(Box box, Vector2 part) => new(box.X + (box.W * part.X), box.Y + (box.H * part.Y));

    private static void AddQuad(
        Span<(Vector2, Vector2)> corners, Vector2 from, Vector2 to, Vector2 uvFrom, Vector2 uvTo)
    {
        corners[0] = corners[3] = (from, uvFrom);
        corners[1] = (new Vector2(to.X, from.Y), new Vector2(uvTo.X, uvFrom.Y));
        corners[2] = corners[4] = (to, uvTo);
        corners[5] = (new Vector2(from.X, to.Y), new Vector2(uvFrom.X, uvTo.Y));
    }

    /// <summary>From the bottom left; the last tiles are cut.</summary>
    private static void DrawTiled(Painter painter, Texture2D texture, Box box, PictureView view)
    {
        Vector2 tiles = Vector2.Clamp(view.Tiles, Vector2.Zero, new Vector2(MostTiles));
        Span<(Vector2, Vector2)> corners = stackalloc (Vector2, Vector2)[MostTiles * 6];
        for (int row = 0; row < tiles.Y; row++)
        {
            int count = 0;
            for (int column = 0; column < tiles.X; column++, count += 6)
            {
                Vector2 size = Vector2.Min(tiles - new Vector2(column, row), Vector2.One);
                Vector2 from = new Vector2(column, tiles.Y - row - size.Y) / tiles;
                AddQuad(
                    corners[count..], At(box, from), At(box, from + (size / tiles)), new Vector2(0, 1 - size.Y),
                    size with { Y = 1 });
            }

            painter.Texture(texture, corners[..count], view.Tint);
        }
    }

    private static void DrawSliced(Painter painter, Texture2D texture, Box box, Vector2 size, PictureView view)
    {
        float border = MathF.Min(view.Border, MathF.Min(box.W, box.H) / 2);
        Vector2 uv = Vector2.Min(new Vector2(view.Border) / size, new Vector2(0.5f));
        ReadOnlySpan<float> x = [box.X, box.X + border, box.Right - border, box.Right];
        ReadOnlySpan<float> y = [box.Y, box.Y + border, box.Bottom - border, box.Bottom];
        ReadOnlySpan<float> u = [0, uv.X, 1 - uv.X, 1];
        ReadOnlySpan<float> v = [0, uv.Y, 1 - uv.Y, 1];
        Span<(Vector2, Vector2)> corners = stackalloc (Vector2, Vector2)[54];
        for (int i = 0; i < 9; i++)
        {
            (int row, int column) = (i / 3, i % 3);
            AddQuad(
                corners.Slice(i * 6, 6),
                new Vector2(x[column], y[row]),
                new Vector2(x[column + 1], y[row + 1]),
                new Vector2(u[column], v[row]),
                new Vector2(u[column + 1], v[row + 1]));
        }

        painter.Texture(texture, corners, view.Tint);
    }

    /// <summary>The picture's own corners are among the steps, so that its outline stays square.</summary>
    private static void DrawSector(Painter painter, Texture2D texture, Box box, float amount, PictureView view)
    {
        const int Eighths = 8;
        Span<(Vector2, Vector2)> corners = stackalloc (Vector2, Vector2)[Eighths * 3];
        int count = 0;
        float side = view.Way == FillWay.Clockwise ? 1 : -1;
        for (int i = 0; i < Eighths && amount * Eighths > i; i++)
        {
            Vector2 begin = OnBorder(i / (float)Eighths, side);
            Vector2 end = OnBorder(MathF.Min(amount, (i + 1) / (float)Eighths), side);
            corners[count++] = (box.Centre, new Vector2(0.5f));
            corners[count++] = (At(box, begin), begin);
            corners[count++] = (At(box, end), end);
        }

        painter.Texture(texture, corners[..count], view.Tint);
    }

    private static Vector2 OnBorder(float turns, float side)
    {
        (float sin, float cos) = MathF.SinCos(turns * MathF.Tau);
        Vector2 way = new(sin * side, -cos);
        return new Vector2(0.5f) + (way * 0.5f / MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)));
    }
}
