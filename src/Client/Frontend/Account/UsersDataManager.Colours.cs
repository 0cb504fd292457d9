using Sideline;

/// <content>The colours of positions, divisions and ratings.</content>
public sealed partial class UsersDataManager
{
    private static readonly Color[] s_divisionColours =
    [
        Rgb(185, 126, 94), Rgb(210, 210, 210), Rgb(255, 179, 0), Rgb(0, 216, 255), Rgb(255, 255, 255), Rgb(198, 255, 0),
    ];

    /// <summary>The colour of a position; one that cannot be seen for any other text.</summary>
    public static Color GetColorByPos(string? position) => position switch
    {
        "PG" => Rgb(0, 126, 255),
        "SG" => Rgb(140, 61, 196),
        "C" => Rgb(207, 0, 0),
        "SF" => Rgb(255, 126, 0),
        "PF" => Rgb(0, 156, 40),
        _ => default,
    };

    public static void ChangeImgColor(DrawingView? image, string? position)
        => CommonFunc.ChangeImgColor(image, GetColorByPos(position));

    public static void ChangeTextColor(Label label, string? position) => label.Tint = GetColorByPos(position);

    /// <summary>Gives a label the colour of a phase of the ladder, from 0 to 5.</summary>
    public void ChangeDivisionNameColor(Label label, int division)
    {
        if (division >= 0 && division < s_divisionColours.Length)
        {
            label.Tint = s_divisionColours[division];
        }
    }

    /// <summary>Colours an image by red, green and blue from 0 to 255.</summary>
    public void ChangeImageColor(DrawingView image, float red, float green, float blue)
        => image.Tint = Rgb(red, green, blue);

    /// <summary>Colours the ground behind the letters of a position.</summary>
    public void UpdatePositonBG(string position, DrawingView image) => image.Tint = position switch
    {
        "SG" => Rgb(36, 71, 187),
        "PG" => Rgb(0, 126, 255),
        "SF" => Rgb(53, 203, 0),
        "PF" => Rgb(0, 165, 89),
        "C" => Rgb(207, 0, 0),
        _ => image.Tint,
    };

    /// <summary>The colour in which a rating is written, as the language table gives it.</summary>
    public string GetColorByValue(float value) => Localization.Localize(value switch
    {
        <= 30 => "GAMECOLOR_GREY",
        <= 55 => "GAMECOLOR_GREEN",
        _ => "GAMECOLOR_RED",
    });

    private static Color Rgb(float red, float green, float blue) => new(red / 255, green / 255, blue / 255, 1);
}
