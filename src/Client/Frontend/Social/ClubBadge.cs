using System.Globalization;
using Sideline;

/// <summary>The badge of a club: background, board and mark, by their numbers with underscores between them.</summary>
public static class ClubBadge
{
    /// <summary>In the order of the numbers, each with the digits of its pictures' names.</summary>
    private static readonly string[] s_layers =
    [
        "Images/Club/ClubMark_Bg/cm_bg_0{0:00}", "Images/Club/ClubMark_Board/cm_board_0{0:00}",
        "Images/Club/ClubMark_Mark/cm_mark_{0:000}",
    ];

    /// <summary>The pictures of a badge. A part that is no number has none.</summary>
    public static string[] PathsOf(string badge) => [.. badge.Split('_').Zip(s_layers, (part, path)
        => int.TryParse(part, CultureInfo.InvariantCulture, out int number) ? string.Format(path, number) : "")];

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
