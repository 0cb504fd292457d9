using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;

/// <content>The user's characters with their skins, ornaments and runes.</content>
public sealed partial class HttpModule
{
    public void GetPlayers(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPlayers?sid={sid}", callBefore, callBack, callAfter, err);

    public void BuyPlayer(
        string sid, int type, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuyPlayer?sid={sid}&cost_type={type}&id={id}", callBefore, callBack, callAfter, err);

    public void GetPlayerBattleDetail(
        int playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPlayerBattleDetail?sid={Sid}&playerid={playerid}", callBefore, callBack, callAfter, err);

    public void GetPlayerGameInfo(
        string sid, int playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPlayerGameInfo?sid={sid}&playerid={playerid}", callBefore, callBack, callAfter, err);

    public void MarkPlayer(
        string sid, int playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"MarkPlayer?sid={sid}&playerid={playerid}", callBefore, callBack, callAfter, err);

    public void ChangePlaySkin(
        string sid, int playerid, int skinid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangePlayerSkin?sid={sid}&playerid={playerid}&skinid={skinid}", callBefore, callBack, callAfter, err);

    public void BuyPlayerSkin2(
        string sid, int id, int cost_type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"BuyPlayerSkin?sid={sid}&id={id}&type={cost_type}"
                + $"&old_accountid={PublicDataManager.GetOldAccountID()}",
            callBefore, callBack, callAfter, err);

    public void GetAIAttributeData(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetAIAttributeData?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetFragShopInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetFragShopInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public void BuyPlayerUseFrag(
        int playerID,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuyPlayerUseFrag?sid={Sid}&playerid={playerID}", callBefore, callBack, callAfter, err);

    public void BuySkinUseFrag(
        int skinID,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuySkinUseFrag?sid={Sid}&skinid={skinID}", callBefore, callBack, callAfter, err);

    public void GetOrnamentInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetOrnamentInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public void TakeOffOrEquipOrnament(
        int playerid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"TakeOffOrEquipOrnament?sid={Sid}&playerid={playerid}&id={id}", callBefore, callBack, callAfter, err);

    public void GetRuneInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetRuneInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public void EquipRune(
        string sid, int insid, int pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"EquipRune?sid={sid}&insid={insid}&pos={pos}", callBefore, callBack, callAfter, err);

    public void TakeOffRune(
        string sid, int insid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"TakeOffRune?sid={sid}&insid={insid}", callBefore, callBack, callAfter, err);

    public void ModifyRunePageName(
        string name, int page,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"ModifyRunePageName?sid={Sid}&name={EscapedName(name)}&page={page}",
            callBefore, callBack, callAfter, err);
}
