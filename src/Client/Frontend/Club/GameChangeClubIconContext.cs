/// <summary>The choice of a club's badge.</summary>
/// <param name="SelectIconName">The one that it has now.</param>
/// <param name="okCall">Gets the one that was chosen.</param>
public sealed class GameChangeClubIconContext(string? SelectIconName = null, HqSocket.CallBackData? okCall = null)
    : WUIContext(
        "assets/zanralobby/res/prefab/popwin/popwiniii/ChangeClubIconPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly string? SelectIconName = SelectIconName;
    public readonly HqSocket.CallBackData? okCall = okCall;
}
