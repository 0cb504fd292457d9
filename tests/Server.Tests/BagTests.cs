using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class BagTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly Peer _ann;

    public BagTests()
    {
        _ann = _server.Join("Ann");
        _server.Peek(world => world.Bank.Grant(_ann.Uid, "item:2:1|item:5:4|item:14:1|item:450:3"));
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public void WhatIsUsedGivesWhatItHoldsAndTheReplyTellsTheWholeBag()
    {
        JsonNode told = _ann.Ask("UseBagItem", "id=5&num=3");
        Assert.Equal("rewards", told.AsObject().First().Key);
        Assert.Equal(
            [(1, 0, 900), (98, 450, 3), (98, 550, 3)],
            told.Items("rewards").Select(gift => (gift.Number("type"), gift.Number("key"), gift.Number("value"))));
        (int, int)[] left = [(2, 1), (5, 1), (14, 1), (450, 6), (550, 3)];
        Assert.Equal(left, Held(told));
        Assert.Equal(1900, told.Number("coin"));
        Assert.Equal(left, Held(_ann.Ask("GetBagInfo")));

        Assert.DoesNotContain((14, 1), Held(_ann.Ask("UseBagItem", "id=14&num=1")));
        Assert.Equal(5, _server.Peek(world => world.Bank.DoublingOf(_ann.Uid, isExperience: true).Matches));
    }

    [Theory]
    [InlineData("UseBagItem", "id=5&num=5")]
    [InlineData("UseBagItem", "id=5&num=0")]
    [InlineData("UseBagItem", "id=5&num=-1")]
    [InlineData("UseBagItem", "id=15&num=1")]
    [InlineData("UseBagItem", "id=2&num=1")]
    [InlineData("UseBagItem", "id=450&num=1")]
    [InlineData("UseBagItem", "id=999&num=1")]
    [InlineData("SellBagItem", "id=5&num=1")]
    [InlineData("getWinReward", "id=1")]
    [InlineData("getWinReward", "id=9")]
    [InlineData("ChangeUserName", "name=Ann")]
    [InlineData("ChangeUserName", "name=Bob")]
    [InlineData("ChangeUserName", "name=%EF%BC%A2ob")]
    [InlineData("ChangeUserName", "name=A%5Bsun%5D")]
    public void WhatIsRefusedChangesNothing(string request, string query)
    {
        _server.Join("Bob");
        string before = _ann.Ask("GetBagInfo").ToJsonString();
        Assert.NotEqual(0, _ann.Try(request, query).Number("err"));
        Assert.Equal(before, _ann.Ask("GetBagInfo").ToJsonString());
        Assert.Equal("Ann", _server.Peek(world => world.Accounts.Get(_ann.Uid).Name));
    }

    [Fact]
    public void ANewNameCostsACardAndOthersSeeIt()
    {
        JsonNode told = _ann.Ask("ChangeUserName", "name=Anna");
        Assert.Equal(("Anna", 0), (told.Words("name"), told.Number("card")));
        Assert.NotEqual(0, _ann.Try("ChangeUserName", "name=Anne").Number("err"));
        Assert.Contains("Anna", _server.Join("Bob").Ask("GetPushFriends").ToJsonString());
    }

    [Fact]
    public void EachBoxForTheWinsOfADayIsTakenOnceAndTheDayEndsAtMidnightInTheClientsZone()
    {
        Win();
        Assert.Equal((1, 1), Box(1));
        Assert.Equal((1, 3), Box(2));
        _ann.Ask("getWinReward", "id=1");
        Assert.NotEqual(0, _ann.Try("getWinReward", "id=1").Number("err"));
        Assert.NotEqual(0, _ann.Try("getWinReward", "id=2").Number("err"));

        // The match has paid too, and a level.
        Assert.Equal(1520, _server.Peek(world => world.Accounts.Get(_ann.Uid).Coin));

        _server.Clock.Advance(new TimeSpan(2, 59, 0));
        Assert.Equal((1, 1), Box(1));
        _server.Clock.Advance(new TimeSpan(0, 1, 0));
        Assert.Equal((0, 1), Box(1));
        Assert.NotEqual(0, _ann.Try("getWinReward", "id=1").Number("err"));
        Win();
        _ann.Ask("getWinReward", "id=1");
    }

    private static (int, int)[] Held(JsonNode told)
        => [.. told.Items("item_list").Select(item => (item.Number("id"), item.Number("num")))];

    private void Win()
    {
        _ann.Tell("ResetMatchStatus", "status=3");
        _ann.Ask("BattleEnd", "win=1&mode=21&player1=2");
    }

    private (int Wins, int Needed) Box(int id)
    {
        JsonNode box = _ann.Ask("WinReward").Items("rewardList").Single(box => box.Number("id") == id);
        return (box.Number("winTime"), box.Number("battle"));
    }
}
