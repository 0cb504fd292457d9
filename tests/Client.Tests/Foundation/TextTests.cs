/*
 * Tests the helpers that turn texts into values and back: cells of tables, titles, joined strings,
 * colours, player names and log lines. Most tests call a helper and compare its result at once.
 * The kept list needs an engine because it is stored in the preferences, and the log test collects
 * lines while it runs. Side is the enum on which parsing and named values are tried.
 */
using System.Globalization;
using Sideline;
using Zanra;

public class TextTests
{
    [Flags]
    private enum Side
    {
        /// <summary>
        /// Right has no such text, so that the lookup of a missing one can be tested as well.
        /// </summary>
        [StringValue("the left one")]
        Left = 1,
        Right = 2,
        Both = 3,
    }

    [Fact]
    public void Cells_become_values()
    {
        // Braces around a list and blanks around its cells are dropped.
        Assert.Equal([Side.Left, Side.Right], "{Left, Right}".Split<Side>(StringUtil.CsvSeparator));
        // An empty cell is skipped, so three cells give two values.
        Assert.Equal([1.5f, 2], "1.5,,2".Split<float>(StringUtil.CsvSeparator));
        Assert.Empty("{}".Split<int>(StringUtil.CsvSeparator));
        // Names are combined as flags, 1 | 2 = 3. Numbers count too, even 8, which no member has.
        Assert.Equal((Side.Both, Side.Right, (Side)8),
            ("Left,Right".Convert<Side>(), " 2 ".Convert<Side>(), "8".Convert<Side>()));
        // The last argument says whether case is ignored. If not, "left" is unknown and the given
        // default comes back.
        Assert.Equal((Side.Left, Side.Right),
            (EnumUtil.SafeParse("left", Side.Right, true), EnumUtil.SafeParse("left", Side.Right, false)));
    }

    /// <summary>
    /// Split itself must fail for the first and last cell, since a cell of one blank is not skipped
    /// like an empty one. An empty text gives an empty list, and then Convert has to fail.
    /// </summary>
    [Theory]
    [InlineData("left")]
    [InlineData("")]
    [InlineData("Left, ,Right")]
    public void What_names_no_member_is_an_error(string cell)
        => Assert.ThrowsAny<ArgumentException>(() => cell.Split<Side>(',') is [] ? cell.Convert<Side>() : default);

    /// <summary>
    /// A semicolon separates nothing, so "1.5;2" stays one cell, which is no number.
    /// </summary>
    [Fact]
    public void Numbers_that_are_none_are_errors()
        => Assert.Throws<FormatException>(() => "1.5;2".Split<float>(StringUtil.CsvSeparator));

    /// <summary>
    /// A word wholly in capitals is kept, while "fAst" is lowered first. A hyphen starts no new
    /// word, but the letter after a digit is raised. Leading blanks stay.
    /// </summary>
    [Theory]
    [InlineData("neardunk", "Neardunk")]
    [InlineData("NEARDUNK", "NEARDUNK")]
    [InlineData("  fAst break-in 3pT", "  Fast Break-in 3Pt")]
    public void Titles(string text, string title) => Assert.Equal(title, text.ToTitleCase());

    [Fact]
    public void Joining_changes_the_joiner_itself()
    {
        StringJoiner joiner = "a";
        // The operator returns its left side, so both additions go into the one object that joiner
        // names.
        Assert.Same(joiner, joiner + "b" + 3);
        Assert.Equal("ab3", joiner);
        Assert.Equal(
            ("the left one", null), (StringEnum.GetStringValue(Side.Left), StringEnum.GetStringValue(Side.Right)));
    }

    /// <summary>
    /// Hex 80 is 128, and 128 / 255 = 0.502. In the short form the 8 is doubled to 88, which is 136
    /// / 255 = 0.533. Letters that are no hex digits give a wholly clear black, not an error.
    /// </summary>
    [Theory]
    [InlineData("#FF8000", 1, 0.502f, 0, 1)]
    [InlineData("##ff8000", 1, 0.502f, 0, 1)]
    [InlineData("#f80", 1, 0.533f, 0, 1)]
    [InlineData("#zz0000", 0, 0, 0, 0)]
    public void Colours_from_texts(string text, float red, float green, float blue, float alpha)
    {
        Color colour = CommonFunc.ChangeColorFromString(text, 255);
        Assert.Equal([red, green, blue, alpha], new[] { colour.Red, colour.Green, colour.Blue, colour.Alpha },
            (a, b) => MathF.Abs(a - b) < 1e-3f);
    }

    [Fact]
    public void A_colour_with_a_blank_in_it_is_an_error()
        => Assert.Throws<FormatException>(() => CommonFunc.ChangeColorFromString("#12 456", 255));

    [Fact]
    public void Named_colours_and_their_texts()
    {
        Assert.Equal("#66CDAA", ColorEx.MediumAquaMarine.ToHex());
        Assert.Equal(ColorEx.HexToColor("0xff7f0080"), ColorEx.HexToColor("#FF7F0080"));
        // Seven digits are too few for an alpha, which stays 1. With eight, the last two are the
        // alpha: hex 80 is 128.
        Assert.Equal((1, 128 / 255f), (ColorEx.HexToColor("1234567").Alpha, ColorEx.HexToColor("12345680").Alpha));
        // Parts are held between 0 and 1, alpha is left out, and 0.5 * 255 = 127.5 is cut to 127,
        // hex 7F.
        Assert.Equal("#FF7F00", new Color(2, 0.5f, -1, 0.3f).ToHex());
        // The prefix is known with a small x, so the capital one is read as a digit and fails.
        Assert.ThrowsAny<FormatException>(() => ColorEx.HexToColor("0Xff0000"));
    }

    /// <summary>
    /// A Chinese letter counts 2 in length and 1.4 in weight, a small letter 1 and 1, a capital 1
    /// and 1.12. Six Chinese letters weigh 6 * 1.4 = 8.4 and just fit.
    /// </summary>
    [Theory]
    [InlineData("一二三四五六", 12, 8.4f, true)]
    [InlineData("一二三四五六七", 14, 9.8f, false)]
    [InlineData("abcdefgh", 8, 8, true)]
    [InlineData("ABCDEFGH", 8, 8.96f, false)]
    public void Names_weigh_what_they_show(string name, int length, float weight, bool fits)
    {
        Assert.Equal(length, CommonFunc.CheckStringLength(name));
        Assert.Equal(weight, CommonFunc.CheckInputString(name), 1e-4f);
        // No tolerance here: the sum for six Chinese letters must not drift above 8.4f by
        // rounding.
        Assert.Equal(fits, CommonFunc.CheckInputString(name) <= 8.4f);
    }

    [Fact]
    public void Written_texts_get_their_form()
    {
        // The input holds a backslash and an n, not a line break. Both lines get two wide blanks
        // in front and a break behind.
        Assert.Equal("\u3000\u3000a\n\u3000\u3000b\n", CommonFunc.AddTextIntent("a\\nb", false));
        Assert.Equal((string?[])["a", null, "b"], CommonFunc.GetStrs(',', "a,,b"));
        // One digit is filled up to two; a number with three digits gives an empty text.
        Assert.Equal(["05", "12", "-5", ""], new[] { 5, 12, -5, 100 }.Select(CommonFunc.HandleIntToDoubleCharString));
        Assert.Equal("a_b_", CommonFunc.FixInputString("a\"b\\"));
        // Both results fit a count in which "?" and "é" take two places: "a?" fills 1 + 2 = 3, and
        // "é" alone fills 2.
        Assert.Equal(
            ("a?", "é"), (CommonFunc.ParseStringFromCharByLen("a?b", 3), CommonFunc.ParseStringFromCharByLen("éa", 2)));
        // The number of characters does not decide: five with a blank among them are too long,
        // eight accented ones are not.
        Assert.True(CommonFunc.IsBeyondLength("ab cd") && !CommonFunc.IsBeyondLength("éééééééé"));
    }

    [Fact]
    public void A_kept_list_takes_a_number_in_and_out()
    {
        using Engine engine = new();
        Assert.Null(CommonFunc.GetIntList("picked"));
        // A number that is already in the list is taken out, so the second 5 removes the first.
        foreach (int number in (int[])[3, 5, 7, 5])
        {
            CommonFunc.SetIntList("picked", number);
        }

        Assert.Equal("3,7", Preferences.Current.Get("picked", ""));
    }

    [Fact]
    public void Lines_of_lists_and_formats()
    {
        using LogLines log = new();
        Log.List("ids", [1, 2]);
        Log.Warning("{0} of {1}", 1, 2);
        // Without arguments the text is not treated as a format, which would fail on these braces.
        Log.Warning("{braces}");
        Assert.Equal(["ids(2): 1,2,", "1 of 2", "{braces}"], log.Lines);
    }
}
