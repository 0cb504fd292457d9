using System.Numerics;

namespace Sideline.Platform;

/// <summary>Paints one widget: a small method a kind. All looks come from the style sheet.</summary>
internal sealed class WidgetPainter(Painter painter, StyleSheet sheet, TextPainter text)
{
    private readonly PictureTextures _textures = new(GpuResources.UploadFlat);

    /// <summary>Most widgets stay as they are for long, even those that move: their triangles are made once.</summary>
    public void Draw(Widget widget)
    {
        if (widget is PictureView { Picture: { } picture } view)
        {
            PicturePainter.Draw(painter, _textures.Of(picture), picture, view);
            return;
        }

        if (widget is FigureView figures)
        {
            DrawFigures(figures);
            return;
        }

        if (widget.Painting is not Painted painted || !painted.Recording.Fits(painter)
            || painted.Changes != widget.Changes || painted.Box != widget.Box)
        {
            widget.Painting = painted = Make(widget);
        }

        painter.Replay(painted.Recording);
    }

    private static Side ToSide(int side) => side < 0 ? Side.Start : side > 0 ? Side.End : Side.Middle;

    private Painted Make(Widget widget) => new(painter.Record(() => Paint(widget)), widget.Changes, widget.Box);

    private void Paint(Widget widget)
    {
        switch (widget)
        {
            case Label label:
                DrawLabel(label);
                break;
            case Panel panel:
                PanelPainter.Draw(painter, sheet.Panel(panel.Style), panel.Box);
                break;
            case Icon icon when icon.Id.Length > 0:
                Vector2 corner = icon.Box.Centre - new Vector2(icon.Size / 2);
                text.DrawIcon(icon.Id, corner, icon.Size, sheet.Colour(icon.Tint));
                break;
            case Button button:
                DrawButton(button);
                break;
            case Bar bar:
                DrawBar(bar);
                break;
            case Gauge gauge:
                DrawGauge(gauge);
                break;
            case Cooldown cooldown when cooldown.Rest > 0:
                painter.Sweep(cooldown.Box.Centre, cooldown.Box.W / 2, cooldown.Rest, sheet.Colour("ink@72"));
                break;
            case DrawingView { Shown: { } drawing } image:
                DrawDrawing(drawing, image.Box, image.Tint);
                break;
            case MeshView view:
                painter.Mesh(view.Build(), view.Origin);
                break;
            case Rule rule:
                DrawRule(rule);
                break;
            case Shade shade:
                DrawShade(shade);
                break;
            case Stencil stencil:
                painter.Sprite(
                    painter.Stencils.Get(stencil.Id), stencil.Box, sheet.Colour(stencil.Tint), stencil.IsLight);
                break;
        }
    }

    /// <summary>What is held down sinks onto its shadow and shines.</summary>
    private void DrawDrawing(Drawing drawing, Box box, Color tint)
    {
        if (drawing.Stencil.Length > 0)
        {
            painter.Sprite(painter.Stencils.Get(drawing.Stencil), box, sheet.Colour(drawing.Tint));
        }

        if (drawing.Panel.Length > 0)
        {
            PanelStyle panel = sheet.Panel(drawing.Panel);
            panel = panel with
            {
                Fill = panel.Fill with
                {
                    Top = panel.Fill.Top.Times(tint),
                    Bottom = panel.Fill.Bottom.Times(tint)
                }
            };
            if (drawing.IsPressed)
            {
                box = box.Move(panel.Drop.X, panel.Drop.Y);
                panel = panel with
                {
                    Drop = Vector2.Zero,
                    Glow = sheet.Colour("cream@50"),
                    GlowReach = 14,
                    EdgeColour = sheet.Colour("cream")
                };
            }

            PanelPainter.Draw(painter, panel, box);
        }

        if (drawing.Icon.Length > 0)
        {
            float size = box.H * drawing.IconPart;
            text.DrawIcon(drawing.Icon, box.Centre - new Vector2(size / 2, (size / 2) + (box.H * 0.04f)), size,
                sheet.Colour(drawing.Tint));
        }

        if (drawing.Key.Length > 0)
        {
            text.Draw(Engine.Current.Words(drawing.Key), box.Inset(box.W * 0.1f, 0), sheet.Text(drawing.TextStyle),
                Side.Middle, Side.Middle);
        }
    }

    private void DrawLabel(Label label)
    {
        TextStyle style = sheet.Text(label.WholeStyle);
        if (label.Tint is { } tint)
        {
            style = style with { Fill = tint };
        }
        else if (label.Fill.Length > 0)
        {
            style = style with { Fill = sheet.Fill(label.Fill) };
        }

        if (label.OutlineTint is not null || label.ShadowTint is not null)
        {
            style = style with
            {
                OutlineColour = label.OutlineTint ?? style.OutlineColour,
                DropColour = label.ShadowTint ?? style.DropColour
            };
        }

        Anchor align = label.Align ?? label.Object.Get<Place>()?.At ?? Anchor.TopLeft;
        text.Draw(label.Text, label.Box, style, ToSide(align.Across), label.Wraps ? Side.Start : Side.Middle,
            label.Wraps);
    }

    /// <summary>Face, then icon and caption side by side in the middle.</summary>
    private void DrawButton(Button button)
    {
        bool isDown = button.Touch.IsHeld;
        Box box = isDown ? button.Box.Move(0, 4) : button.Box;
        PanelStyle panel = sheet.Panel(button.Style);
        PanelPainter.Draw(painter, isDown ? panel with { Drop = Vector2.Zero } : panel, box);
        string caption = button.Icon.Length == 0
            ? button.Text
            : $"[:{button.Icon}]{(button.Text.Length > 0 ? " " : "")}{button.Text}";
        text.Draw(caption, box.Inset(14, 0), sheet.Text(button.TextStyle), Side.Middle, Side.Middle);
    }

    private void DrawBar(Bar bar)
    {
        Box box = bar.Box;
        Vector2[] track = Outline.Slab(box, bar.Lean);
        painter.Edge(track, 2, sheet.Colour("ink"));
        painter.Shape(track, sheet.Fill(bar.Rest));
        float value = Math.Clamp(bar.Value, 0, 1);
        if (value > 0)
        {
            Box full = bar.IsUpright
                ? box with { Y = box.Bottom - (box.H * value), H = box.H * value }
                : box with { W = box.W * value };
            painter.Shape(Outline.Slab(full, bar.Lean), bar.Tint is { } tint ? tint : sheet.Fill(bar.Fill));
        }

        for (int i = 1; i < bar.Parts; i++)
        {
            float x = box.X + (box.W * i / bar.Parts);
            painter.Shape(Outline.Slab(new Box(x - 1.5f, box.Y, 3, box.H), bar.Lean), sheet.Colour("ink"));
        }
    }

    private void DrawGauge(Gauge gauge)
    {
        float radius = gauge.Box.W / 2;
        float value = Math.Clamp(gauge.Value, 0, 1);
        painter.Arc(gauge.Box.Centre, radius, gauge.Width + 5, 0, 1, sheet.Colour("ink"));
        painter.Arc(gauge.Box.Centre, radius, gauge.Width, 0, 1, sheet.Colour("dusk"));
        if (value > 0)
        {
            painter.Arc(gauge.Box.Centre, radius, gauge.Width, 0, value, sheet.Colour(gauge.Tint));
        }
    }

    /// <summary>The scene's picture is turned round on its way to the window; this one is turned here.</summary>
    private void DrawFigures(FigureView view)
    {
        if (view.Painting is not FigurePicture picture)
        {
            return;
        }

        Box box = view.Box;
        (Vector2, Vector2) first = (new Vector2(box.X, box.Y), new Vector2(1, 1));
        (Vector2, Vector2) last = (new Vector2(box.Right, box.Bottom), new Vector2(0, 0));
        (Vector2, Vector2) above = (new Vector2(box.Right, box.Y), new Vector2(0, 1));
        (Vector2, Vector2) below = (new Vector2(box.X, box.Bottom), new Vector2(1, 0));
        painter.Texture(picture.Target.Texture, [first, above, last, first, last, below], view.Tint);
    }

    private void DrawRule(Rule rule)
    {
        Box box = rule.Box;
        for (float x = box.X; x < box.Right; x += rule.Dash * 1.7f)
        {
            Box dash = box with { X = x, W = Math.Min(rule.Dash, box.Right - x) };
            painter.Shape(Outline.Slab(dash, 0.2f), sheet.Colour(rule.Tint));
        }
    }

    private void DrawShade(Shade shade)
    {
        Color dark = sheet.Colour(shade.Tint);
        Color clear = dark with { Alpha = 0 };
        (Color topLeft, Color topRight, Color bottomRight, Color bottomLeft) = shade.From switch
        {
            { Across: < 0 } => (dark, clear, clear, dark),
            { Across: > 0 } => (clear, dark, dark, clear),
            { Down: < 0 } => (dark, dark, clear, clear),
            { Down: > 0 } => (clear, clear, dark, dark),
            _ => (dark, dark, dark, dark),
        };
        painter.Wash(shade.Box, topLeft, topRight, bottomRight, bottomLeft);
    }

    private sealed record Painted(Recording Recording, int Changes, Box Box);
}
