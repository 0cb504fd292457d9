using Sideline;

/// <summary>Explains a screen or a mode.</summary>
[NeedsTweens("GameRulePanelOut", "GameRulePanelColOut")]
public sealed class GameRule : KoWINUIBehaviour
{
    public Label title = null!;
    public Label ruleTitle = null!;
    public Label ruleContent = null!;
    public LuaTarget luatarget = null!;

    private GameRuleContext? grcontent;

    /// <inheritdoc/>
    public override void Open()
    {
        base.Open();
        grcontent = context as GameRuleContext;
        luatarget.InvokeLuaMethod(
            "Open", grcontent?.titleLocationString, grcontent?.ruleTitleString, grcontent?.contentLocationString);
    }

    /// <summary>Shows the texts of its context.</summary>
    public void UpdateUI()
    {
        title.Text = grcontent?.titleLocationString ?? "";
        ruleTitle.Text = grcontent?.ruleTitleString ?? "";
        ruleContent.Text = CommonFunc.ReadStringHandle(grcontent?.contentLocationString);
        ruleContent.Object.GetInParents<ScrollView>()?.Offset = default;
    }

    /// <summary>Closes the window of rules.</summary>
    public void OnClickCloseBtn()
    {
        Back();
        CommonFunc.RestartTweenPair("GameRulePanelOut", "GameRulePanelColOut");
    }
}
