using Sideline;

/// <summary>An ornament that can be put on.</summary>
public sealed class Ko_GamePlayerAccessorySlot : ScrollableCell<int>
{
    public FigureView Picture = null!;
    public Label Name = null!;

    /// <summary>Whether who is shown wears it.</summary>
    public SceneObject Worn = null!;

    private Ko_GamePlayerAccessory? Screen => objects is [Ko_GamePlayerAccessory screen] ? screen : null;

    public void OnClickShowBtn() => Screen?.TakeOffOrEquipOrnament(Item, this);

    protected override void Show(int ornament)
    {
        Name.Text = Localization.Localize($"ORNAMENT_{ornament}");
        Worn.Active = Screen?.Wears(ornament) == true;
        Array.ForEach([.. Picture.Stage.Children], shown => shown.DestroyNow());
        if (AccessoryItemModelDataTable.Find_id(ornament) is { } row)
        {
            AssetBundleLoader.LoadPrefab(row.prefabname)?.Copy(Picture.Stage);
        }

        Picture.Refresh();
    }
}
