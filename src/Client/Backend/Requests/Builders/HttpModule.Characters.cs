using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>The user's characters with their skins, ornaments and runes.</content>
public sealed partial class HttpModule
{
    public Request? GetPlayers(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPlayers?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>The same for the user to look at: none of them is new for him then.</summary>
    public Request? LookAtPlayers(string sid, OnReply? callBack = null)
        => Ask($"GetPlayers?sid={sid}&looks=1", null, callBack, null, null);

    public Request? BuyPlayer(
        string sid, int type, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuyPlayer?sid={sid}&cost_type={type}&id={id}", callBefore, callBack, callAfter, err);

    public Request? GetPlayerBattleDetail(
        int playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPlayerBattleDetail?sid={Sid}&playerid={playerid}", callBefore, callBack, callAfter, err);

    public Request? GetPlayerGameInfo(
        string sid, int playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPlayerGameInfo?sid={sid}&playerid={playerid}", callBefore, callBack, callAfter, err);

    public Request? MarkPlayer(
        string sid, int playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"MarkPlayer?sid={sid}&playerid={playerid}", callBefore, callBack, callAfter, err);

    public Request? ChangePlaySkin(
        string sid, int playerid, int skinid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangePlayerSkin?sid={sid}&playerid={playerid}&skinid={skinid}", callBefore, callBack, callAfter, err);

    public Request? BuyPlayerSkin2(
        string sid, int id, int cost_type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"BuyPlayerSkin?sid={sid}&id={id}&type={cost_type}"
                + $"&old_accountid={PublicDataManager.GetOldAccountID()}",
            callBefore, callBack, callAfter, err);

    public Request? GetAIAttributeData(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetAIAttributeData?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetFragShopInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetFragShopInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? BuyPlayerUseFrag(
        int playerID,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuyPlayerUseFrag?sid={Sid}&playerid={playerID}", callBefore, callBack, callAfter, err);

    public Request? BuySkinUseFrag(
        int skinID,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuySkinUseFrag?sid={Sid}&skinid={skinID}", callBefore, callBack, callAfter, err);

    public Request? GetOrnamentInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetOrnamentInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? TakeOffOrEquipOrnament(
        int playerid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"TakeOffOrEquipOrnament?sid={Sid}&playerid={playerid}&id={id}", callBefore, callBack, callAfter, err);

    public Request? GetRuneInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetRuneInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? EquipRune(
        string sid, int insid, int pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"EquipRune?sid={sid}&insid={insid}&pos={pos}", callBefore, callBack, callAfter, err);

    public Request? TakeOffRune(
        string sid, int insid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"TakeOffRune?sid={sid}&insid={insid}", callBefore, callBack, callAfter, err);

    public Request? ModifyRunePageName(
        string name, int page,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"ModifyRunePageName?sid={Sid}&name={EscapedName(name)}&page={page}",
            callBefore, callBack, callAfter, err);
}
