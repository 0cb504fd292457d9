/*
 * Shows one mentor of the list that UIMentorActivation builds, which calls both Initialize
 * methods, the picture's and the tip's, before it shows the element. SetActive then swaps the dim
 * and the lit image, and the pointer methods open and close a tip box that the list's elements
 * share.
 */
using Sideline;

/// <summary>One mentor: his picture, dim or lit, and a tip about him while it is held.</summary>
public partial class UIMentorElement : Component
{
    public SceneObject? disabledImage;
    public SceneObject? activateImage;
    public DrawingView? portraitImage;
    public SceneObject? homeFrame;
    public SceneObject? awayFrame;
    public Label? nameText;

    /// <summary>What the tip stands beside.</summary>
    public SceneObject? toolTipRectTransform;

    public UiToolTip? uiToolTip;
    public string title = "";
    public string content = "";

    public void Initialize(Drawing? sprite, bool isHomeTeam)
    {
        disabledImage?.Active = true;
        activateImage?.Active = false;
        portraitImage?.Object.Active = true;
        // Without a sprite the portrait keeps the drawing it has.
        portraitImage?.Drawing = sprite ?? portraitImage.Drawing;
        (isHomeTeam ? homeFrame : awayFrame)?.Active = true;
    }

    /// <summary>Answers whether a tip was given.</summary>
    public bool Initialize(UiToolTip? toolTip, string title, string content)
    {
        uiToolTip = toolTip ?? uiToolTip;
        this.title = title;
        // Stored already converted, since ShowAllTips reads title and content directly.
        this.content = CommonFunc.ReadStringHandle(content);
        return toolTip != null;
    }

    public void SetActive(bool value)
    {
        // Both images are needed for the swap; if either is missing, nothing changes.
        if (activateImage != null && disabledImage != null)
        {
            (activateImage.Active, disabledImage.Active) = (value, !value);
        }
    }

    public void OnPointDown()
    {
        // One of the two texts is enough, but without something to stand beside no tip opens.
        if (toolTipRectTransform != null && (title.Length > 0 || content.Length > 0))
        {
            uiToolTip.OrNull()?.ShowToolTip(title, content, PlaceRect.Of(toolTipRectTransform));
        }
    }

    public void OnPointUp() => uiToolTip.OrNull()?.OnClose();
}
