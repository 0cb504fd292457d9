namespace BackEnd;

/// <summary>The head that an account shows, and the frame around it.</summary>
public static class HeadRequests
{
    [Request]
    public static object ChangeIcon(Call call)
    {
        int iconid = call.Number("iconid");
        if (!Economy.IsHead(iconid))
        {
            throw Refusal.Toast("There is no such head.", "没有这个头像。");
        }

        call.Database.Execute($"UPDATE accounts SET icon = {iconid} WHERE uid = {call.Account.Uid}");
        return new { iconid };
    }

    /// <summary>The frames that the caller may wear.</summary>
    [Request]
    public static object GetUserHeadFrameInfo(Call call) => new
    {
        frame_list = Economy.FramesFrom(call.Account.BestStage).Select(id => new { id }),
    };

    [Request]
    public static object ChangeHeadFrame(Call call)
    {
        int frame = call.Number("frame");
        if (!Economy.FramesFrom(call.Account.BestStage).Contains(frame))
        {
            throw Refusal.Toast("You have not earned this frame yet.", "尚未获得这个头像框。");
        }

        call.Database.Execute($"UPDATE accounts SET frame = {frame} WHERE uid = {call.Account.Uid}");
        return new { frame };
    }
}
