using Sideline;
using Zanra;

/// <summary>Phrases and emoticons, to and from a match server.</summary>
public sealed class ChatTests : IDisposable
{
    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._2v2);
    private readonly MatchServer _server;

    public ChatTests()
    {
        _match.SkipOpening();
        Character.GetAll().FindAll(player => player != _match.User).ForEach(HeadlessMatch.StopBrain);
        _server = MatchServer.TakeOver(GameMode.MULTI_2ON2);
        _match.Manager.chatHandler.ActiveChatUI(true);
    }

    private UIChatListControl Picker => _match.Manager.ui.chatListControl!;

    private SceneObject Feed => _match.Manager.ui.plays.chatView!.Object;

    private List<string> Lines
        => Feed.GetAllInChildren<Label>().ConvertAll(line => line.Text.Replace("\u200B", "|"));

    private List<string> Faces => _match.Manager.ui.plays.emoticon!.Object.GetAllInChildren<UICharacterEmoticon>()
        .ConvertAll(face => face.currentKey);

    private Character Mate => _match.Mate;

    public void Dispose() => _match.Dispose();

    [Theory]
    [InlineData(true, true, "<color=#86C4FF>Team [|sun]</color> <color=#8FF3D0>Shoot!</color>")]
    [InlineData(true, false, "<color=#FFCB3A>All [|sun]</color> <color=#FFF3DC>Shoot!</color>")]
    [InlineData(false, true, "<color=#FFCB3A>All [|sun]</color> <color=#FFF3DC>Shoot!</color>")]
    public void A_line_is_the_teams_only_from_a_mate_and_his_name_is_no_colour(bool isMate, bool toTeam, string line)
    {
        Character sender = isMate ? Mate : _match.Opponent;
        sender.nickName = "sun";

        Hear(new Chat { charId = sender.charID, messageKey = "INGAME_CHAT_shoot", toSameTeam = toTeam });

        Assert.Equal([line], Lines);
    }

    [Fact]
    public void What_a_peer_makes_up_is_neither_a_mark_nor_a_format_nor_a_path()
    {
        Mate.nickName = "{1}";

        Hear(Chat.SetValues(Mate.charID, "{7}[:coin]</color>"));
        Hear(Chat.SetValues(9999, "nobody"));
        Hear(new Emoticon { charId = Mate.charID, messageKey = "../PositionIcons/position_C" });
        _match.Manager.chatHandler.Add(Chat.SetValues(Mate.charID, "{nickname} {0}"), UIChatView.Type.Observer);

        Assert.Equal(2, Lines.Count);
        Assert.EndsWith(">{7}[|:coin]<|/color></color>", Lines[0]);
        Assert.Contains("<color=#FFCB3A>{1}</color><color=#C6B5F0> {0}", Lines[1]);
        Assert.Empty(Faces);
    }

    [Fact]
    public void The_feed_keeps_four_lines_also_while_hidden_and_fades_ten_seconds_after_the_last()
    {
        Feed.Active = false;
        "abcd".ToList().ForEach(letter => Hear(Chat.SetValues(Mate.charID, $"~{letter}")));
        Feed.Active = true;
        _match.Play(10.25);
        Assert.InRange(Feed.GetInChildren<Label>()!.Alpha, 0.1, 0.9);

        Hear(Chat.SetValues(Mate.charID, "~e"));
        _match.Play(9.8);
        Assert.Equal("bcde", string.Concat(Lines.Select(line => line[line.IndexOf('~') + 1])));
        Assert.Equal(1, Feed.GetInChildren<Label>()!.Alpha);

        _match.Play(0.8);
        Assert.Empty(Lines);
    }

    [Fact]
    public void The_pad_sends_a_phrase_without_playing_and_the_list_then_rests()
    {
        Tap(PadButton.Up);
        Tap(PadButton.Down);
        Tap(PadButton.Down);
        _match.Engine.Input.Press(PadButton.A);
        _match.Play(0.2);

        Chat sent = Assert.Single(_server.Heard.Select(each => each.Message).OfType<Chat>());
        Assert.Equal((_match.User.charID, "INGAME_CHAT_here", true), (sent.charId, sent.messageKey, sent.toSameTeam));
        Assert.False(JoypadManager.A);

        _match.Hold(Key.T, 0.1);
        Assert.False(Picker.isOnCoolDown);
        _match.Play(4.7);
        _match.Hold(Key.T, 0.1);
        Assert.True(Picker.isOnCoolDown);
    }

    [Theory]
    [InlineData("back")]
    [InlineData("time")]
    [InlineData("beside")]
    [InlineData("key")]
    [InlineData("pad")]
    [InlineData("network")]
    public void The_list_closes_without_a_rest(string cause)
    {
        _match.Hold(Key.T, 0.1);
        Assert.Equal(1, InputManager.Instance.BackButtonHandlerCount);

        switch (cause)
        {
            case "back":
                Tap(PadButton.B);
                break;
            case "beside":
                _match.Engine.Input.TouchDown(0, new(600, 400));
                _match.Play(0.2);
                Assert.True(Picker.isOnCoolDown);
                _match.Play(0.3);
                break;
            case "key":
                _match.Hold(Key.T, 0.1);
                Assert.True(Picker.isOnCoolDown);
                _match.Play(0.4);
                _match.Hold(Key.T, 0.1);
                break;
            case "pad":
                _match.Play(0.5);

                // The same button walks up in the list.
                Tap(PadButton.Down);
                Tap(PadButton.Up);
                Assert.True(Picker.isOnCoolDown);
                Tap(PadButton.Up);
                break;
            case "network":
                _match.Manager.gameTimeSynchronizer.SetVisibleBadNetDisplayUI(true);
                break;
            default:
                _match.Play(5);
                break;
        }

        Assert.Equal(
            (false, false, 0),
            (Picker.chatListPopUp.Active, Picker.isOffCoolDown, InputManager.Instance.BackButtonHandlerCount));
    }

    [Fact]
    public void An_emoticon_replaces_what_is_shown_but_a_call_for_the_ball_waits()
    {
        UIEmoticon layer = _match.Manager.ui.plays.emoticon!;
        layer.SetEmoticon(Mate, "", true);
        Hear(new Emoticon { charId = Mate.charID, messageKey = "love" });
        _match.Play(1);
        layer.SetEmoticon(Mate, "", true);
        Assert.Equal(["love"], Faces);
        Assert.Equal(
            ["Arrive", "love"], layer.Object.GetAllInChildren<Animator>().Select(each => each.CurrentState().Name));

        _match.Play(0.6);
        layer.SetEmoticon(Mate, "", true);
        Assert.Equal(["pass"], Faces);
    }

    [Fact]
    public void The_computers_players_use_only_emoticons_of_the_list()
        => Assert.All(Enum.GetNames<AIEmotionType>()[1..], name => Assert.True(Picker.Offers(name)));

    [Theory]
    [InlineData(0.02f, "Good", "20ms")]
    [InlineData(0.0625f, "Fair", "62ms")]
    [InlineData(0.25f, "Bad", "250ms")]
    public void The_antenna_shows_the_latency(float latency, string bars, string words)
    {
        SceneObject antenna = _match.Manager.ui.plays.antenna!;
        UIPingDisplay ping = antenna.Get<UIPingDisplay>()!;
        Assert.Equal("---ms", ping.ping_value!.Text);

        Messenger.m_fLatency = latency;
        antenna.Active = false;
        antenna.Active = true;
        _match.Play(1.1);

        Assert.Equal((bars, words), (ping.images.Single(image => image.Active).Name, ping.ping_value.Text));
    }

    private void Hear(Message message)
    {
        _server.Say(Message.Channel.ALL_GAME_CLIENTS, message);
        _match.Play(0.05);
    }

    private void Tap(PadButton button)
    {
        _match.Engine.Input.Press(button);
        _match.Play(0.05);
        _match.Engine.Input.Release(button);
        _match.Play(0.05);
    }
}
