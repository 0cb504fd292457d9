using Sideline;

/// <summary>One of the heads that a player can wear, to be clicked.</summary>
[Patchable]
public sealed class HeadSelectSlot : Component
{
    public DrawingView headIcon = null!;
    public int headID;

    /// <summary>The frame of the one that is chosen.</summary>
    public SceneObject selectObj = null!;

    /// <summary>What lies behind the one that is chosen.</summary>
    public SceneObject? selectBGObj;

    /// <summary>Puts a copy of this under a parent and shows it.</summary>
    public HeadSelectSlot CopyTo(SceneObject grid, string name) => Template.Of(Object).Copy<HeadSelectSlot>(
        grid, slot => (slot.Object.Name, slot.Object.Active) = (name, true));

    /// <summary>Shows a head.</summary>
    public void SetData(int index)
    {
        headID = index;
        headIcon.Drawing = AssetBundleLoader.LoadSprite($"assets/zanralobby/res/images/usericon/{index}.png");
    }

    /// <summary>Makes it the account's head, and the only one among its siblings that is marked.</summary>
    public void Select()
    {
        Object.Parent?.GetAllInChildren<HeadSelectSlot>().ForEach(other => other.SetSelctFalse());
        SetSelctTrue();
        UsersDataManager.instance.headID = headID;
    }

    public void SetSelctTrue() => Mark(true);

    public void SetSelctFalse() => Mark(false);

    private void Mark(bool isChosen)
    {
        selectObj.Active = isChosen;
        selectBGObj?.Active = isChosen;
    }
}
