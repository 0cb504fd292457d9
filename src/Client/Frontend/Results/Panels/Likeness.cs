using Sideline;

/// <summary>The two pictures by which a result or a replay shows who was played.</summary>
internal static class Likeness
{
    /// <summary>Shows the portrait and the position of a model in a team's jersey, or nothing of one that the catalogue lacks.</summary>
    public static void Show(int model, DrawingView head, DrawingView position, int team = 0)
    {
        CharacterDataManager catalogue = CharacterDataManager.instance;
        head.Drawing = position.Drawing = null;
        head.Outfit = team;
        if (catalogue.GetSkinDataByID(catalogue.GetIDByLastID(model)) is { } skin
            && catalogue.GetCharacterDataByID(skin.playerID) is { } character)
        {
            head.Drawing = AssetBundleLoader.LoadSprite($"assets/zanrashare/images/headicon/Player_{skin.id}.png");
            position.Drawing = AssetBundleLoader.LoadSprite(
                $"assets/zanrashare/images/common/MetalUI/Position_{character.position.ToUpperInvariant()}.png");
        }
    }
}
