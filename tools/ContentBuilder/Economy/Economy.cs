using Config;

namespace Sideline.ContentBuilder;

/// <summary>The tables of the economy, and what the client's records are made of them.</summary>
internal sealed partial class Economy(IReadOnlyList<SourceFile> files)
{
    /// <summary>The tables of others that say who the characters are and what their deeds count.</summary>
    public static readonly string[] Borrowed = [Roster, Models, SpecialMoves, Deeds];

    private const string Roster = "Roster/players.csv";
    private const string Models = "Assets/ZanraShare/Res/Tables/character.csv";
    private const string SpecialMoves = "Assets/ZanraGame/Res/Tables/vimor.csv";
    private const string Deeds = "Assets/ZanraGame/Res/Tables/mvprule.csv";

    private const int FirstBook = 30000;
    private const int RatingsWithBooks = 12;
    private const int RatingsWithSteps = 10;

    private static readonly string[] s_readersOfBooks = ["", "C", "PF", "SF", "PG", "SG"];

    private readonly Dictionary<string, List<Sheet>> _tables = files
        .Where(file => file.Path.EndsWith(".csv", StringComparison.Ordinal))
        .ToDictionary(file => file.Path, Sheet.Read);

    public IEnumerable<Config.CharacterData> Characters() => Own("characters").Select((price, order) =>
    {
        int id = price.Int("id");
        Sheet player = Find(Roster, "id", id, price);
        Sheet model = Find(Models, "characterid", id, price);
        int move = Find(SpecialMoves, "characterID", id, price).Int("charBehavID");
        return new Config.CharacterData(
            id,
            name: player.Text("name"),
            designName: player.Text("name"),
            ch_name: player.Text("chinese"),
            sortOrder: Own("characters").Count - order,
            nickName: player.Text("name"),
            feature: player.Text("best at"),
            prefab: model.Text("prefab"),
            animator: model.Text("animator"),
            position: player.Text("position"),
            height: model.Float("height"),
            layup: player.Float("dunknLayup"),
            dunk: player.Float("dunknLayup"),
            layInShot: player.Float("near"),
            perimeterShot: player.Float("middle"),
            threePointShot: player.Float("threepoint"),
            steal: player.Float("steal"),
            block: player.Float("block"),
            rebound: player.Float("rebound"),
            body: player.Float("power"),
            dribble: player.Float("dribble"),
            pass: player.Float("pass"),
            jump: player.Float("jump"),
            speed: player.Float("run"),
            spirit: player.Float("vimorGauge"),
            owned: id == Rule("start_character") ? 1 : 0,
            coin: price.Int("coin"),
            cash: price.Int("cash"),
            vimorSkillName: $"skill_{move}",
            vimorSkillID: move,
            control: price.Int("control"),
            location: price.Int("role"),
            CharacterActivityType.normal,
            initSkillID: [],
            sex: player.Text("sex") == "woman" ? 2 : 1,
            remarksname: "");
    });

    public IEnumerable<CharacterExp> CharacterLevels()
        => Levels("character_levels").Select(
            row => new CharacterExp(row.Int("level"), $"l{row.Int("level")}", "", row.Int("exp")));

    public IEnumerable<UserExp> AccountLevels() => Levels("account_levels").Select(row =>
    {
        int level = row.Int("level");
        bool opensLadder = level == Rule("rank_open_level");
        Config.RewardItem coins = new(RewardType.Coin, 0, 0, row.Int("coin"));
        return new UserExp(
            level, $"l{level}", "", row.Int("exp"), coins, opensLadder ? "UnlockedLadder" : "", 0, 0, "", opensLadder);
    });

    public IEnumerable<Config.ExpPotion> Potions() => Own("potions").Select(row => new Config.ExpPotion(
        row.Int("id"), row.Text("name"), $"SHOPINFO2{row.Int("id") - 1}", row.Int("exp"), row.Int("level"),
        $"RewardType13{row.Int("id")}"));

    public IEnumerable<QuickMessage> QuickMessages() => Own("quick_messages")
        .Select(
            row => new QuickMessage(
                row.Int("id"), $"msg{row.Int("id")}", row.Text("text"), $"QuickMessage_{row.Int("id")}"));

    /// <summary>Deeds count the same with two a side as with three.</summary>
    public IEnumerable<MvpRule> MvpRules() => _tables[Deeds].Select((row, i) =>
    {
        float[] w = [.. "doublepoint threepoint steal block rebound assist looseball".Split(' ').Select(row.Float)];
        CharacterPosition position = Enum.TryParse(row.Text("chartype"), out CharacterPosition read)
            ? read
            : throw row.Error("This is no position.");
        return new MvpRule(
            i + 1, $"c{i + 1}", "", position,
            w[0], w[1], w[2], w[3], w[4], w[5], w[6],
            w[0], w[1], w[2], w[3], w[4], w[5], w[6]);
    });

    public IEnumerable<TrainingTeam> Teams() => Own("training_teams").Select(row =>
    {
        int id = row.Int("id");
        return new TrainingTeam(
            id,
            $"team{id}",
            "",
            (TrainingType)row.Int("size"),
            (TrainingDifficulty)row.Int("difficulty"),
            $"TrainingTeam_{id}",
            $"TrainingTeamDesc_{id}",
            [.. Team(row, "players").Select(player => new TrainingPlayer(player.Int("id"), player.Text("name")))]);
    });

    /// <summary>A book of each grade for each rating, for everybody and for each position.</summary>
    public IEnumerable<TrainingBook> TrainingBooks() => Enumerable.Range(1, RatingsWithBooks)
        .SelectMany(
            rating => s_readersOfBooks.Index().SelectMany(
                reader => Own("training_books").Select(grade => (rating, reader, grade))))
        .Select((book, i) => new TrainingBook(
            FirstBook + (100 * book.rating) + (10 * book.reader.Index) + book.grade.Int("grade"),
            $"l{i + 1}",
            designName: "",
            desc: "",
            book.rating,
            book.reader.Item,
            player_id: 0,
            book.grade.Int("exp"),
            book.grade.Int("coin")));

    /// <summary>The same steps for each rating of each character.</summary>
    public IEnumerable<TrainingLevel> TrainingLevels()
    {
        TrainingLevelValue[] steps = [.. Own("training_steps").Select(
            row => new TrainingLevelValue(row.Int("value"), row.Int("exp")))];
        return Own("characters")
            .SelectMany(
                character => Enumerable.Range(1, RatingsWithSteps).Select(rating => (Id: character.Int("id"), rating)))
            .Select((each, i) => new TrainingLevel(i + 1, $"t{i}", "", each.Id, each.rating, steps));
    }

    private List<Sheet> Own(string name) => _tables.GetValueOrDefault($"Economy/{name}.csv")
        ?? throw new MistakeException(new Mistake($"Economy/{name}.csv", 1, 1, "The file is missing."));

    private int Rule(string name) => Own("rules").Find(row => row.Text("name") == name)?.Int("value")
        ?? throw new MistakeException(new Mistake("Economy/rules.csv", 1, 1, $"There is no rule \"{name}\"."));

    private Sheet Find(string table, string title, int value, Sheet asker)
        => _tables[table].Find(row => row.Int(title) == value) ?? throw asker.Error($"{table} has no {title} {value}.");

    /// <summary>The players whom a cell names, who must be as many as the row's size says.</summary>
    private List<Sheet> Team(Sheet row, string title) => row.Ints(title).Count == row.Int("size")
        ? row.Ints(title).ConvertAll(id => Find(Roster, "id", id, row))
        : throw row.Error($"\"{title}\" must name {row.Int("size")} characters.");

    /// <summary>
    /// Levels count up from 1, and their experience from 0: else some amount of it would have no level.
    /// </summary>
    private List<Sheet> Levels(string name)
    {
        List<Sheet> rows = Own(name);
        foreach ((int i, Sheet row) in rows.Index())
        {
            if (row.Int("level") != i + 1 || (i == 0 ? row.Int("exp") != 0 : row.Int("exp") <= rows[i - 1].Int("exp")))
            {
                throw row.Error("Levels count up from 1, and their experience rises from 0.");
            }
        }

        return rows;
    }
}
