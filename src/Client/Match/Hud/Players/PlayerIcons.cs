using Sideline;

namespace Zanra;

/// <summary>The small pictures that stand for a player.</summary>
public static class PlayerIcons
{
    public const string HeadPath = "assets/zanrashare/images/headicon/Player_{0}.png";
    public const string PositionPath = "Assets/ZanraGame/Res/UIResources/PositionIcons/position_{0}.png";

    /// <summary>Shows a player's head above the jersey that he plays in.</summary>
    public static void ShowHead(DrawingView? view, Character player)
    {
        view?.Outfit = player.team;
        view?.Drawing = HeadOf(player);
    }

    public static Drawing? HeadOf(Character player)
        => player.table is { } row ? AssetBundleLoader.LoadAsset<Drawing>(string.Format(HeadPath, row.skinID)) : null;

    public static Drawing? PositionOf(Character player) => PositionOf(player.gamePosition);

    /// <summary>The sign of a position; the centre's for one that there is not.</summary>
    public static Drawing? PositionOf(Character.GamePosition position) => AssetBundleLoader.LoadAsset<Drawing>(
        string.Format(PositionPath, Enum.IsDefined(position) ? position : Character.GamePosition.C));
}
