/*
 * Describes the ladder as JSON: the level and number of players that open it, then one stage for
 * each row of "divisions". The icon counts from 0 where the phase counts from 1, so phase 1 has
 * icon 0.
 */
namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    public BundleItem Ladder() => Json("ch_game_rank.txt", new
    {
        open_grade = Rule("rank_open_level"),
        open_players = Rule("rank_open_players"),
        stages = Own("divisions").Select(row => new
        {
            stage = row.Int("stage"),
            phase = row.Int("phase"),
            icon = row.Int("phase") - 1,
            rank_list = row.Int("number"),
            star = row.Int("stars"),
            upgrade_score = row.Int("series_score"),
            upgrade_game = row.Int("series_games"),
            stay_win = row.Int("streak"),
            season_rewards = Describe(row.Rewards("season_rewards")),
        }),
    });
}
