/// <summary>The frames that the account owns, and the replies that change its head and frame.</summary>
public static class UserHeadFrameDataHandler
{
    private const int PlainFrame = 0;

    /// <summary>The owned frames; none until the back end has named them.</summary>
    [OfAccount]
    public static List<int>? myHeadFrameList;

    public static void ParseAllHeadFrameInfo(string reply)
    {
        myHeadFrameList = [PlainFrame];
        myHeadFrameList = [.. myHeadFrameList.Union(
            Reply.Detail(reply).Items("frame_list").Select(frame => frame.Int("id")))];
    }

    public static void ParseUseHeadFrameInfo(string reply)
        => UsersDataManager.instance.headFrame = Reply.Detail(reply).Int("frame");

    public static void ParseUseHeadIconInfo(string reply)
        => UsersDataManager.instance.headID = Reply.Detail(reply).Int("iconid");

    /// <summary>Whether the account owns a frame. To ask before the back end has answered is an error.</summary>
    public static bool IsHeadFrameExist(int frame) => myHeadFrameList is { Count: > 0 } frames
        ? frames.Contains(frame)
        : throw new InvalidOperationException("The frame list is null !");
}
