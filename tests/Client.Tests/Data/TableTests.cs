/*
 * Checks how table classes turn comma-separated text into rows, remember answers to searches and
 * report broken cells. Each test hands its text to the static Load and then reads the rows back
 * through the lookups. SampleTable remembers its answers, SampleScanTable searches anew, and
 * GlobalTable reads one row downwards. A failed Load ends in a TableException and leaves the table
 * unloaded.
 */
using Sideline;
using Tables;

public class TableTests
{
    /// <summary>
    /// The note column has no field in SampleTable. The Cell(2) attribute on level skips it, and
    /// the fields after level follow on from there.
    /// </summary>
    private const string Header = "name,note,level,share,isOpen\n";

    [Fact]
    public void Rows_come_in_the_order_of_the_file_without_remarks()
    {
        // Only a # as the very first character makes a remark, so "#b" is dropped while " #c" is a
        // row and keeps its space. Numbers and truth values may have spaces around them, empty
        // cells give 0 or false, and the surplus cell "more" is ignored.
        SampleTable.Load(Header + "a,x, 12 ,0.25,TRUE,more\n#b,no,cells\n #c,,-3,1e2, false \n,,,,\n");

        Assert.Equal(["a", " #c", ""], SampleTable.GetRowList().Select(row => row.name));
        Assert.Equal([12, -3, 0], SampleTable.GetRowList().Select(row => row.level));
        Assert.Equal([0.25f, 100, 0], SampleTable.GetRowList().Select(row => row.share));
        Assert.Equal([true, false, false], SampleTable.GetRowList().Select(row => row.isOpen));
        Assert.Equal(3, SampleTable.NumRows());
        // One past the last row gives null, so a caller can count upwards until nothing comes. A
        // negative index throws.
        Assert.Null(SampleTable.GetAt(3));
        Assert.Throws<ArgumentOutOfRangeException>(() => SampleTable.GetAt(-1));
    }

    [Fact]
    public void Answers_are_remembered_with_the_misses()
    {
        SampleTable.Load(Header + "a,,1,,\nb,,2,,\na,,3,,\n");

        Assert.Equal(1, SampleTable.Find_name("a")!.level);
        Assert.Equal([1, 3], SampleTable.FindAll_name("a").Select(row => row.level));
        Assert.Same(SampleTable.FindAll_name("a"), SampleTable.FindAll_name("a"));
        Assert.Null(SampleTable.Find_name("late"));
        Assert.Empty(SampleTable.FindAll_name("late"));

        SampleTable.Load(Header + "late,,4,,\n");

        // Load does not forget remembered answers: "late" was asked for before its row existed, so
        // it stays missing even now that the row is there.
        Assert.Null(SampleTable.Find_name("late"));
        Assert.Empty(SampleTable.FindAll_name("late"));
    }

    [Fact]
    public void A_table_without_memory_gives_everybody_a_list_of_his_own()
    {
        SampleScanTable.Load("name,share\na,0.5\n");
        // Emptying the returned list must not touch the table, which the next search proves by
        // still finding one row.
        SampleScanTable.FindAll_name("a").Clear();

        Assert.Single(SampleScanTable.FindAll_name("a"));
        Assert.Null(SampleScanTable.Find_name("b"));
        SampleScanTable.Load("name,share\nb,0.5\n");
        Assert.NotNull(SampleScanTable.Find_name("b"));
    }

    /// <summary>
    /// The number in brackets counts lines from 1 with the header included: header 1, good row 2,
    /// broken row 3. 2147483648 is one more than an int holds, and 1e39 is beyond the largest
    /// float, about 3.4e38. The row "a,,1,1" has four cells, so the fifth, isOpen, is missing.
    /// </summary>
    [Theory]
    [InlineData("a,,1.5,,", "tests/sample.csv(3), level: \"1.5\" is no whole number.")]
    [InlineData("a,,2147483648,,", "tests/sample.csv(3), level: \"2147483648\" is no whole number.")]
    [InlineData("a,,,1e39,", "tests/sample.csv(3), share: \"1e39\" is no number.")]
    [InlineData("a,,,NaN,", "tests/sample.csv(3), share: \"NaN\" is no number.")]
    [InlineData("a,,,,1", "tests/sample.csv(3), isOpen: \"1\" is neither true nor false.")]
    [InlineData("a,,1,1", "tests/sample.csv(3), isOpen: The cell is missing.")]
    [InlineData("", "tests/sample.csv(3): The line is empty.")]
    public void A_broken_cell_is_named_to_the_caller(string line, string message)
    {
        TableException error =
            Assert.Throws<TableException>(() => SampleTable.Load(Header + "good,,1,,\n" + line + "\n"));

        Assert.Equal(message, error.Message);
        // The good row before the broken one does not count: a table is loaded whole or not at
        // all.
        Assert.False(SampleTable.IsLoaded());
    }

    [Fact]
    public void A_vertical_table_is_one_row_of_second_cells()
    {
        string text = string.Concat(Enumerable.Range(0, 95).Select(i => (i == 1 ? "any" : "#") + $",{i},x\n"));
        GlobalTable.Load(text + "more\n");
        Assert.Equal("0", GlobalTable.GetAt(0)!.key);
        Assert.Equal(94, GlobalTable.GetAt(0)!.turnaround_in_angle);
        Assert.Null(GlobalTable.GetAt(1));

        // With # in front of every line the whole column counts as a remark, so there is no row,
        // but also no error.
        GlobalTable.Load(text.Replace("any", "#any"));
        Assert.Equal(0, GlobalTable.NumRows());

        // Cuts the text before its last line, which leaves 94 cells, one too few for the fields.
        Assert.Throws<TableException>(
            () => GlobalTable.Load(text[..text.LastIndexOf("#,94", StringComparison.Ordinal)]));
        Assert.False(GlobalTable.IsLoaded());
    }

    [Fact]
    public void A_damaged_file_is_read_or_refused_and_nothing_else()
    {
        using TestGame game = new();
        char[] text = TableReader.TextAt(SkillCommonTable.PATH).ToCharArray();
        Chance chance = new(5);
        for (int i = 0; i < 500; i++)
        {
            char[] damaged = [.. text];
            // The literal holds eight characters that matter to a reader of tables, such as quote,
            // comma, line ends, # and the null character. One of them replaces a character at a
            // random place.
            damaged[chance.Range(0, damaged.Length)] = "\",\n\r#-\0x"[chance.Range(0, 8)];
            // Some rounds also cut the text off after i * 20 characters, at most 9980. The file
            // must be at least that long, or building the string would itself throw and fail the
            // test.
            Exception? error = Record.Exception(
                () => SkillCommonTable.Load(new string(damaged, 0, chance.Range(0, 4) == 0 ? i * 20 : damaged.Length)));
            Assert.True(error is null or TableException, $"{error}");
            Assert.Equal(error is null, SkillCommonTable.IsLoaded());
        }
    }
}
