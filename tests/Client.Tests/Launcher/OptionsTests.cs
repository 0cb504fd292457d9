public sealed class OptionsTests
{
    [Theory]
    [InlineData("--language 99", "--language needs eng or chn.")]
    [InlineData("--language 1", "--language needs eng or chn.")]
    [InlineData("--language eng,chn", "--language needs eng or chn.")]
    [InlineData("--headless Infinity", "--headless needs a number of seconds")]
    [InlineData("--headless NaN", "--headless needs a number of seconds")]
    [InlineData("--headless 1e12", "--headless needs a number of seconds")]
    [InlineData("--picture a.png@-1", "--picture needs a number of seconds")]
    [InlineData("--picture @1", "--picture needs FILE.png@SECONDS.")]
    [InlineData("--picture a.png@1 --headless 2", "--headless draws nothing")]
    [InlineData("--size 10x10", "--size needs a size")]
    [InlineData("--screen GameReplay --scene hud", "--screen has a lobby and an account of its own")]
    [InlineData("--screen GameReplay --data kept", "--screen has a lobby and an account of its own")]
    [InlineData("--screen GameReplay --lines -1", "--lines needs a number from 0")]
    [InlineData("--tcp", "--tcp is about the matches that you host")]
    [InlineData("--seed", "--seed needs a value.")]
    public void A_command_line_that_makes_no_sense_is_refused_with_a_sentence(string line, string sentence)
        => Assert.StartsWith(sentence, Assert.Throws<FormatException>(() => Options.Read(line.Split(' '))).Message);

    [Fact]
    public void A_language_is_named_in_any_letter_case()
        => Assert.Equal(Ko.Language.CHN, Options.Read(["--language", "Chn"]).Language);

    [Theory]
    [InlineData(Ko.Language.CHN, null, "", "zh_CN.UTF-8")]
    [InlineData(Ko.Language.ENG, "en_GB.UTF-8", null, "zh_CN.UTF-8")]
    [InlineData(Ko.Language.ENG, null, null, null)]
    public void The_desktops_first_locale_decides_the_language(Ko.Language language, params string?[] locales)
        => Assert.Equal(language, Options.LanguageOf(locales));

    [Fact]
    public void A_player_gets_a_fresh_seed_and_a_trial_always_the_same()
    {
        Assert.NotEqual(Options.Read([]).Seed, Options.Read([]).Seed);
        Assert.Equal(1ul, Options.Read(["--headless", "1"]).Seed);
        Assert.Equal(7ul, Options.Read(["--seed", "7"]).Seed);
    }
}
