/*
 * Shows an honour's picture over its background, or hides both while nobody has it.
 */
using Sideline;

/// <summary>The place of an honour, which is empty until somebody has it.</summary>
public sealed class HonorRecordSlot : Component
{
    public DrawingView honorIcon = null!;
    public SceneObject bgObj = null!;

    public HonorData? data { get; private set; }

    public void SetData(HonorData honor)
    {
        data = honor;
        honorIcon.Object.Active = bgObj.Active = true;
        // Takes the last entry as the best, so levels must be in rising order: of 1, 2 and 3 it
        // shows 3.
        if (honor.levelList is [.., { } best])
        {
            AssetBundleLoader.LoadSprite($"assets/zanralobby/res/images/honour/honour_{best.iconid}_{best.level}.png", honorIcon);
        }
    }

    public void SetEmpty() => honorIcon.Object.Active = bgObj.Active = false;
}
