/// <summary>
/// The rows of one family of actions. Each is played twice: with this client deciding, and against a match server.
/// </summary>
/// <typeparam name="TFamily">The class that lists the rows.</typeparam>
public abstract class ActionTable<TFamily> : IActionFamily
    where TFamily : ActionTable<TFamily>, new()
{
    public static TheoryData<string> Names => [.. new TFamily().Rows.Select(row => row.Name)];

    IEnumerable<Row> IActionFamily.Rows => Rows;

    protected abstract Row[] Rows { get; }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_player_gets(string action) => Assert.Single(Rows, row => row.Name == action).Prove();
}
