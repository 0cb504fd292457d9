/*
 * Serves the regular season's choice of opponents and teams, while RegularSeason keeps the levels.
 * GetRegularInfo offers opponents, whose uid the client can send back as "fuid" to
 * RegularEnemyPlayerInfo to learn the three characters. SetRegularPlayers stores the caller's
 * three, and only accounts that have done so are offered to others. JoinRegularGame takes the
 * level for a defeat at once; RegularSeason.End later sets it from the stake kept then.
 */
namespace BackEnd;

/// <summary>Whom an account can meet in the regular season. A team of the computer has its number below 0.</summary>
public static class RegularSeasonRequests
{
    private const int Size = 3;
    /// <summary>
    /// Limits both the query for people and the joined list, so that four people leave no room for
    /// the computer.
    /// </summary>
    private const int Rivals = 4;

    private static readonly Table s_players = Table.OfPlayers();
    /// <summary>
    /// Teams of another size are dropped here, so they are neither offered nor found by their
    /// number.
    /// </summary>
    private static readonly Table.Row[] s_computers
        = [.. Table.Of("training_teams").Rows.Where(team => team.Number("size") == Size)];

    /// <summary>The caller's level and team, and the accounts that are nearest to that level. The computer makes up the number.</summary>
    [Request]
    public static object GetRegularInfo(Call call)
    {
        (int uid, Database database) = (call.Account.Uid, call.Database);
        (int level, int best) = RegularSeason.StandingOf(database, uid);
        int difficulty = Economy.DifficultyFor(level);
        // Chance only decides between equal distances: for level 5, an account at 5 comes first,
        // and those at 4 and 6 follow in random order.
        List<object> people = database.All(
            $"""
            SELECT uid, level FROM regular_teams WHERE uid <> {uid} AND player1 > 0
            ORDER BY abs(level - {level}), random() LIMIT {Rivals}
            """,
            row => (object)Replies.Join(
                RankingRequests.Describe(call, row.GetInt32(0)), new { regular_level = row.GetInt32(1) }));
        // People come first, then the computer's teams by how near their difficulty is. With 3
        // people found, only the nearest team is added.
        return new
        {
            regular_level = level,
            max_regular = best,
            difficulty,
            player_list = RegularSeason.TeamOf(database, uid),
            enemy_list = people.Concat(s_computers
                .OrderBy(team => Math.Abs(team.Number("difficulty") - difficulty))
                .Select(team => (object)new { uid = -team.Number("id") })).Take(Rivals),
        };
    }

    /// <summary>Chooses who plays for the caller, and whom others meet. The first must be his own.</summary>
    [Request]
    public static object SetRegularPlayers(Call call)
    {
        // Number refuses a request that lacks one of the three. They must also differ from each
        // other and stand in the table of players, but only the first is checked against what the
        // caller holds.
        int[] team = [call.Number("player1"), call.Number("player2"), call.Number("player3")];
        CharacterRequests.RequireHeld(call, team[0]);
        if (team.Distinct().Count() < Size || team.Any(id => s_players.Find("id", id) is null))
        {
            throw Refusal.Toast("That is no team.", "这不是有效的阵容。");
        }

        // On a conflict only the three players change, so choosing a new team leaves level, best
        // and stake alone.
        call.Database.Execute($"""
            INSERT INTO regular_teams (uid, player1, player2, player3)
            VALUES ({call.Account.Uid}, {team[0]}, {team[1]}, {team[2]})
            ON CONFLICT DO UPDATE SET player1 = excluded.player1, player2 = excluded.player2, player3 = excluded.player3
            """);
        return new { player_list = team };
    }

    /// <summary>A match begins.</summary>
    [Request]
    public static void JoinRegularGame(Call call) => RegularSeason.Begin(call.Database, call.Account.Uid);

    /// <summary>Who plays for somebody.</summary>
    [Request]
    public static object RegularEnemyPlayerInfo(Call call)
    {
        // A negative number is turned round to find the computer's team: -7 means the team with id
        // 7. A team not found becomes an empty array, which the check of the length below refuses.
        int fuid = call.Number("fuid");
        int[] team = fuid < 0
            ? s_computers.FirstOrDefault(team => team.Number("id") == -fuid)?.Numbers("players") ?? []
            : RegularSeason.TeamOf(call.Database, fuid);
        return team.Length == Size
            ? new { fuid, player_list = team }
            : throw Refusal.Toast("There is no such team.", "没有这支球队。");
    }

    /// <summary>How well somebody plays with three characters: whom he doesn't have plays at his account's level.</summary>
    [Request]
    public static object GetOpponentSkill(Call call)
    {
        Account account = call.World.Accounts.Find(call.Number("fuid"))
            ?? throw Refusal.Toast("There is no such player.", "没有这名玩家。");
        // Read once for all three characters. A lookup gives an empty sequence for a missing key,
        // so a character without slots gets empty skill lists.
        ILookup<(int Character, bool IsFancy), SkillSlot> slots = SkillRequests.Slots(call.World, account.Uid);
        return new
        {
            skill_list = Enumerable.Range(1, Size).Select(seat => call.Number($"player{seat}")).Select(playerid => new
            {
                playerid,
                uid = account.Uid,
                level = call.Database.Find<int?>(
                    $"SELECT exp FROM characters WHERE uid = {account.Uid} AND id = {playerid}",
                    row => Economy.CharacterLevel(row.GetInt32(0))) ?? account.Level,
                equipSkills = Worn(playerid, isFancy: false),
                equipFancySkills = Worn(playerid, isFancy: true),
            }),
        };

        // Slots whose Skill is 0 are left out, so the position in the result is not the slot's
        // number.
        IEnumerable<int> Worn(int character, bool isFancy)
            => slots[(character, isFancy)].Where(slot => slot.Skill > 0).Select(slot => slot.Skill);
    }
}
