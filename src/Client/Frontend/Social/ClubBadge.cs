using System.Globalization;
using Sideline;

/// <summary>The badge of a club: background, board and mark, by their numbers with underscores between them.</summary>
public static class ClubBadge
{
    /// <summary>What a club begins with.</summary>
    public const string Plainest = "1_1_1";

    /// <summary>So many members a club can have.</summary>
    public const int MostMembers = 30;

    /// <summary>In the order of the numbers, each with the digits of its pictures' names.</summary>
    private static readonly string[] s_layers =
    [
        "Images/Club/ClubMark_Bg/cm_bg_0{0:00}", "Images/Club/ClubMark_Board/cm_board_0{0:00}",
        "Images/Club/ClubMark_Mark/cm_mark_{0:000}",
    ];

    /// <summary>The pictures of a badge. A part that is no number has none.</summary>
    public static string[] PathsOf(string badge) => [.. badge.Split('_').Zip(s_layers, (part, path)
        => int.TryParse(part, CultureInfo.InvariantCulture, out int number) ? string.Format(path, number) : "")];

    /// <summary>The picture of a number, on a layer counted from 0.</summary>
    public static string PathOf(int layer, int number) => string.Format(s_layers[layer], number);

    /// <summary>The name of a league by its number: 405 is D5, the lowest, and 101 is A1.</summary>
    public static string LeagueOf(int number) => $"{(char)('A' + (number / 100) - 1)}{number % 100}";

    public static void Show(string badge, IReadOnlyList<DrawingView> images)
    {
        foreach ((DrawingView image, string path) in images.Zip(PathsOf(badge)))
        {
            if (path.Length > 0)
            {
                AssetBundleLoader.LoadSprite(path, image);
            }
        }
    }
}
