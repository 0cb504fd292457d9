/*
 * Shows one head and, on a click, makes its number the picker's shared choice and has all cells
 * marked anew, which unmarks the previous one.
 */
using Sideline;

/// <summary>A head in the picker.</summary>
public sealed class UserHeadSlot : Component
{
    public DrawingView img = null!;
    public SceneObject selectObj = null!;
    public UserHeadChange Picker = null!;

    public HeadIconData? data { get; private set; }

    public void SetData(HeadIconData head) => (data, img.Drawing) = (head, head.img);

    public void OnClick()
    {
        UserHeadChange.headIcon = data?.icon ?? 0;
        Picker.SetSelectStatus();
    }
}
