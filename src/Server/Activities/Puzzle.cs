namespace BackEnd;

/// <summary>
/// A puzzle of nine pieces. An account uncovers one a day, each with something under it, and the last gives it the look
/// that the picture shows for some days.
/// </summary>
internal sealed class Puzzle
{
    /// <summary>A newcomer sees no puzzle.</summary>
    private const int FirstLevel = 2;

    private static readonly Table s_pieces = Table.Of("puzzle");
    private static readonly Table s_prices = Table.Of("looks");
    private static readonly Table s_looks = Table.OfLooks();

    private readonly World _world;
    private readonly int _uid;
    private readonly int _picture;
    private readonly int _look;

    /// <summary>Those of the present picture, by the days on which they were uncovered.</summary>
    private readonly Dictionary<int, int> _uncovered;

    public Puzzle(World world, int uid)
    {
        (_world, _uid) = (world, uid);
        (int Day, int Picture, int Piece, int Look)[] all = [.. world.Database.All(
            $"SELECT day, picture, piece, look FROM puzzle_pieces WHERE uid = {uid} ORDER BY rowid",
            row => (row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3)))];

        // The picture of today's piece stays until the next day, also when it is whole.
        int drawn = Array.FindIndex(all, each => each.Day == world.Today.Number);
        _picture = drawn < 0 ? (all.Length / s_pieces.Rows.Count) + 1 : all[drawn].Picture;
        _uncovered = all.Where(each => each.Picture == _picture).ToDictionary(each => each.Day, each => each.Piece);
        _look = _uncovered.Count > 0 ? Array.Find(all, each => each.Picture == _picture).Look : ChooseLook();
    }

    /// <summary>What a whole picture brings. Who has bought the look meanwhile gets gems.</summary>
    private string Prize => _look == 0 || HasForGood(_look) ? "cash:30" : $"skin:{_look}:7d";

    [News("luck_red_point")]
    internal static int HasNews(World world, int uid) => world.Accounts.Get(uid).Level >= FirstLevel
        && world.Database.Number(
            $"SELECT count(*) FROM puzzle_pieces WHERE uid = {uid} AND day = {world.Today.Number}") == 0 ? 1 : 0;

    public object Describe() => new
    {
        look = _look,
        drawn = _uncovered.GetValueOrDefault(_world.Today.Number),
        prize = _world.Bank.Describe(_uid, Reward.List(Prize)),
        piece_list = s_pieces.Rows.Select(row => new
        {
            id = row.Number("piece"),
            status = _uncovered.ContainsValue(row.Number("piece")) ? 1 : 0,
            rewards = _world.Bank.Describe(_uid, row.Rewards("rewards")),
        }),
    };

    /// <summary>Uncovers today's piece. Who asks again, because the answer was lost, hears the same and is paid nothing.</summary>
    public Receipt Draw()
    {
        bool isNew = !_uncovered.TryGetValue(_world.Today.Number, out int piece);
        if (isNew)
        {
            int[] left = [.. s_pieces.Rows.Select(row => row.Number("piece")).Except(_uncovered.Values)];
            piece = left[Random.Shared.Next(left.Length)];
        }

        List<Reward> rewards = s_pieces.Find("piece", piece)!.Rewards("rewards");
        if (_uncovered.Count + (isNew ? 1 : 0) == s_pieces.Rows.Count)
        {
            rewards = [.. rewards, .. Reward.List(Prize)];
        }

        if (!isNew)
        {
            return new Receipt(_world, _uid, [.. _world.Bank.Exchange(_uid, rewards)]).With(Describe());
        }

        _world.Database.Execute($"""
            INSERT INTO puzzle_pieces (uid, day, picture, piece, look)
            VALUES ({_uid}, {_world.Today.Number}, {_picture}, {piece}, {_look})
            """);
        _uncovered[_world.Today.Number] = piece;
        Receipt receipt = _world.Bank.Grant(_uid, rewards);
        _world.News.Tell(_uid);
        return receipt.With(Describe());
    }

    /// <summary>One that the shop sells for somebody whom the account has for good, and that it lacks; 0 if it has them all.</summary>
    private int ChooseLook()
    {
        List<int> owned = _world.Database.All(
            $"SELECT id FROM characters WHERE uid = {_uid} AND until = 0", row => row.GetInt32(0));
        int[] looks = [.. s_prices.Rows
            .Where(row => row.Text("price").Length > 0)
            .Select(row => row.Number("id"))
            .Where(id => owned.Contains(s_looks.Find("skinID", id)!.Number("characterid")) && !HasForGood(id))];
        return looks.Length == 0 ? 0 : looks[_picture % looks.Length];
    }

    private bool HasForGood(int look)
        => _world.Database.Number($"SELECT count(*) FROM skins WHERE uid = {_uid} AND id = {look} AND until = 0") > 0;
}
