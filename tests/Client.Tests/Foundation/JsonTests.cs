/*
 * Pins down how loosely typed JSON is read. CommonFunc turns a named field of a parsed object into
 * the type that is asked for, and JsonUtil also walks through a reply token by token. The tests
 * fix which odd values fall back to a default and which ones throw.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

public class JsonTests
{
    /// <summary>
    /// An int is read only from a whole number that fits: 12.5 and 3000000000 give 0. A flag is
    /// true for numbers other than zero, even in quotes, so "0.0" is false. A date in quotes stays
    /// the text it was.
    /// </summary>
    [Theory]
    [InlineData("12", 12, 12f, true, "12")]
    [InlineData("\" 12 \"", 12, 12f, true, " 12 ")]
    [InlineData("12.0", 12, 12f, true, "12")]
    [InlineData("12.5", 0, 12.5f, true, "12.5")]
    [InlineData("3000000000", 0, 3e9f, true, "3000000000")]
    [InlineData("null", 0, 0f, false, "")]
    [InlineData("\"\"", 0, 0f, false, "")]
    [InlineData("\"0.0\"", 0, 0f, false, "0.0")]
    [InlineData("\"2026-01-02T03:04:05\"", 0, null, false, "2026-01-02T03:04:05")]
    public void A_field_reads_as_whatever_is_asked_for(string value, int whole, float? number, bool flag, string text)
    {
        JToken json = JsonUtil.Parse($"{{\"n\":{value}}}");
        Assert.Equal((whole, flag, text),
            (CommonFunc.ParseIntFromString(json, "n"), CommonFunc.ParseBoolFromString(json, "n"),
                CommonFunc.ParseStringFromJsonData(json, "n")));
        // The row with the date states no float, so that reading is left out.
        if (number is not null)
        {
            Assert.Equal(number, CommonFunc.ParseFloatFromString(json, "n"));
        }
    }

    [Fact]
    public void What_is_missing_is_told_and_what_has_no_fields_is_an_error()
    {
        using LogLines log = new();
        Assert.Equal(
            (0, 0L), (CommonFunc.ParseIntFromString(new JObject(), "n"), CommonFunc.ParseLongFromString(null, "n")));
        // A missing field and a missing object both give 0 and one message each, in the order of
        // the calls.
        Assert.Equal([" is Empty! Please Check it n", " is Empty! Please Check it: n"], log.Lines);
        Assert.Throws<InvalidOperationException>(() => CommonFunc.ParseStringFromJsonData(new JArray(1), "n"));
        // A fraction read as a long throws, whereas the same 12.5 read as an int gives 0.
        Assert.Throws<FormatException>(() => CommonFunc.ParseLongFromString(JsonUtil.Parse("{\"n\":12.5}"), "n"));
        Assert.True(CommonFunc.ParseBoolFromString(JsonUtil.Parse("{\"n\":true}"), "n"));
    }

    [Fact]
    public void A_reply_is_read_one_token_at_a_time()
    {
        using JsonTextReader reader = JsonUtil.Open("{\"name\":\"A\",\"card\":3,\"on\":\"1\",\"none\":null}");
        Assert.True(JsonUtil.IsPropertyName(reader, "name"));
        Assert.Equal("A", JsonUtil.GetValue(reader));
        // A name that does not match is not used up: the next question still finds "card".
        Assert.False(JsonUtil.IsPropertyName(reader, "name"));
        Assert.True(JsonUtil.IsPropertyName(reader, "card"));
        Assert.Equal(3, JsonUtil.GetValueInt(reader));
        Assert.True(JsonUtil.IsPropertyName(reader, "on") && JsonUtil.GetValueBoolean(reader));
        Assert.True(JsonUtil.IsPropertyName(reader, "none"));
        Assert.ThrowsAny<JsonException>(() => JsonUtil.GetValue(reader));
        // The failed GetValue has not gone past the null, so it can still be recognised.
        Assert.True(JsonUtil.IsValueNull(reader));
        // At the end of the object the answer is false and not an exception.
        Assert.False(JsonUtil.IsPropertyName(reader, "more"));
    }
}
