using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>The regular season and the contest for the strongest of each position.</content>
public sealed partial class HttpModule
{
    public Request? GetRegularInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetRegularInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? SetRegularPlayers(
        string sid, int player1, int player2, int player3,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SetRegularPlayers?sid={sid}&player1={player1}&player2={player2}&player3={player3}",
            callBefore, callBack, callAfter, err);

    public Request? JoinRegularGame(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"JoinRegularGame?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? RegularBattleInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"RegularBattleInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? RegularEnemyPlayerInfo(
        string fuid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"RegularEnemyPlayerInfo?sid={Sid}&fuid={fuid}", callBefore, callBack, callAfter, err);

    public Request? RegularFansRankInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"RegularFansRankInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? YestRegularRankInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"YestRegularRankInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? SetRegularResult(
        int battle_key, int master_uid, int enemy_uid, int master_point, int enemy_point,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SetRegularResult?battle_key={battle_key}&master_uid={master_uid}&enemy_uid={enemy_uid}"
                + $"&master_point={master_point}&enemy_point={enemy_point}&level={UsersDataManager.regularLevel}",
            callBefore, callBack, callAfter, err);

    public Request? GetSameProfessionData(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetStrongestPosInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetSameProShopInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetStrongestShopInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? BuySameProffesionShopReward(
        string sid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuyStrongestShop?sid={sid}&id={id}", callBefore, callBack, callAfter, err);

    public Request? FreshSameprofession(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"FreshSameProfessionShop?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetSameProRankInfo(
        string sid, int pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetStrongestPosRank?sid={sid}&pos={pos}", callBefore, callBack, callAfter, err);

    public Request? GetSameProRecordInfo(
        string sid, int pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetStrongestBattleRecord?sid={sid}&pos={pos}", callBefore, callBack, callAfter, err);

    public Request? SetStrongestBattleResult(
        string master_uid, string enemy_uid, int master_point, int enemy_point, int pos, int index, string name1,
        string name2, string icon1, string icon2,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SetStrongestBattleResult?&uid1={master_uid}&uid2={enemy_uid}&point1={master_point}"
                + $"&point2={enemy_point}&pos={pos}&index={index}&name1={Escaped(name1)}&name2={Escaped(name2)}"
                + $"&icon1={icon1}&icon2={icon2}",
            callBefore, callBack, callAfter, err);
}
