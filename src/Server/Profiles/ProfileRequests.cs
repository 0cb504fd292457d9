/*
 * Answers two requests about the account that "fuid" names, which need not be the caller's. Both
 * start with Find, which refuses an unknown account and otherwise loads its matches into one list.
 * Sum, ByMode and Usual then work out their figures from that list, or from its tail, without
 * asking the database again. The other values come from the world or from single queries by the
 * account's number. Nothing here changes an account or a match.
 */
namespace BackEnd;

/// <summary>What anybody may know of an account.</summary>
public static class ProfileRequests
{
    /// <summary>
    /// Counted from the end of the list that Find returns. An account with only 7 matches has all 7
    /// counted as recent.
    /// </summary>
    private const int RecentMatches = 20;

    /// <summary>So many of the characters whom somebody plays most.</summary>
    private const int UsualPlayers = 3;

    /// <summary>
    /// A character number of 0 or less is left out of most_mvp_player and of usual_player_list.
    /// CountBy gives pairs that are structs, so without such an MVP match the default pair makes
    /// most_mvp_player 0 instead of failing. Usual rounds the share of wins to a whole percentage:
    /// 2 wins in 3 matches give 67. Its groups have at least one match each, so it never divides by
    /// zero.
    /// </summary>
    [Request]
    public static object GetUserAccountInfo(Call call)
    {
        (Account account, List<PlayedMatch> matches) = Find(call);
        // When this is null, guild_name and guild_icon go out as empty texts, not as null.
        ClubPlace? club = call.World.Clubs.Of(account.Uid);
        // Copied to an array because Sum needs a collection with a count, and because ByMode reads
        // the same matches. Of 50 matches these are the ones at index 30 to 49.
        PlayedMatch[] recent = [.. matches.TakeLast(RecentMatches)];
        (int Level, int Best) regularSeason = RegularSeason.StandingOf(call.Database, account.Uid);
        // The "total_" figures are joined with the profile's own keys, while the "recent_" ones
        // stay in an object of their own under recent_game_datas. For each streak the matches are
        // filtered by mode first, so a defeat in another mode does not interrupt it.
        return Replies.Join(Sum("total", matches), new
        {
            uid = account.Uid,
            name = account.Name,
            level = account.Level,
            exp = account.Exp,
            icon = account.Icon,
            frame = account.Frame,
            credit = account.Credit,
            gtitle = Feats.TitleOf(call.Database, account.Uid),
            feats = Feats.Taken(call.Database, account.Uid).Select(feat => new { id = feat.Key, level = feat.Value }),
            guild_name = club?.Name ?? "",
            guild_icon = club?.Badge ?? "",
            stage = account.RankStage,
            max_stage = account.BestStage,
            regular_level = regularSeason.Level,
            max_regular = regularSeason.Best,
            pre_online_seconds = call.World.Players.SecondsAway(account),
            battle_good = FeedbackRequests.Count(call.Database, account.Uid, isLike: true),
            friend_num = call.World.Friends.Of(account.Uid).Count,
            player_num = CharacterRequests.Held(call.World, account.Uid).Count,
            skin_num = LookRequests.Owned(call.Database, account.Uid).Count,
            mvp = matches.Count(match => match.IsMvp),
            most_mvp_player = matches.Where(match => match is { IsMvp: true, Character: > 0 }).CountBy(match => match.Character)
                .OrderByDescending(each => each.Value).FirstOrDefault().Key,
            usual_player_list = Usual(matches),
            looks = LookRequests.Worn(call.World, account.Uid),
            max_3v3_stay_win = PlayedMatch.LongestStreak(matches.Where(match => match.Mode == QueueKind.ThreeOnThree)),
            max_rank_stay_win = PlayedMatch.LongestStreak(matches.Where(match => match.Mode == QueueKind.Ranked)),
            match_games = ByMode(matches),
            recent_match_games = ByMode(recent),
            recent_game_datas = Sum("recent", recent),
        });
    }

    /// <summary>The same for the card of a friend, which is older.</summary>
    [Request]
    public static object GetFriendBaseInfo(Call call)
    {
        (Account account, List<PlayedMatch> matches) = Find(call);
        ClubPlace? club = call.World.Clubs.Of(account.Uid);
        // The keys differ from those of GetUserAccountInfo though the sources are the same: "icon"
        // is the club's badge here and the account's icon there, and credibility_score is what
        // "credit" is there. Only this reply has the dislikes, as battle_bad.
        return new
        {
            battle_info = Replies.Join(Sum("total", matches), new
            {
                mvp_num = matches.Count(match => match.IsMvp),
                max_stage = account.BestStage,
                max_regular = RegularSeason.StandingOf(call.Database, account.Uid).Best,
                regular_level = RegularSeason.StandingOf(call.Database, account.Uid).Level,
                match_games = ByMode(matches),
            }),
            base_info = new
            {
                exp = account.Exp,
                player_num = CharacterRequests.Held(call.World, account.Uid).Count,
                credibility_score = account.Credit,
                battle_good = FeedbackRequests.Count(call.Database, account.Uid, isLike: true),
                battle_bad = FeedbackRequests.Count(call.Database, account.Uid, isLike: false),
                guild_name = club?.Name ?? "",
                icon = club?.Badge ?? "",
                player_list = Usual(matches),
            },
        };
    }

    /// <summary>
    /// Looks the account up before its matches, so that an unknown number costs no query for them.
    /// All matches are loaded, as the totals and streaks need more than the recent ones.
    /// </summary>
    private static (Account Account, List<PlayedMatch> Matches) Find(Call call)
    {
        // Number has already refused a request whose "fuid" is missing or no whole number; a null
        // here means that no account has it.
        Account account = call.World.Accounts.Find(call.Number("fuid"))
            ?? throw Refusal.Toast("There is no such player.", "没有这名玩家。");
        return (account, PlayedMatch.Of(call.Database, account.Uid));
    }

    /// <summary>All figures of some matches, each under its name with a word before it.</summary>
    private static Dictionary<string, object?> Sum(string word, IReadOnlyCollection<PlayedMatch> matches) => new()
    {
        [$"{word}_games"] = matches.Count,
        [$"{word}_win"] = matches.Count(match => match.IsWon),
        [$"{word}_lose"] = matches.Count(match => !match.IsWon),
        [$"{word}_score"] = matches.Sum(match => match.Points),
        [$"{word}_three_points"] = matches.Sum(match => match.Threes),
        [$"{word}_backboard"] = matches.Sum(match => match.Rebounds),
        [$"{word}_block"] = matches.Sum(match => match.Blocks),
        [$"{word}_assists"] = matches.Sum(match => match.Assists),
        [$"{word}_steals"] = matches.Sum(match => match.Steals),
        [$"{word}_floor_ball"] = matches.Sum(match => match.LooseBalls),
    };

    /// <summary>
    /// Only modes that occur get an entry, in the order in which they first occur: modes 3, 3, 2
    /// give an entry for 3 with a total of 2, then one for 2. The query runs when the reply is
    /// read, so the matches must not change before that.
    /// </summary>
    private static IEnumerable<object> ByMode(IEnumerable<PlayedMatch> matches) => matches
        .GroupBy(match => match.Mode)
        .Select(mode => new { mode = mode.Key, total = mode.Count(), win = mode.Count(match => match.IsWon) });

    /// <summary>Those whom somebody plays most. A borrowed character counts for nobody.</summary>
    private static IEnumerable<object> Usual(IEnumerable<PlayedMatch> matches) => matches
        .Where(match => match.Character > 0)
        .GroupBy(match => match.Character)
        .OrderByDescending(character => character.Count())
        .Take(UsualPlayers)
        .Select(character => new
        {
            playerid = character.Key,
            total = character.Count(),
            rate = (int)Math.Round(100.0 * character.Count(match => match.IsWon) / character.Count()),
        });
}
