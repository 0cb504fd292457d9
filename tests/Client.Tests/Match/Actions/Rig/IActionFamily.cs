/// <summary>A list of rows, for tests that look across the families.</summary>
internal interface IActionFamily
{
    IEnumerable<Row> Rows { get; }
}
