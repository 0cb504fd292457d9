/*
 * Answers a client's requests about duels: the last result, the standings, past duels and the
 * medal shop. Who played and won comes from matches, where each person has a row of his own, and
 * scores and sides come from served_matches; the room ties the two together. Duels works out
 * standings and wares, and the Bank takes payment and hands over what is bought. No state is kept
 * here, so replies are computed anew from the database. FreshSameProfessionShop only records a
 * claim for the day, and that claim shifts the wares that both listing and buying then see.
 */
using System.Text.Json;

namespace BackEnd;

/// <summary>The contest of each position: its ranking, what somebody has played there, and what his medals buy.</summary>
public static class DuelRequests
{
    /// <summary>
    /// Caps how far back the record goes. Each duel listed costs further reads for its stored
    /// result, its rival and its earnings, so a higher number multiplies the queries.
    /// </summary>
    private const int LongestRecord = 30;

    /// <summary>
    /// What the caller's last match with others has brought its two players, if it was a duel of the contest; else "pos" is 0. The
    /// client says who has played and how it has ended, but that is known from the match's own server.
    /// </summary>
    [Request]
    public static object SetStrongestBattleResult(Call call)
    {
        Database database = call.Database;
        (string room, int pos) = database.Find(
            $"SELECT room, position FROM matches WHERE uid = {call.Account.Uid} AND room IS NOT NULL ORDER BY id DESC LIMIT 1",
            row => (row.GetString(0), row.GetInt32(1)));
        // Only the newest match that has a room counts. If its position is 0, the reply stops
        // here, even when an older match was a duel.
        if (pos == 0)
        {
            return new { pos };
        }

        List<Rankings.Record> ranking = Duels.Ranking(call.World, pos, call.World.Ladder.Season);
        // The stored order of the sides decides who is uid1 and who is uid2, so the caller can be
        // either. Two sides must be there, as both are indexed below.
        int[] people = Array.ConvertAll(ResultOf(database, room).result_list, side => side.temp_uid);
        (int rank, int first, int coins, int got)[] sides = Array.ConvertAll(people, uid =>
        {
            // Both people share the room but not the row, so each needs the id of his own match to
            // look up his first win and earnings.
            long match = database.Number($"SELECT id FROM matches WHERE uid = {uid} AND room = {room}");
            // FindIndex gives -1 for somebody who is not in the ranking, which makes his rank 0;
            // the leader, at index 0, gets 1. The third value is the medals he holds now, the
            // fourth what this match brought.
            return (
                ranking.FindIndex(each => each.Uid == uid) + 1,
                Duels.IsFirstWin(database, match) ? 1 : 0,
                call.World.Bank.Count(uid, Reward.DuelMedal),
                Earnings.Of(database, match).Count(Reward.DuelMedal));
        });
        return new
        {
            pos,
            uid1 = people[0],
            rank1 = sides[0].rank,
            first_win1 = sides[0].first,
            pos_coin1 = sides[0].coins,
            get_pos_coin1 = sides[0].got,
            uid2 = people[1],
            rank2 = sides[1].rank,
            first_win2 = sides[1].first,
            pos_coin2 = sides[1].coins,
            get_pos_coin2 = sides[1].got,
        };
    }

    /// <summary>Who has won the most duels of a position this season.</summary>
    [Request]
    public static object GetStrongestPosRank(Call call)
    {
        int position = call.Number("pos");
        List<Rankings.Record> ranking = Duels.Ranking(call.World, position, call.World.Ladder.Season);
        // The caller's rank is sought in the whole ranking, before the list is cut, so he learns
        // his place even when he is not among those shown.
        return new
        {
            my_rank = ranking.FindIndex(each => each.Uid == call.Account.Uid) + 1,
            rank_rewards = Duels.Prizes(position),
            rank_list = ranking.Take(Rankings.Longest).Select(each => Replies.Join(
                RankingRequests.Describe(call, each.Uid), new { total = each.Games, win = each.Wins })).ToArray(),
        };
    }

    /// <summary>The caller's last duels of a position.</summary>
    [Request]
    public static object GetStrongestBattleRecord(Call call) => new
    {
        record_list = call.Database.All(
            $"""
            SELECT id, room, won, ended FROM matches
            WHERE uid = {call.Account.Uid} AND position = {call.Number("pos")} AND ended IS NOT NULL AND room IS NOT NULL
            ORDER BY id DESC LIMIT {LongestRecord}
            """,
            row => (Id: row.GetInt64(0), Room: row.GetString(1), IsWon: row.GetBoolean(2), Ended: row.GetInt64(3)))
            .ConvertAll(duel =>
            {
                DuelResult result = ResultOf(call.Database, duel.Room);
                // The stored scores go by team, not by person. With 15 for team 0 and 9 for team
                // 1, a rival in team 1 gives other = 9 and own = 15.
                Side rival = Array.Find(result.result_list, side => side.temp_uid != call.Account.Uid)!;
                (int rivals, int own) = rival.team == 0
                    ? (result.team0_score, result.team1_score)
                    : (result.team1_score, result.team0_score);
                return Replies.Join(RankingRequests.Describe(call, rival.temp_uid), new
                {
                    win = duel.IsWon ? 1 : 0,
                    own,
                    other = rivals,
                    get_pos_coin = Earnings.Of(call.Database, duel.Id).Count(Reward.DuelMedal),
                    dt = duel.Ended,
                });
            }),
    };

    /// <summary>What the caller's medals can buy today.</summary>
    [Request]
    public static object GetStrongestShopInfo(Call call) => new
    {
        can_fresh = call.World.Bank.HasClaimed(call.Account.Uid, Duels.RedrawOf(call.World)) ? 0 : 1,
        shop_list = Duels.WaresFor(call.World, call.Account.Uid).Select(ware => new
        {
            id = ware.Number("id"),
            price = ware.Rewards("price")[0].Value,
            rewards = Receipt.Describe(ware.Rewards("rewards")),
        }),
    };

    [Request]
    public static object BuyStrongestShop(Call call)
    {
        (int id, int uid) = (call.Number("id"), call.Account.Uid);
        // The ware is sought among today's wares for this account, not in the whole table, so an
        // id from yesterday or from before a redraw is refused. With ten wares, day 20003 offers
        // places 3 to 6, and after a redraw 7, 8, 9 and 0.
        Table.Row ware = Array.Find(Duels.WaresFor(call.World, uid), ware => ware.Number("id") == id)
            ?? throw Refusal.Toast("It is no longer on offer.", "该奖品已下架。");
        // An until of 0 means held for good. A character held for a time can still be bought,
        // which prolongs it.
        if (ware.Rewards("rewards").Exists(reward => reward.Kind == RewardKind.Character && call.Database.Number(
            $"SELECT count(*) FROM characters WHERE uid = {uid} AND id = {reward.Key} AND until = 0") > 0))
        {
            throw Refusal.Toast("This player is yours for good already.", "你已永久拥有该球员。");
        }

        // Charge throws if the medals do not suffice, so it must come before Grant. It takes the
        // first price listed, the one that the shop shows.
        call.World.Bank.Charge(uid, ware.Text("price"));
        return call.World.Bank.Grant(uid, ware.Text("rewards")).With(new { id });
    }

    /// <summary>Offers the caller the other wares, once a day.</summary>
    [Request]
    public static object FreshSameProfessionShop(Call call)
        => call.World.Bank.Claim(call.Account.Uid, Duels.RedrawOf(call.World))
            ? GetStrongestShopInfo(call)
            : throw Refusal.Toast("There are other prizes tomorrow.", "明天会有新的奖品。");

    private static DuelResult ResultOf(Database database, string room) => JsonSerializer.Deserialize<DuelResult>(
        database.Find($"SELECT result FROM served_matches WHERE room = {room}", row => row.GetString(0))
            ?? throw ReportedMatch.Unknown())!;

    /// <summary>What of a stored result the contest needs.</summary>
    private sealed record DuelResult(int team0_score, int team1_score, Side[] result_list);

    /// <summary>
    /// The names of both records are the keys of the stored JSON and are matched by case. A renamed
    /// member would silently read as 0 or null.
    /// </summary>
    private sealed record Side(int temp_uid, int team);
}
