/// <summary>The window in which pieces are exchanged.</summary>
/// <param name="type">What it shows: 1 characters, 2 looks.</param>
public sealed class Ko_GamePieceShopContext(int type = KoGameFragShopPanel.Characters) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwinii/GameShopPiecePanel.prefab", ["ZanraGame_Main/POP"])
{
    public int type = type;
}
