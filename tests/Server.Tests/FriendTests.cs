/*
 * Lets Ann, Bob and a few others become friends, part, search for each other and write notes, and
 * checks both the lists they ask for and the news pushed to them. Requests go through Ask, or
 * through Try where a refusal is expected, while Await picks up a push. People and State boil
 * replies down to numbers that can be compared. Befriend skips the asking and agreeing where a
 * test only needs friends to begin with.
 */
using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class FriendTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly Peer _ann;
    private readonly Peer _bob;

    /// <summary>
    /// Ann joins before Bob, since a tuple is evaluated from left to right.
    /// </summary>
    public FriendTests() => (_ann, _bob) = (_server.Join("Ann"), _server.Join("Bob"));

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Who_is_asked_and_agrees_is_a_friend_until_one_of_the_two_ends_it()
    {
        Assert.Equal([_bob.Uid], People(_ann, "GetPushFriends"));
        _ann.Ask("ApplyFriend", $"fuid={_bob.Uid}");
        // Whoever has been asked is no longer suggested, though he has not answered yet.
        Assert.Empty(People(_ann, "GetPushFriends"));
        // TopMainUpdate carries several kinds of news: a new request here, then an agreement, and
        // at last a parting. The fields tell which it is.
        Assert.Equal(1, _bob.Await(PushKey.TopMainUpdate).Number("new_friend"));
        Assert.Equal([_ann.Uid], People(_bob, "GetFriendApplyInfo"));
        Assert.Empty(People(_bob, "GetFriendList"));

        Assert.Equal(1, _bob.Ask("ReplyFriendApply", $"fuid={_ann.Uid}&reply=1").Number("success"));
        JsonNode news = _ann.Await(PushKey.TopMainUpdate);
        Assert.Equal((_bob.Uid, 0), (news.Number("agree_friend_uid"), news.Number("new_friend")));
        Assert.Equal([_bob.Uid], People(_ann, "GetFriendList"));
        Assert.Equal([_ann.Uid], People(_bob, "GetFriendList"));
        Assert.Empty(People(_bob, "GetFriendApplyInfo"));

        // Clears away older pushes, so that the next TopMainUpdate is the one about the parting.
        _bob.Drain();
        _ann.Ask("DeleteFriend", $"fuid={_bob.Uid}");
        Assert.Equal(_ann.Uid, _bob.Await(PushKey.TopMainUpdate).Number("del_uid"));
        Assert.Empty(People(_bob, "GetFriendList"));
    }

    [Fact]
    public void A_no_leaves_both_as_they_were_and_two_who_ask_each_other_are_friends_at_once()
    {
        _ann.Ask("ApplyFriend", $"fuid={_bob.Uid}");
        // Reply 2 is a no and 1 a yes. The no removes the request, so Ann is free to ask again
        // below.
        _bob.Ask("ReplyFriendApply", $"fuid={_ann.Uid}&reply=2");
        Assert.Empty(People(_bob, "GetFriendApplyInfo"));
        Assert.Empty(People(_bob, "GetFriendList"));

        _ann.Ask("ApplyFriend", $"fuid={_bob.Uid}");
        // Bob's own request meets Ann's open one and counts as a yes, without any
        // ReplyFriendApply.
        _bob.Ask("ApplyFriend", $"fuid={_ann.Uid}");
        Assert.Equal([_bob.Uid], People(_ann, "GetFriendList"));
    }

    [Fact]
    public void One_request_asks_ten_others_and_no_crowd()
    {
        Peer[] others = _server.Join(12);
        // The twelve numbers go as repeated fuid parameters of a single request, and only ten of
        // them are served.
        _ann.Ask("ApplyFriend", string.Join('&', others.Select(other => $"fuid={other.Uid}")));
        Assert.Equal(10, others.Count(other => People(other, "GetFriendApplyInfo").Any()));
    }

    [Fact]
    public void Friends_hear_what_a_player_does_and_what_he_is_called_now()
    {
        _server.Befriend(_ann, _bob);
        _ann.Drain();
        _bob.Tell("StartMatching", "type=1");
        // Status 2 is somebody who looks for a match, 1 somebody who is there, and 0 somebody who
        // has gone.
        Assert.Equal((_bob.Uid, 2), State(_ann.Await(PushKey.FriendStatusChange)));
        _server.Peek(world => world.Bank.Grant(_bob.Uid, "item:2:1"));
        _bob.Ask("ChangeUserName", "name=Bobby");
        JsonNode news = _ann.Await(PushKey.TopMainUpdate);
        Assert.Equal((_bob.Uid, "Bobby"), (news.Number("change_name_uid"), news.Words("change_name")));

        _bob.HangUp();
        Assert.Equal((_bob.Uid, 0), State(_ann.Await(PushKey.FriendStatusChange)));
        _server.Clock.Advance(TimeSpan.FromMinutes(5));
        // Counted from when Bob hung up, five minutes on the server's clock make 300 seconds.
        Assert.Equal(300, Assert.Single(_ann.Ask("GetFriendList").AsArray())!.Number("pre_online_seconds"));
    }

    [Fact]
    public void Rooms_name_others_only_while_no_friend_is_there()
    {
        Peer cat = _server.Join("Cat");
        JsonNode[] named = States();
        Assert.Equal(["Bob", "Cat"], named.Select(other => other.Words("name")));

        _server.Befriend(_ann, cat);
        Assert.Equal((cat.Uid, 1), State(Assert.Single(States())));
        cat.HangUp();
        // Waiting for this push makes sure that the server has noticed the lost line before the
        // list is asked for again.
        Assert.Equal((cat.Uid, 0), State(_ann.Await(PushKey.FriendStatusChange)));
        // A friend who has gone stays in the list but no longer keeps strangers out of it, so Bob
        // is named again, ahead of her.
        Assert.Equal([(_bob.Uid, 1), (cat.Uid, 0)], States().Select(State));
    }

    /// <summary>
    /// Upper and lower case are alike, but a match within the name does not count. The text %25
    /// arrives as a percent sign and must be no wildcard, an empty name finds nobody, and Ann does
    /// not find herself.
    /// </summary>
    [Theory]
    [InlineData("bo", "Bob")]
    [InlineData("BOB", "Bob")]
    [InlineData("ob")]
    [InlineData("%25")]
    [InlineData("")]
    [InlineData("ann")]
    public void Players_are_found_by_how_their_names_begin(string name, params string[] found)
        => Assert.Equal(found, _ann.Ask("SearchUser", $"name={name}").AsArray().Select(each => each!.Words("name")));

    [Fact]
    public void Players_are_found_by_their_number()
        => Assert.Equal([_bob.Uid], People(_ann, "SearchUser", $"name={_bob.Uid}"));

    /// <summary>
    /// SELF, BOB and FRIEND stand for numbers that are known only once the players have joined. Bob
    /// is no friend of Ann's, while Cat is a friend of both. The long title has 23 characters once
    /// decoded.
    /// </summary>
    [Theory]
    [InlineData("ApplyFriend", "fuid=1")]
    [InlineData("ApplyFriend", "fuid=SELF")]
    [InlineData("ApplyFriend", "fuid=FRIEND")]
    [InlineData("ApplyFriend", "")]
    [InlineData("ReplyFriendApply", "fuid=BOB&reply=1")]
    [InlineData("SendPaper", "fuid=BOB&title=Hi&msg=There")]
    [InlineData("SendPaper", "fuid=FRIEND&title=&msg=There")]
    [InlineData("SendPaper", "fuid=FRIEND&title=A%20title%20of%20more%20than%2020&msg=There")]
    [InlineData("ReadPaper", "index=1")]
    [InlineData("DelPaper", "index=1")]
    public void What_is_refused_changes_nothing(string function, string query)
    {
        Peer cat = _server.Join("Cat");
        _server.Befriend(_ann, cat);
        _server.Befriend(_bob, cat);
        // Gives Bob a note from Cat, which Ann must be able neither to read nor to delete by its
        // index.
        cat.Ask("SendPaper", $"fuid={_bob.Uid}&title=For%20Bob&msg=Alone");
        string before = All();
        query = query.Replace("SELF", $"{_ann.Uid}").Replace("BOB", $"{_bob.Uid}").Replace("FRIEND", $"{cat.Uid}");
        Assert.NotEqual(0, _ann.Try(function, query).Number("err"));
        Assert.Equal(before, All());

        // The three lists of all three players as one text, so that a change at anybody's end
        // shows up, not just at Ann's.
        string All() => string.Join('\n', new[] { _ann, _bob, cat }.SelectMany(
            peer => new[] { "GetFriendList", "GetFriendApplyInfo", "GetPaperInfo" }.Select(list => peer.Ask(list).ToJsonString())));
    }

    [Fact]
    public void Nobody_has_more_friends_than_there_is_room_for_and_who_is_not_taken_goes_on_waiting()
    {
        Peer[] others = _server.Join(2);
        Array.ForEach(others, other => other.Ask("ApplyFriend", $"fuid={_ann.Uid}"));
        // Asked while Ann still has room. It stays open, so that Bob's request at the end would
        // make them friends at once if her full list did not prevent it.
        _ann.Ask("ApplyFriend", $"fuid={_bob.Uid}");
        // Runs from 1 to Friends.Most - 1, which leaves room for exactly one more. The accounts
        // are plain rows, as nobody needs to connect with them.
        for (int other = 1; other < Friends.Most; other++)
        {
            _server.Execute($"""
                INSERT INTO accounts (uid, login, password_hash, created, coin, cash, credit, rank_stage)
                VALUES ({other}, {$"Other {other}"}, '', 0, 0, 0, 0, 21)
                """);
            _server.Befriend(_ann.Uid, other);
        }

        // Both are accepted in one reply, but only the first still fits. The second is neither
        // taken nor dropped.
        _ann.Ask("ReplyFriendApply", $"fuid={others[0].Uid}&fuid={others[1].Uid}&reply=1");
        Assert.Equal(Friends.Most, People(_ann, "GetFriendList").Length);
        Assert.Equal([others[1].Uid], People(_ann, "GetFriendApplyInfo"));
        Assert.NotEqual(0, _ann.Try("ReplyFriendApply", $"fuid={others[1].Uid}&reply=1").Number("err"));
        Assert.NotEqual(0, _ann.Try("ApplyFriend", $"fuid={_bob.Uid}").Number("err"));
        Assert.NotEqual(0, _bob.Try("ApplyFriend", $"fuid={_ann.Uid}").Number("err"));
    }

    [Fact]
    public void A_note_is_marked_until_it_is_read_and_goes_when_it_is_deleted()
    {
        _server.Befriend(_ann, _bob);
        // Decoded, the title is R&D and the message has a line break and a space before the
        // question mark; one space is left of the two.
        _ann.Ask("SendPaper", $"fuid={_bob.Uid}&title=R%26D&msg=1%3D1%0A%20%3F");
        JsonNode note = Assert.Single(_bob.Ask("GetPaperInfo").Items("paper_list"));
        Assert.Equal(("Ann", "R&D", "1=1 ?", 0),
            (note.Words("name"), note.Words("title"), note.Words("msg"), note.Number("read")));
        Assert.Equal(1, _bob.Ask("GameMainInfo").Number("new_note"));
        _bob.Ask("ReadPaper", $"index={note.Number("index")}");
        Assert.Equal(0, _bob.Ask("GameMainInfo").Number("new_note"));
        Assert.Equal(1, _bob.Ask("DelPaper", $"index={note.Number("index")}").Number("ifdelsuccess"));
        Assert.Empty(_bob.Ask("GetPaperInfo").Items("paper_list"));
    }

    private static int[] People(Peer peer, string list, string query = "")
        => [.. peer.Ask(list, query).AsArray().Select(each => each!.Number("uid"))];

    private static (int Uid, int Status) State(JsonNode entry) => (entry.Number("uid"), entry.Number("status"));

    private JsonNode[] States()
    {
        // The answer comes as a push under the same name, not as a reply, hence Tell and Await
        // instead of Ask.
        _ann.Tell("GetFriendOnlineStatus");
        return _ann.Await(PushKey.GetFriendOnlineStatus).Items("friend_status");
    }
}
