/// <summary>All heads and frames that exist.</summary>
public static class UserHeadFrameDataManager
{
    private const int TitleRows = 3;

    public static readonly List<LocalFrameData> userHeadFrameList = [];

    /// <summary>The heads in the order of their table; none before it is read.</summary>
    public static List<LocalFrameData>? HeadDataList => AllOf(HeadFrameType.Head);

    /// <summary>The frames in the order of their table; none before it is read.</summary>
    public static List<LocalFrameData>? FrameDataList => AllOf(HeadFrameType.Frame);

    public static void LoadHeadFrameData() => LobbyTable.Load("ch_headframe.csv", text =>
    {
        userHeadFrameList.Clear();
        foreach (LobbyRow row in LobbyTable.Rows("ch_headframe.csv", text, TitleRows))
        {
            userHeadFrameList.Add(new() { headType = (HeadFrameType)row.Int(0), id = row.Int(1) });
        }
    });

    private static List<LocalFrameData>? AllOf(HeadFrameType type)
        => userHeadFrameList.Count == 0 ? null : userHeadFrameList.FindAll(each => each.headType == type);
}
