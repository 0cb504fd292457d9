using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// Draws a panel style at any size. The order is always: glow, hard shadow, ink edge, face, dots, tab, rim of light.
/// </summary>
internal static class PanelPainter
{
    public static void Draw(Painter painter, PanelStyle style, Box box)
    {
        Vector2[] shape = Build(style, box);
        if (style.GlowReach > 0)
        {
            painter.Halo(Outline.Grow(shape, style.EdgeWidth), style.GlowReach, style.Glow);
        }

        if (style.Drop != Vector2.Zero)
        {
            painter.Shape(Outline.Shift(Outline.Grow(shape, style.EdgeWidth), style.Drop), style.DropColour);
        }

        painter.Edge(shape, style.EdgeWidth, style.EdgeColour);
        painter.Shape(shape, style.Fill);
        if (style.DotPitch > 0)
        {
            painter.Dots(shape, Vector2.Normalize(new Vector2(-1, -.45f)), style.DotPitch, style.Dots);
        }

        if (style.TabWidth > 0)
        {
            // A coloured strip along the leading side, parallel to it.
            var along = Vector2.Normalize(new Vector2(-style.Lean, 1));
            var inward = new Vector2(-along.Y, along.X);
            painter.Shape(Outline.Clip(shape, new Vector2(box.X + style.TabWidth, box.Centre.Y), inward), style.Tab);
        }
        if (style.RimWidth > 0 && style.Disc)
        {
            painter.Arc(
                box.Centre, Math.Min(box.W, box.H) / 2 - style.RimWidth * 2, style.RimWidth, -.22f, .06f, style.Rim);
        }
        else if (style.RimWidth > 0)
        {
            Vector2[] inner = Outline.Grow(shape, -style.RimWidth * 1.6f);
            Vector2[] upper = Outline.Clip(inner, new Vector2(box.X, box.Y + style.RimWidth * 2.6f), -Vector2.UnitY);
            painter.Shape(upper, style.Rim);
        }
    }

    public static Vector2[] Build(PanelStyle style, Box box)
    {
        if (style.Disc)
        {
            return Outline.Disc(box.Centre, Math.Min(box.W, box.H) / 2);
        }

        Vector2[] shape = Outline.Slab(box, style.Lean);
        // Later corners first, so that the numbers of the earlier ones stay valid.
        if (style.Cut.Contains("bl"))
        {
            shape = Outline.CutCorner(shape, 3, style.CutSize);
        }

        if (style.Cut.Contains("br"))
        {
            shape = Outline.CutCorner(shape, 2, style.CutSize);
        }

        if (style.Cut.Contains("tr"))
        {
            shape = Outline.CutCorner(shape, 1, style.CutSize);
        }

        if (style.Cut.Contains("tl"))
        {
            shape = Outline.CutCorner(shape, 0, style.CutSize);
        }

        return Outline.Round(shape, style.Round);
    }
}
