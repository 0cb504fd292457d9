using Sideline;

namespace Zanra;

/// <summary>The icon of one synergy.</summary>
public partial class UISynergyElement : Component
{
    public DrawingView? image;

    /// <summary>Shows a synergy. Scripts expect false, whatever happens.</summary>
    public bool Initialize(uint id)
    {
        if (image != null && AssetBundleLoader.LoadSprite(string.Format(Define.SYNERGY_ICON_FORMAT, id)) is { } icon)
        {
            image.Drawing = icon;
        }

        return false;
    }
}
