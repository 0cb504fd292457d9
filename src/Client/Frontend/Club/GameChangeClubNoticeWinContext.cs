/// <summary>The editor for what a club tells its members.</summary>
/// <param name="Notice">What it tells them now.</param>
/// <param name="OK">Gets the back end's reply to the change.</param>
/// <param name="Cancel">Hears that all stays as it is.</param>
public sealed class GameChangeClubNoticeWinContext(
    string? Notice = null, HqSocket.CallBackData? OK = null, Action? Cancel = null)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwini/ChangeClubNoticeWin.prefab", ["ZanraGame_Main/POP"])
{
    public readonly string? Notice = Notice;
    public readonly HqSocket.CallBackData? OK = OK;
    public readonly Action? Cancel = Cancel;
}
