using Tables;

public class CsvReaderTests
{
    // Records are divided by "/", cells by "|"; CR LF inside a cell shows as "~".
    [Theory]
    [InlineData("", "")]
    [InlineData("a,b\nc,d", "a|b/c|d")]
    [InlineData("a\rb\r\nc\n", "a/b/c")]
    [InlineData("a\n\nb\n\n", "a//b/")]
    [InlineData("a,\n,,\n,", "a|/||/|")]
    [InlineData("\"a,b\",\"say \"\"hi\"\"\"", "a,b|say \"hi\"")]
    [InlineData("a\"b\", \"c\"", "a\"b\"| \"c\"")]
    [InlineData("\"one\ntwo\",x", "one~two|x")]
    [InlineData("\"a\"b,c\",e", "ab,c|e")]
    [InlineData("x\n\"open,\ny", "x/open,~y~")]
    [InlineData("\"\"\n\"\",", "/|")]
    public void Every_text_is_a_list_of_records(string text, string records)
    {
        CsvReader csv = new(text);
        List<string> read = [];
        while (csv.Read())
        {
            read.Add(string.Join('|', Enumerable.Range(0, csv.Count).Select(i => csv[i].ToString())));
        }

        Assert.Equal(records, string.Join('/', read).Replace("\r\n", "~"));
    }

    [Fact]
    public void A_record_keeps_a_thousand_cells()
    {
        CsvReader csv = new(string.Join(',', Enumerable.Range(0, 1200)) + "\nnext");

        Assert.True(csv.Read());
        Assert.Equal(1000, csv.Count);
        Assert.Equal("999", csv[999].ToString());
        Assert.True(csv.Read());
        Assert.Equal("next", csv[0].ToString());
    }
}
