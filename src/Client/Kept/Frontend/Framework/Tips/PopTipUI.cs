using Sideline;

/// <summary>A panel with a hint and an icon that a screen shows above its siblings.</summary>
[NeedsTweens("PopTipUIIn", "PopTipUIColIn", "PopTipUIOut", "PopTipUIColOut")]
public sealed class PopTipUI : Component
{
    public Label ContentLabel = null!;
    public SceneObject IconObj = null!;

    /// <summary>Whether the icon is seen.</summary>
    public bool IsShow;

    private string StringContent = "";

    /// <summary>
    /// Shows it with three values: the words, a tip that nothing shows, and whether the icon is seen.
    /// </summary>
    public void ShowTipUI(Action? call, params object?[] _params)
    {
        Object.Active = true;
        CommonFunc.RestartTweenPair("PopTipUIIn", "PopTipUIColIn");
        Object.SiblingIndex = int.MaxValue;
        StringContent = _params.ElementAtOrDefault(0)?.ToString() ?? StringContent;
        IsShow = _params.ElementAtOrDefault(2) as bool? ?? IsShow;
        ContentLabel.Text = StringContent;
        IconObj.Active = IsShow;
    }

    /// <summary>Hides the tip.</summary>
    public void OnClose()
    {
        CommonFunc.RestartTweenPair("PopTipUIOut", "PopTipUIColOut");
        ContentLabel.Text = StringContent = "";
        Object.Active = false;
    }
}
