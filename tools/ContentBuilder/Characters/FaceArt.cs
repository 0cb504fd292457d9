/*
 * Works out the colour of a face drawing at a single point, so a picture takes one Paint call per
 * pixel. Paint hands a brush to the Draw methods, from skin marks to brows, and each stroke goes
 * over what is there, so the order of calls is the stacking order. Shapes are signed distances,
 * negative inside, with y upwards; many are mirrored by taking the absolute value of x. The only
 * state is the face and a softness flag derived from it.
 */
using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>
/// A drawn face, in metres around the centre of an average head. Big eyes and thick brows carry the expression
/// at game distance, where a real face would be six pixels high.
/// </summary>
internal sealed class FaceArt(Face face)
{
    /// <summary>The square of the head that the drawing covers.</summary>
    public const float Width = 0.26f;

    private static readonly Vector3 s_line = new(0.07f, 0.045f, 0.06f);
    private static readonly Vector3 s_teeth = new(0.98f, 0.97f, 0.94f);
    private static readonly Vector3 s_tongue = new(0.75f, 0.25f, 0.28f);
    private static readonly Vector3 s_eyeWhite = new(0.97f, 0.97f, 0.95f);

    /// <summary>
    /// Lashes imply the soft look, so the shapes of eyes and brows need to test only this flag.
    /// </summary>
    private readonly bool _isSoft = face.Has(FaceTrait.Soft) || face.Has(FaceTrait.Lashes);

    private delegate void Brush(Vector3 colour, float distance, float strength = 1);

    public Vector4 Paint(float x, float y, float pixelSize)
    {
        Vector4 layer = Vector4.Zero;
        // Turns distance into an edge one pixel wide: before strength, the factor is 1 half a
        // pixel inside, 0.5 on the outline and 0 half a pixel outside. The pixel size must be
        // above zero.
        void Draw(Vector3 colour, float distance, float strength = 1) =>
            layer = Ink.Over(layer, colour, (0.5f - distance / pixelSize) * strength);

        DrawSkin(Draw, x, y);
        DrawBeard(Draw, x, y);
        if (face.Has(FaceTrait.Grin))
        {
            DrawGrin(Draw, x, y);
        }
        else
        {
            DrawMouth(Draw, x, y);
        }

        DrawEye(Draw, x, y);
        DrawBrow(Draw, x, y);
        return layer;
    }

    private static float Oval(float x, float y, float centreX, float centreY, float radiusX, float radiusY) =>
        Ellipsoid(new(x, y, 0), new(centreX, centreY, 0), new(radiusX, radiusY, 1));

    private void DrawSkin(Brush draw, float x, float y)
    {
        if (face.Has(FaceTrait.Paint))
        {
            draw(Vector3.One,
                RoundBox(new(MathF.Abs(x), y, 0), new(0.047f, -0.034f, 0), new(0.017f, 0.0042f, 1), 0.002f), 0.9f);
            draw(Vector3.One,
                RoundBox(new(MathF.Abs(x), y, 0), new(0.045f, -0.046f, 0), new(0.013f, 0.0036f, 1), 0.002f), 0.9f);
        }

        if (face.Has(FaceTrait.Freckles))
        {
            for (int i = 0; i < 9; i++)
            {
                // The term i * 5 % 4 runs 0, 1, 2, 3 and repeats, so nine spots use four heights
                // while x moves outwards from 0.024 to 0.0736.
                Vector2 spot = new(0.024f + 0.0062f * i, -0.027f - 0.0055f * (i * 5 % 4));
                draw(face.Skin * 0.62f, new Vector2(MathF.Abs(x) - spot.X, y - spot.Y).Length() - 0.0017f, 0.8f);
            }
        }

        if (face.Has(FaceTrait.Scar))
        {
            // Uses x with its sign, so the scar stays on one side; the eye is painted over its
            // middle later.
            draw(face.Skin * 0.6f,
                Capsule(new(x, y, 0), new(0.050f, 0.060f, 0), new(0.030f, -0.046f, 0), 0.0034f, 0.0024f));
        }
    }

    private void DrawBeard(Brush draw, float x, float y)
    {
        // Everything outside an oval round the mouth and below a line that climbs sideways, from y
        // = -0.048 in the middle to -0.020 at 0.08 to the side. It has no outer limit; moustache
        // and chin reach into the bare oval.
        float jaw = MathF.Max(-Oval(x, y, 0, -0.030f, 0.068f, 0.062f), y + 0.048f - MathF.Abs(x) * 0.35f);
        float moustache = Oval(x, y, 0, -0.052f, 0.034f, 0.011f);
        float chin = Oval(x, y, 0, -0.098f, 0.026f, 0.020f);
        if (face.Has(FaceTrait.Beard))
        {
            draw(face.Hair, MathF.Min(MathF.Min(chin, moustache), jaw), 0.92f);
        }

        if (face.Has(FaceTrait.Stubble))
        {
            draw(face.Skin * 0.70f, MathF.Min(MathF.Min(chin, moustache), jaw), 0.55f);
        }

        if (face.Has(FaceTrait.Goatee))
        {
            // Right below the lips, it would look like an open mouth.
            float tuft = Oval(x, y, 0, -0.110f, 0.027f, 0.015f);
            float patch = Capsule(new(x, y, 0), new(0, -0.085f, 0), new(0, -0.104f, 0), 0.0034f, 0.0050f);
            draw(face.Hair, MathF.Min(tuft, patch), 0.92f);
        }

        if (face.Has(FaceTrait.Moustache))
        {
            float tips =
                Capsule(new(MathF.Abs(x), y, 0), new(0, -0.051f, 0), new(0.034f, -0.060f, 0), 0.0085f, 0.0045f);
            draw(face.Hair, tips, 0.96f);
        }
    }

    private void DrawMouth(Brush draw, float x, float y)
    {
        bool isPainted = face.Has(FaceTrait.Lashes);
        Vector3 lips = isPainted
            ? Vector3.Lerp(face.Skin, Ink.Hex(0xc23a4c), 0.55f)
            : face.Skin * 0.62f + new Vector3(0.08f, 0, 0.01f);
        draw(lips, Oval(x, y, 0, -0.070f, isPainted ? 0.022f : 0.025f, isPainted ? 0.0105f : 0.0095f));
        // A positive bend lifts the corners: with 24, x = 0.034 lies about 0.029 above the middle.
        // Stern is tested before Smile and so decides the bend if both are set, while the width
        // below still follows Smile.
        float bend = face.Has(FaceTrait.Stern) ? -10 : face.Has(FaceTrait.Smile) ? 24 : 9;
        float curve = -0.068f + x * x * bend + x * 0.05f; // slightly crooked: looks alive

        // A thinner smile would be lost on a card.
        (float width, float thickness) = face.Has(FaceTrait.Smile) ? (0.034f, 0.0034f) : (0.027f, 0.0019f);
        draw(s_line, MathF.Max(MathF.Abs(y - curve) - thickness, MathF.Abs(x) - width));
    }

    private static void DrawGrin(Brush draw, float x, float y)
    {
        // The upper edge sags in the middle. Teeth end at y = -0.0745 and the tongue starts at
        // -0.0755, so a millimetre of the dark line colour, painted first, stays visible between
        // them.
        float open = MathF.Max(Oval(x, y, 0.002f, -0.062f, 0.031f, 0.022f), y + 0.0625f - x * x * 5);
        draw(s_line, open - 0.0022f);
        draw(s_teeth, MathF.Max(open, -0.0745f - y));
        draw(s_tongue, MathF.Max(open, y + 0.0755f));
    }

    /// <summary>
    /// The white is cut by the upper lid: slanted it looks determined, high and level it looks friendly.
    /// </summary>
    private void DrawEye(Brush draw, float x, float y)
    {
        float fromEyeX = MathF.Abs(x) - 0.037f;
        float fromEyeY = y - 0.001f;
        float white = Oval(fromEyeX, fromEyeY, 0, 0, 0.0235f, _isSoft ? 0.0195f : 0.0180f);
        // Negative below the lid. Without softness the edge drops towards the nose, from 0.0141 at
        // 0.02 outwards to 0.0069 at 0.02 inwards, which gives the determined slant.
        float lid = _isSoft ? fromEyeY - 0.0135f - fromEyeX * 0.06f : fromEyeY - 0.0105f - fromEyeX * 0.18f;
        float eye = MathF.Max(white, lid);
        draw(s_line, eye - 0.0028f);
        draw(s_eyeWhite, eye);

        // Placed by the sign of x instead of mirrored, so that the sparkle sits on the same side
        // of both irises.
        Vector2 iris = new(x > 0 ? 0.0360f : -0.0360f, 0.0005f);
        float fromIris = new Vector2(x - iris.X, y - iris.Y).Length();
        float fromSparkle = new Vector2(x - iris.X - 0.0035f, y - iris.Y - 0.0045f).Length();
        draw(face.Eyes, MathF.Max(fromIris - 0.0122f, eye));
        draw(s_line, MathF.Max(fromIris - 0.0070f, eye));
        draw(Vector3.One, MathF.Max(fromSparkle - 0.0026f, eye));
        draw(s_line, MathF.Max(MathF.Abs(lid - 0.0008f) - 0.0026f, white - 0.0035f));
        if (face.Has(FaceTrait.Lashes))
        {
            draw(s_line,
                Capsule(new(fromEyeX, fromEyeY, 0), new(0.013f, 0.0130f, 0), new(0.0285f, 0.0200f, 0), 0.0036f,
                    0.0010f));
        }
    }

    private void DrawBrow(Brush draw, float x, float y)
    {
        float fromNose = MathF.Abs(x);
        float along = (fromNose - 0.014f) / 0.050f;
        float height = _isSoft
            ? 0.0345f + along * 0.0060f - MathF.Max(0, along - 0.55f) * 0.018f
            : 0.0275f + along * 0.0115f - MathF.Max(0, along - 0.6f) * 0.018f;
        float thickness = (_isSoft ? 0.0044f : 0.0062f) - along * (_isSoft ? 0.0022f : 0.0030f);
        // Spans 0.014 to 0.064 from the nose, exactly where along runs from 0 to 1; change both
        // together.
        float brow = MathF.Max(MathF.Abs(y - height) - thickness, MathF.Abs(fromNose - 0.039f) - 0.025f);
        draw(face.Hair * 0.8f, brow);
    }
}
