using Sideline.ContentBuilder;

namespace Sideline.Tests;

public sealed class JoiningTests : IDisposable
{
    private readonly Folder _content = new();
    private readonly Folder _bundles = new();

    [Fact]
    public void Files_are_joined_into_the_lists_that_the_game_reads()
    {
        _content["Texts/Lobby/mail.csv"] = "key,KOR,ENG,CHN,TWN,JPN\n# letters\n\nbye,,\"So, \"\"bye\"\"\",再见,,";
        _content["Texts/Lobby/shop.csv"] = "buy,,Buy,买,,\n";
        _content["Interface/Styles/a.txt"] = "panel big from=small\n";
        _content["Interface/Styles/b.txt"] = "colour ink #160A2E\npanel small fill=ink\n";
        Assert.Empty(Build(_bundles).Mistakes);
        Assert.Equal(
            "key,KOR,ENG,CHN,TWN,JPN\nbye,,\"So, \"\"bye\"\"\",再见,,\nbuy,,Buy,买,,\n",
            Built("Assets/ZanraShare/Res/Tables/LocalizedString.csv"));
        Assert.Equal("panel small fill=ink\npanel big from=small\ncolour ink #160A2E\n", Built("Interface/style.txt"));
    }

    [Fact]
    public void A_text_names_buttons_as_the_player_finds_them()
    {
        _content["Texts/Match/hud.csv"] = "INGAME_BUTTON_BOXOUT,,BOX OUT,卡位,,";
        _content["Texts/Match/tips.csv"] = "tip,,{Hold {BOXOUT}.}{Run with {Run}.},按住{BOXOUT},,";
        Assert.Empty(Build(_bundles).Mistakes);
        Assert.Contains(
            "tip,,{Hold BOX OUT.}{Run with {Run}.},按住卡位,,\n",
            Built("Assets/ZanraGame/Res/Tables/StringTable_Ingame.csv"));
    }

    [Theory]
    [InlineData("Texts/Lobby/b.csv", "go,,Press {SHOT},投,,", 1, "There is no button {SHOT}")]
    [InlineData("Texts/Lobby/b.csv", "\nok,,Fine,好,,", 2, "also written in Texts/Match/a.csv(1)")]
    [InlineData("Texts/Lobby/b.csv", "INGAME_BUTTON_GO,,GO,走,,\nINGAME_BUTTON_GO,,GO,走,,", 2, "also written")]
    [InlineData("Texts/Lobby/b.csv", "no,,No, thanks,不,,", 1, "in quotes")]
    [InlineData("Texts/b.csv", "no,,No,不,,", 1, "Texts lie in")]
    [InlineData("Interface/Styles/b.txt", "text go size=1\npanel go round=2", 2, "also written")]
    [InlineData("Interface/Styles/b.txt", "panel stop from=goo", 1, "There is no panel goo")]
    [InlineData("Interface/Styles/b.txt", "panel x from=y\npanel y from=x", 2, "from itself")]
    [InlineData("Interface/Icons/b.txt", "sign ball", 1, "also written")]
    [InlineData("Interface/Icons/b.txt", "ink O 1 1 1", 1, "begins with")]
    public void A_file_that_does_not_fit_the_others_is_a_mistake(string file, string text, int line, string words)
    {
        _content["Texts/Match/a.csv"] = "ok,,OK,确定,,";
        _content["Interface/Styles/a.txt"] = "panel go round=1";
        _content["Interface/Icons/a.txt"] = "icon ball\n  ember O 50 50 40";
        _content[file] = text;
        Mistake mistake = Assert.Single(Build(_bundles).Mistakes);
        Assert.Equal((file, line), (mistake.File, mistake.Line));
        Assert.Contains(words, mistake.Text);
    }

    [Fact]
    public void A_second_checkout_makes_only_what_differs_and_takes_nothing_from_the_first()
    {
        using Folder second = new();
        List<string> jobs = [];
        Build(_bundles);
        _content["Texts/Match/a.csv"] = "ok,,OK,确定,,";
        Build(second, jobs);
        File.Delete(_content.At("Texts/Match/a.csv"));
        Build(_bundles, jobs);
        Assert.Equal(["texts"], jobs);
    }

    public void Dispose()
    {
        _content.Dispose();
        _bundles.Dispose();
    }

    private string Built(string path)
        => System.Text.Encoding.UTF8.GetString(
            BundleFile.Unpack(_bundles.At(path.ToLowerInvariant())).Single().Bytes.ToArray());

    private BuildReport Build(Folder bundles, List<string>? jobs = null)
    {
        ContentBuild build = new(new BundleNames("", []), new CopyImporter())
        {
            MadeFolder = _bundles.At("shared"),
            Progress = (_, _, job) => jobs?.Add(job.Name),
        };
        return build.Produce(new JoiningProducer()).Run(_content.Path, bundles.Path);
    }
}
