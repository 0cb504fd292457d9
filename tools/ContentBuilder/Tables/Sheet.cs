using System.Text;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>A row of a table whose cells are found by the titles in its first line.</summary>
internal sealed class Sheet(string[] titles, LobbyRow row)
{
    public int Line => row.Line;

    public IReadOnlyList<string> Titles => titles;

    public bool IsRemark => row.Text(0).StartsWith('#');

    public static List<Sheet> Read(SourceFile file)
    {
        LobbyRow[] rows = [.. LobbyTable.Rows(file.Path, Encoding.UTF8.GetString(file.Bytes), 0)];
        return [.. rows.Skip(1).Select(row => new Sheet(rows[0].Cells, row))];
    }

    public string Text(string title) => row.Text(CellOf(title));

    public int Int(string title) => Number(() => row.Int(CellOf(title)));

    public float Float(string title) => Number(() => row.Number<float>(Text(title)));

    public List<int> Ints(string title) => Number(() => row.Ints(CellOf(title)));

    /// <summary>The rewards or prices of a cell.</summary>
    public List<Reward> Rewards(string title)
    {
        try
        {
            return Reward.List(Text(title));
        }
        catch (FormatException error)
        {
            throw Error(error.Message);
        }
    }

    /// <summary>The price in one currency, or 0.</summary>
    public int Price(RewardKind currency) => Rewards("price").Find(price => price.Kind == currency).Value;

    /// <summary>The items of a cell such as "{a, b}"; none in a table that has no such column.</summary>
    public string[] Items(string title) => titles.Contains(title)
        ? Text(title).Split(
            ['{', '}', ',', ';'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        : [];

    public Mistake Blame(string problem) => new(row.Table, row.Line, 1, problem);

    public MistakeException Error(string problem) => new(Blame(problem));

    private int CellOf(string title) => Array.IndexOf(titles, title) is >= 0 and int cell
        ? cell
        : throw new MistakeException(new Mistake(row.Table, 1, 1, $"There is no column \"{title}\"."));

    private T Number<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (TableException error)
        {
            throw Error(error.Problem);
        }
    }
}
