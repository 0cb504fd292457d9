using System.Text;
using Ko;
using Sideline;

public sealed class LocalizationTests : IDisposable
{
    private readonly PackedGame _game = new PackedGame()
        .Text("Assets/ZanraLobby/Res2/Tables/LocalizationImage.csv",
            "from,to\n#remark,x\nlobby\\banner.png, banner/win.png \nLobby/Titles,titles\nlobby/titles,never\n\n")
        .Start();

    public void Dispose()
    {
        LocalizationImageManager.Instance.Read("");
        _game.Dispose();
    }

    [Theory]
    [InlineData("Assets/Lobby/BANNER.png", "Assets/ZanraShare/Localization/JPN/banner/win.png")]
    [InlineData("assets/lobby/titles/one.png", "Assets/ZanraShare/Localization/JPN/titles/one.png")]
    [InlineData("assets/lobby/titles/one.prefab", "Assets/ZanraShare/Localization/JPN/titles")]
    [InlineData("assets/ball.png", "assets/ball.png")]
    [InlineData("", "")]
    public void Pictures_with_writing_follow_the_language(string path, string variant)
    {
        LocalizationImageManager.Instance.Reset();
        Assert.Equal(variant, LocalizationImageManager.Instance.LocalizationImage(path));
        Assert.Equal(path != variant, LocalizationImageManager.Instance.CheckLocalization(path));
    }

    [Fact]
    public void A_file_of_texts_is_read_line_by_line()
    {
        const string Text =
            "// remark\r\n\tplain = one \\n two = three\r\r a==b\n=c=d\nnone\nempty =\nblank = \n //odd = key\nplain Mobile=1\nb=2\nb=3";
        Localization texts = Localization.instance;
        texts.Load(new TextAsset("texts.txt", Encoding.UTF8.GetBytes(Text)));
        Assert.Equal(
            ["1", "b", "d", "none", "empty", "", "key", "3"],
            new[] { "plain", "a", "c", "none", "empty", "blank", "//odd", "b" }.Select(texts.Get));
        Assert.Same(texts, Localization.instance);
        SceneObject second = new("Second");
        second.Add<Localization>();
        _game.Run(0.1);
        Assert.True(second.IsDestroyed);
        Localization.Destroy();
        Assert.NotSame(texts, Localization.instance);
    }
}
