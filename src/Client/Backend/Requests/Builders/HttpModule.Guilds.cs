using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>Guilds.</content>
public sealed partial class HttpModule
{
    public Request? GetGuildInfoByPage(
        string sid, int page,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetGuildInfoByPage?sid={sid}&page={page}", callBefore, callBack, callAfter, err);

    public Request? ApplyGuild(
        string sid, int guild_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ApplyGuild?sid={sid}&guild_id={guild_id}", callBefore, callBack, callAfter, err);

    public Request? CancelGuildApply(
        string sid, int guild_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"CancelGuildApply?sid={sid}&guild_id={guild_id}", callBefore, callBack, callAfter, err);

    public Request? CreateGuild(
        string sid, string name, string? notice, string icon, int status, int rank_stage,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"CreateGuild?sid={sid}&name={EscapedName(name)}&notice={EscapedName(notice)}&icon={icon}"
                + $"&status={status}&rank_stage={rank_stage}",
            callBefore, callBack, callAfter, err);

    public Request? GetGuildApplyInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetGuildApplyInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>Without an application's id the answer holds for all.</summary>
    public Request? ReplyGuildApply(
        string sid, int applyid, int reply,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
    {
        string application = applyid > 0 ? $"&applyid={applyid}" : "";
        return Ask($"ReplyGuildApply?sid={sid}{application}&reply={reply}", callBefore, callBack, callAfter, err);
    }

    public Request? SearchGuild(
        string sid, string name,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SearchGuild?sid={sid}&name={EscapedName(name)}", callBefore, callBack, callAfter, err);

    public Request? ChangeMemberPower(
        string sid, int memberid, int type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangeMemberPower?sid={sid}&memberid={memberid}&type={type}", callBefore, callBack, callAfter, err);

    public Request? ExitGuild(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ExitGuild?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>Asks for the user's own guild, whatever id is given. The account keeps the answer, whoever asks.</summary>
    public Request? GetGuildInfo(
        string sid, int guild_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"GetGuildInfo?sid={sid}",
            callBefore,
            reply =>
            {
                UsersDataManager.instance.ReadClub(Reply.Detail(reply));
                callBack?.Invoke(reply);
            },
            callAfter,
            err);

    public Request? GetGuildLogs(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetGuildLogs?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>Takes a chest of the guild's week.</summary>
    public Request? ReceiveGuildChest(
        string sid, int step,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveGuildChest?sid={sid}&step={step}", callBefore, callBack, callAfter, err);

    /// <summary>What is to stay as it is: no notice, status 0, the smallest integer as stage, an empty icon.</summary>
    public Request? ModifyGuildInfo(
        string sid, string? notice, int status, int rank_stage, string? icon,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
    {
        string changes = (notice is null ? "" : $"&notice={EscapedName(notice)}")
            + (status > 0 ? $"&status={status}" : "")
            + (rank_stage == int.MinValue ? "" : $"&rank_stage={rank_stage}")
            + (string.IsNullOrEmpty(icon) ? "" : $"&icon={icon}");
        return Ask($"ModifyGuildInfo?sid={sid}{changes}", callBefore, callBack, callAfter, err);
    }
}
