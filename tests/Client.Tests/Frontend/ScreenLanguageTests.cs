using System.Text.RegularExpressions;
using BackEnd;
using Ko;
using Sideline;

/// <summary>Whoever plays in Chinese reads no English, also where texts are put together.</summary>
public sealed partial class ScreenLanguageTests : IDisposable
{
    private readonly TestServer _server = new(options => PuppetGame.Into(options) with { SampleLines = 3 });
    private readonly OnlineGame _game;
    private readonly Player _player;

    public ScreenLanguageTests()
    {
        _game = new OnlineGame(_server);
        _player = new Player(_game.Game);
        Quorra.ResourceManager.ChosenLanguage = LocalUserData.language = Language.CHN;
        ScreenVisit.GoToTitle(_player.WaitFor);
        ScreenVisit.LogIn(_player.WaitFor);
    }

    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void No_screen_mixes_languages()
    {
        SortedSet<string> english = [];
        foreach (Type type in ScreenVisit.Contexts.Except(CrawlTests.Elsewhere))
        {
            if (ScreenVisit.Make(type) is not { root: not null } context)
            {
                continue;
            }

            ScreenVisit.Open(context, _player.WaitFor);
            _game.Settle();
            _game.Game.Play(1.5);
            foreach (SceneObject thing in Crawler.Shown)
            {
                string words = Tags().Replace(thing.Get<Label>()?.Text ?? "", "");
                if (English().IsMatch(Given().Replace(words, "")))
                {
                    english.Add($"{thing.Path} says {words.ReplaceLineEndings(" ")}");
                }
            }

            KoPOPWINMgr.HideAllWin();
            UIContextMgr.GotoRoot();
        }

        Assert.True(english.Count == 0, string.Join('\n', english));
    }

    [GeneratedRegex(@"\[[^\]]*\]|<[^>]*>")]
    private static partial Regex Tags();

    /// <summary>What people have written, folders and options, and what a Chinese player says in Latin letters, too.</summary>
    [GeneratedRegex(
        @"Ann|Bob \d|Night Owls|Catch up|Never leave him open\.|We meet at .* friend\.|(/|--)\S+|(?<![A-Za-z])(MVP|VS|ID|cm)(?![A-Za-z])")]
    private static partial Regex Given();

    /// <summary>Two letters, or a stop that Chinese writes in another way.</summary>
    [GeneratedRegex("[A-Za-z]{2}|[^ \\d][,:] ")]
    private static partial Regex English();
}
