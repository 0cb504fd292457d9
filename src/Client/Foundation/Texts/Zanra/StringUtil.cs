namespace Zanra;

/// <summary>How table cells write lists.</summary>
public static class StringUtil
{
    /// <summary>What stands around and between the items of a list cell: {1,2,3} and 1,2,3 are the same list.</summary>
    public static readonly char[] CsvSeparator = ['{', ',', '}'];
}
