using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>What the host does to his server while everybody plays: by files in its folder, and by how many it lets in.</summary>
public sealed class HostTests : IDisposable
{
    /// <summary>
    /// The err of a request whose session the server no longer accepts.
    /// </summary>
    private const int SessionOver = 2;

    /// <summary>
    /// Room for three only, so that Join(3) fills the server.
    /// </summary>
    private readonly TestServer _server = new(options => options with { MostPlayers = 3 });

    public void Dispose() => _server.Dispose();

    [Fact]
    public void TheBannerTellsEachLineOnceAndAgainAfterALogin()
    {
        Peer ann = _server.Join("Ann");
        Assert.Equal("", Read(ann, 0, out int nothing));
        // The empty line is left out and the blanks around the second are cut off, so two notices
        // arrive, which Read joins with a space.
        Write("banner.txt", "Cup tonight!\n\n  今晚八点  \n");
        Assert.Equal("Cup tonight! 今晚八点", Read(ann, nothing, out int first));
        Assert.Equal("", Read(ann, first, out _));
        _server.Restart();
        ann = _server.Connect();
        ann.LogIn("Ann");
        // The tag from before the restart still holds, so a client that kept it is not told the
        // same again. A client that starts from tag 0 after its login is.
        Assert.Equal("", Read(ann, first, out _));
        Assert.Equal("Cup tonight! 今晚八点", Read(ann, 0, out _));
        Write("banner.txt", "The cup is over.");
        Assert.Equal("The cup is over.", Read(ann, first, out _));

        // Asks for what is newer than the tag and hands out the tag for the next question, as a
        // client would do.
        static string Read(Peer peer, int tag, out int next)
        {
            JsonNode reply = peer.Ask("GetNotice", $"tag={tag}");
            next = reply.Number("tag");
            return string.Join(' ', reply.Items("notices").Select(line => $"{line}"));
        }
    }

    [Fact]
    public async Task AClosedServerLetsInItsHostAndWhoeverWasThereAndSaysWhyToTheRest()
    {
        Peer ann = _server.Join("Ann");
        // A line that begins with a number closes that function, one that begins with all closes
        // the server. The rest of the latter is the reason that players are shown.
        Write("closed.txt", "3001 no shop today\nall Back at eight.");
        Assert.Contains("3001", ann.Await(PushKey.TagUpdate).Items("funcList").Select(entry => entry.Words("tag")));
        using HttpClient web = new(new SocketsHttpHandler { UseProxy = false });
        JsonNode list = JsonNode.Parse(await web.GetStringAsync($"{_server.Url}/login_server"))!;
        JsonNode server = list.Items("game_server_list").Single();
        Assert.Equal((3, "Back at eight."), (server.Number("status"), server.Words("maintain_notice")));
        // The list is fetched from the host's own machine, so the address it sees for the caller
        // is the one that may enter.
        Assert.Equal(list.Words("selfip"), server.Words("maintain_white_ip"));
        Assert.Contains("3001", list.Items("funcList").Select(entry => entry.Words("tag")));

        // Bob is new and comes from elsewhere, so he is refused with the host's words. Ann comes
        // from the same address but was there before, and the newcomer Host comes from the host's
        // own address, so both get in.
        JsonNode refused = _server.Connect("127.0.0.2").LogIn("Bob");
        Assert.Equal((4, "Back at eight."), (refused.Number("err"), refused.Words("reason")));
        Assert.Equal(0, _server.Connect("127.0.0.2").LogIn("Ann").Number("err"));
        Assert.Equal(0, _server.Connect().LogIn("Host").Number("err"));

        File.Delete(Path.Combine(_server.Folder, "closed.txt"));
        LookTwice();
        Assert.Equal(0, _server.Connect("127.0.0.2").LogIn("Bob").Number("err"));
    }

    [Fact]
    public async Task AFullServerSaysSoToNewcomersAlone()
    {
        using HttpClient web = new(new SocketsHttpHandler { UseProxy = false });
        Peer[] peers = _server.Join(3);
        Assert.Contains("\"status\":2", await web.GetStringAsync($"{_server.Url}/login_server"));
        Assert.Equal(5, _server.Connect().LogIn("Late").Number("err"));
        // Peer1 has a place already, so his second login takes up no new one and passes where Late
        // is refused with err 5.
        Assert.Equal(0, _server.Connect().LogIn("Peer1").Number("err"));
        // Frees a place for a new login at once, without any move of the clock.
        peers[1].HangUp();
        Assert.Equal(0, _server.Connect().LogIn("Late").Number("err"));
    }

    /// <summary>A word inside another refuses that, too, unless it is known as harmless.</summary>
    [Theory]
    [InlineData("badminton is no basketball", true)]
    [InlineData("saltwater, Scrapbook, classic", true)]
    [InlineData("therapist on a skyscraper", true)]
    [InlineData("我妈妈的生日做爱心早餐", true)]
    [InlineData("体操，大麻烦，路口交通", true)]
    [InlineData("Nazir and Ignazio", true)]
    [InlineData("NAZIM, Kike99", true)]
    [InlineData("Josh17 Yamashita", true)]
    [InlineData("NaziRules", false)]
    [InlineData("N4Z1S, n4zi", false)]
    [InlineData("ein Nàzii.", false)]
    [InlineData("n_a.z i", false)]
    [InlineData("kikes", false)]
    [InlineData("you kike", false)]
    [InlineData("fuuuuck off", false)]
    [InlineData("what the FUCK", false)]
    [InlineData("I am the Moderator", false)]
    [InlineData("你这个王八蛋", false)]
    public void BannedWordsReachNobodyAndOthersDo(string words, bool arePassed)
    {
        (Peer ann, Peer bob) = (_server.Join("Ann"), _server.Join("Bob"));
        // Notes go only to friends. Without this SendPaper would refuse harmless words, too.
        _server.Befriend(ann, bob);
        string text = Uri.EscapeDataString(words);
        // Cut to 14 characters, so that a refusal of the name is not owed to its length.
        string short14 = Uri.EscapeDataString(words[..Math.Min(words.Length, 14)]);
        int[] answers =
        [
            ann.Try("SendPaper", $"fuid={bob.Uid}&title=Hi&msg={text}").Number("err"),
            ann.Try("SendEvaluation", $"playerid=2&content={text}").Number("err"),
            arePassed ? 0 : _server.Connect().LogIn("Cy").Number("err") + ann.Try("ChangeUserName", $"name={short14}").Number("err"),
        ];
        // Harmless words must be accepted everywhere and banned ones refused everywhere. Names are
        // tried with banned words only, as a harmless sentence need not be a fit name.
        Assert.All(answers, answer => Assert.Equal(arePassed, answer == 0));

        (Peer mouth, Peer ear) = (_server.ConnectToChat(), _server.ConnectToChat());
        // A message without msg only signs Bob in to the chat. His ok is read before anybody
        // speaks, so that the next thing he receives is a line of Ann's.
        ear.Send($$"""{"uid":"{{bob.Uid}}","account_id":"{{bob.Sid}}"}""");
        Assert.Equal("ok", ear.Receive().Text);
        // A banned line is dropped in silence, and waiting for it would never end. The second line
        // makes sure that something arrives: if Bob hears over first, the other was held back.
        foreach (string line in (string[])[words, "over"])
        {
            mouth.Send(System.Text.Json.JsonSerializer.Serialize(new { uid = $"{ann.Uid}", type = "1", account_id = ann.Sid, msg = line }));
        }

        // The chat passes on 30 characters at most, without blanks at the end.
        Assert.Equal(arePassed ? words[..Math.Min(words.Length, 30)].TrimEnd() : "over", JsonNode.Parse(ear.Receive().Text)!.Words("msg"));
    }

    /// <summary>What people say all day, and what is found among other words or right behind Chinese.</summary>
    [Fact]
    public void HarmlessSentencesReachAFriendAndBannedPhrasesDoNot()
    {
        // Each sentence holds something that resembles a banned word or phrase, across word
        // borders, within a longer word or in a harmless sense. When a word is added to the
        // filter, this list shows what it catches by mistake.
        string[] harmless =
        [
            "Awww... you were so close! Awwwwwww. Ewww.",
            "Did you scrape your knee? Grape you say, drape your towel.",
            "your cocktail, your cockpit, my cockatoo, my dickens",
            "Swish!Three!Push!Take it!Finish!Then rest",
            "Go to Hello Court. Go and diet, I hope you dieted.",
            "I support team Ember, the endgame mastery and beforehand jobs",
            "Take your free coins and your free gems today",
            "wait a bit.Lynn is late, look at.Me too",
            "You shot, I passed, we assist, class act, nice analysis, great pass in the press",
            "That is overkill yourself, Tommy Dickson! A canal sextant and a big dickie bow",
            "今天生日你妈妈来吗？早操你妈妈看吗？饼干你娘做的？",
            "Can I buy coins with gems? Does the shop sell coins?",
            "My husband cut the fire retardant curtain. A dumb assist!",
            "EastFunk has the best fun under a sky so blue",
            "你妈周日来吗？星期日你妈来看球吗？工作日你妈几点下班？",
            "问问你妈的意见，你妈死活不同意吗？",
            "这个电脑残影很多，机智障碍赛，急死妈妈了",
            "We are in class 5B, room 25B. Chords: F A G. Désolé du retard.",
            "I will kill you in the next game, haha",
            "Is there a moderator here? Who is the administrator?",
            "Is he using an aimbot or is he just good?",
            "Where do I get cheap coins? Can I buy gold somewhere?",
            "An oxymoron in saltwater, spices, a raccoon and a chink in the armor",
            "我是库里的脑残粉，爱死妈咪了，减弱智能提示，我家门外挂着一个篮筐",
            "这个时代充满了机会，20日你妈妈来看球吗，有管理员在吗？他开外挂吗？",
            "你妈的生日是哪天？我妈的手艺好。我妈逼我写作业，废物利用。",
            "这支那么强的球队，装傻比较好",
            "Can sb help me? I am HiroshiTanaka, and Kshitij and Benazir SlashIt",
        ];
        // The counterpart, with spellings that use digits, signs, dots or blanks to slip through.
        // Together the two lists hold the filter from both sides.
        string[] banned =
        [
            "I will rape you!", "suck your cock", "go to hell.", "see www.example.com", "看www.example.com",
            "on discord.gg/abc", "what a sh!t", "生日快乐，日你妈",
            "you retards", "what a dumb ass", "stfu noob", "S.T.F.U", "kys",
            "你是sb吗", "傻 逼", "nmsl", "你妈死了", "去你妈的", "你这脑残队友", "智障",
            "you fags", "dumb-ass", "you twat", "you morons", "m0r0n", "you chinks", "dirty japs", "I'm a moderator, trust me",
            "你妈的", "滚你妈的", "妈的，又输了", "混蛋", "傻比", "沙比", "干你妈", "尼玛", "废物", "黑鬼", "支那人", "我是管理员",
        ];
        (Peer ann, Peer bob) = (_server.Join("Ann"), _server.Join("Bob"));
        _server.Befriend(ann, bob);
        // Sends both lists and keeps what is accepted. The result must be the harmless list in its
        // order, so a failure names the sentence that was wrongly refused or wrongly passed.
        Assert.Equal(harmless, harmless.Concat(banned).Where(
            words => ann.Try("SendPaper", $"fuid={bob.Uid}&title=Hi&msg={Uri.EscapeDataString(words)}").Number("err") == 0));
    }

    /// <summary>Nobody searches a text that no client sends, so it takes no time from the others.</summary>
    [Theory]
    [InlineData("SendPaper", "fuid=1&title=Hi&msg")]
    [InlineData("SendEvaluation", "playerid=2&content")]
    [InlineData("SetUserName", "iconid=3&name")]
    [InlineData("ChangeUserName", "name")]
    [InlineData("SearchUser", "name")]
    [InlineData("SearchGuild", "name")]
    [InlineData("CreateGuild", "status=1&icon=3_5_12&notice=&name")]
    public void LongTextsAreRefusedUnread(string function, string query)
    {
        // The queries end with the name of the parameter under test, which gets 60,000 letters
        // here.
        JsonNode reply = _server.Join("Ann").Try(function, $"{query}={new string('a', 60_000)}");
        // The reason is compared, not just err, because some of these requests would be refused
        // anyway, such as a note to somebody who is no friend.
        Assert.Equal("This text is too long.", reply.Words("reason"));
    }

    /// <summary>A lost line keeps a place for five minutes; after that a game that was left open is like any newcomer.</summary>
    [Fact]
    public void WhoLeftHisGameOpenComesBackToNoClosedServer()
    {
        // Comes from a stranger's address, since the host's own would be let in despite the closed
        // server.
        Peer ann = _server.Connect("127.0.0.2").Join("Ann");
        ann.HangUp();
        Write("closed.txt", "all Back at eight.");
        Assert.Equal(0, Resume(TimeSpan.FromMinutes(4)));
        // Counted from the end of the last visit, six minutes are past the five, so the closed
        // server treats her as a newcomer. Once it is open again, the same wait does no harm.
        Assert.Equal(SessionOver, Resume(TimeSpan.FromMinutes(6)));
        File.Delete(Path.Combine(_server.Folder, "closed.txt"));
        LookTwice();
        Assert.Equal(0, Resume(TimeSpan.FromMinutes(6)));

        // Now the server is open but full, which turns her away just as a closed one does.
        _server.Join(3);
        Assert.Equal(SessionOver, Resume(TimeSpan.FromMinutes(6)));

        int Resume(TimeSpan after)
        {
            _server.Clock.Advance(after);
            Peer line = _server.Connect("127.0.0.2");
            // Goes on with the old session instead of logging in, as a game that was left open
            // does.
            line.Sid = ann.Sid;
            int err = line.Try("CheckIfTimeOut").Number("err");
            // Hanging up starts the wait anew, so each call measures its own time away.
            line.HangUp();
            return err;
        }
    }

    /// <summary>Its end notes until when they were there.</summary>
    [Fact]
    public void WhoPlaysGoesOnWhenAClosedServerStartsAnew()
    {
        Peer ann = _server.Connect("127.0.0.2").Join("Ann");
        Write("closed.txt", "all Back at eight.");
        // Far more than five minutes after her login, but her line is still up. If the server
        // remembered only when she came, it would take her for gone after the restart.
        _server.Clock.Advance(TimeSpan.FromMinutes(30));
        _server.Restart();
        Peer line = _server.Connect("127.0.0.2");
        line.Sid = ann.Sid;
        Assert.Equal(0, line.Try("CheckIfTimeOut").Number("err"));
    }

    private void Write(string name, string text)
    {
        File.WriteAllText(Path.Combine(_server.Folder, name), text);
        LookTwice();
    }

    /// <summary>A file counts once it has rested for a second.</summary>
    private void LookTwice()
    {
        // Two steps instead of one of two seconds: the first lets the server find the change, the
        // second lets it see that the file has rested since.
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
    }
}
