/// <summary>The partner's scripts.</summary>
public static partial class PavoHelper
{
    private const string Module = "PavoMgr";

    /// <summary>Lets them look after their own reminders.</summary>
    public static void CheckLocalPush() => Quorra.Util.CallMethod(Module, "CheckLocalPush");
}
