/*
 * Paints the picture with a player's number, names and face, pixel by pixel. Paint finds the field
 * a pixel lies in, turns its place into coordinates around the middle of that field, and hands
 * them to the painter of that field. The jersey painters lay the number down first and a name over
 * it.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// One picture a player with four fields: jersey front, jersey back, face, and one left free.
/// </summary>
internal static class DecalSheet
{
    private const int Size = 1024;
    private const int Field = Size / 2;
    /// <summary>
    /// A field is 1 unit wide, so this is 1.4 pixels, about 0.0027: the width handed to Ink.Cover
    /// for the edges.
    /// </summary>
    private const float PixelSize = 1.4f / Field;

    public static Picture Paint(CharacterText character, Face person, TeamColours team)
    {
        FaceArt face = new(person);
        return Picture.Paint(Size, Size, (x, y) =>
        {
            // Samples the middle of the pixel: x 0 and x 512 both give about -0.499, x 511 gives
            // 0.499. Below, v is turned round so that it grows upward.
            float u = (x % Field + 0.5f) / Field - 0.5f;
            float v = 0.5f - (y % Field + 0.5f) / Field;
            Vector4 layer = (x / Field, y / Field) switch
            {
                (0, 0) => PaintFront(character, team, u, v),
                (1, 0) => PaintBack(character, team, u, v),
                (0, 1) => face.Paint(u * FaceArt.Width, v * FaceArt.Width, FaceArt.Width * PixelSize),
                _ => Vector4.Zero,
            };
            return Ink.ToPixel(layer);
        });
    }

    private static Vector4 PaintFront(CharacterText character, TeamColours team, float u, float v)
    {
        // Puts the origin of the number 0.062 below the middle of the field; the name, 0.185 above
        // that, lands at 0.123.
        Vector2 p = ToJersey(u, v + 0.062f);
        Vector4 layer = PaintNumber(team, character.Number, p, 0.215f);
        float name = BlockLetters.Word(team.Name, p - new Vector2(0, 0.185f), 0.056f);
        return Ink.Over(layer, team.Print, Ink.Cover(name - 0.0062f, PixelSize));
    }

    /// <summary>Mirrored, because the texture is projected from the front.</summary>
    private static Vector4 PaintBack(CharacterText character, TeamColours team, float u, float v)
    {
        Vector2 p = ToJersey(-u, v + 0.035f);
        Vector4 layer = PaintNumber(team, character.Number, p, 0.30f);
        float name = BlockLetters.Word(character.Name, p - new Vector2(0, 0.215f), 0.046f);
        return Ink.Over(layer, team.Print, Ink.Cover(name - 0.0055f, PixelSize));
    }

    /// <summary>The field is stretched over a jersey that is higher than wide.</summary>
    private static Vector2 ToJersey(float u, float v) => new(u * 0.44f / 0.62f, v);

    private static Vector4 PaintNumber(TeamColours team, int? number, Vector2 p, float height)
    {
        if (number is null)
        {
            return Vector4.Zero;
        }

        float pen = height * 0.118f;
        // The pen is half a stroke: at height 0.30 it is 0.0354, taken off on both sides of the
        // line.
        float distance = BlockLetters.Number(number.Value, p, height) - pen;
        // The trim goes down first and 0.014 wider, so the print on top leaves it showing as an
        // outline; the other way round it would hide the print.
        Vector4 layer = Ink.Over(Vector4.Zero, team.Trim, Ink.Cover(distance - 0.014f, PixelSize));
        return Ink.Over(layer, team.Print, Ink.Cover(distance, PixelSize));
    }
}
