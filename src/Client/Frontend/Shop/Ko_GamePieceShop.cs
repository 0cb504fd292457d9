/// <summary>The exchange of pieces as a window, for who is not in the shop.</summary>
public sealed class Ko_GamePieceShop : KoWINUIBehaviour
{
    public KoGameFragShopPanel Panel = null!;

    public override void Open()
    {
        base.Open();
        Panel.Open((context as Ko_GamePieceShopContext)?.type ?? KoGameFragShopPanel.Characters);
    }

    public override void Close()
    {
        base.Close();
        (context as Ko_GamePieceShopContext)?.type = Panel.type;
    }

    public void OnClose() => Back();
}
