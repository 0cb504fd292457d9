/// <summary>The window that explains a screen or a mode.</summary>
public sealed class GameRuleContext(string title, string ruleTitle, string content) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GameRulePanel.prefab", ["ZanraGame_Main/POP2", "Client/layer2"]), IExample
{
    public static Context Example => new GameRuleContext(
        Localization.Localize("KIT_TOUR_RULES"), Localization.Localize("KIT_TOUR_RULES"), Localization.Localize("KIT_TOUR_WORDS"));

    public string titleLocationString = title;

    /// <summary>The heading above the rules.</summary>
    public string ruleTitleString = ruleTitle;

    /// <summary>The rules; a backslash and an n stand for the end of a line.</summary>
    public string contentLocationString = content;

    /// <summary>A window without words.</summary>
    public GameRuleContext()
        : this("", "", "")
    {
    }
}
