using System.Text.Json;

namespace BackEnd;

/// <summary>Where the accounts stand. An account's season is settled when the account is next looked at.</summary>
public sealed class Ladder(World world)
{
    public Season Season => Season.At(world.Now);

    private Database Database => world.Database;

    public Standing StandingOf(int uid)
    {
        SettlePastSeason(uid);
        int stage = world.Accounts.Get(uid).RankStage;
        return Database.Find(
            $"SELECT star, series, streak, best_streak FROM standings WHERE uid = {uid} AND season = {Season.Id}",
            row => new Standing(stage, row.GetInt32(0), row.GetString(1), row.GetInt32(2), row.GetInt32(3)))
            ?? new Standing(stage);
    }

    /// <summary>Counts a ranked match for one of its players, and says where he stands now.</summary>
    public Standing Record(int uid, RankedGame game)
    {
        Standing now = StandingOf(uid).After(game.IsWon);
        Database.Execute($"UPDATE accounts SET rank_stage = {now.Stage} WHERE uid = {uid}");
        Database.Execute($"""
            REPLACE INTO standings (uid, season, star, series, streak, best_streak)
            VALUES ({uid}, {Season.Id}, {now.Star}, {now.Series}, {now.Streak}, {now.BestStreak})
            """);
        Database.Execute($"""
            INSERT INTO ranked_games (uid, season, ended, character, won, figures)
            VALUES ({uid}, {Season.Id}, {world.Now}, {game.Character}, {game.IsWon}, {JsonSerializer.Serialize(game)})
            """);
        return now;
    }

    /// <summary>Pays for the stage at which an account has ended a season, and puts it back on the first.</summary>
    private void SettlePastSeason(int uid)
    {
        Standing last = new(world.Accounts.Get(uid).RankStage);
        if (Database.Execute($"""
            UPDATE standings SET final_stage = {last.Stage}
            WHERE uid = {uid} AND season < {Season.Id} AND final_stage IS NULL
            """) > 0)
        {
            Database.Execute($"""
                UPDATE accounts SET coin = coin + {last.Figure("season_coin")},
                    cash = cash + {last.Figure("season_cash")}, rank_stage = {Economy.Rule("rank_first_stage")}
                WHERE uid = {uid}
                """);
        }
    }
}
