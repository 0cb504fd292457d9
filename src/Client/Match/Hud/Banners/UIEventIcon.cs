using Sideline;

namespace Zanra;

/// <summary>The sign of an event that changes the match. What its template leaves out is hidden.</summary>
public partial class UIEventIcon : Component
{
    public DrawingView? rageModeIcon;
    public DrawingView? rageModeBG;
    public Label? rageModeTitle;
    public string rageModeIconPath = "";
    public string rageModeBGPath = "";

    /// <summary>Shown as it stands, in every language.</summary>
    public string rageModeTitleName = "";

    public void Initialize(uint cardID)
    {
        Show(rageModeIcon, rageModeIconPath);
        Show(rageModeBG, rageModeBGPath);
        rageModeTitle?.Object.Active = rageModeTitleName.Length > 0;
        rageModeTitle?.Text = rageModeTitleName;
    }

    private static void Show(DrawingView? image, string path)
    {
        image?.Object.Active = path.Length > 0;
        image?.Drawing = path.Length > 0 ? AssetBundleLoader.LoadSprite(path) : null;
    }
}
