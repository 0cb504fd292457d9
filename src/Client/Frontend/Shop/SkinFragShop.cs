/// <summary>How many fragments a skin costs.</summary>
public sealed class SkinFragShop
{
    public int skinID;
    public int needFrag;

    public string SkinName => Localization.Localize($"skinname_{skinID}");
}
