using Sideline;

/// <summary>Tells of a kind of match, and leads to it and to the shop with what it earns.</summary>
public abstract class ModeActivity : ActivityPage
{
    public Label contentLabel = null!;

    /// <summary>Leads to the shop, for as long as that is open.</summary>
    public SceneObject ExchangeButton = null!;

    protected abstract string Key { get; }

    public void UpdateUI()
    {
        contentLabel.Text = CommonFunc.ReadStringHandle(Localization.Localize(Key));
        ExchangeButton.Active = !CommonData.FindFunTag(FunTag.Function_Shop);
    }

    public void OnExchange() => Utile.OpenShop(Ko_GameShop.ShopTab.Frag, 0);

    protected void ShowMode()
    {
        UpdateUI();
        Appear();
    }
}
