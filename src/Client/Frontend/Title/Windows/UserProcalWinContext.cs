/// <summary>The window with the user agreement.</summary>
public sealed class UserProcalWinContext(bool isRead = false)
    : WUIContext("assets/zanralobby/res/prefab/popwin/mylogin/userpropanel.prefab", ["Client/layer3"])
{
    /// <summary>Whether it is only read, and not to be accepted or declined.</summary>
    public bool isRead = isRead;
}
