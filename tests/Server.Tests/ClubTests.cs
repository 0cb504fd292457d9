using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class ClubTests : IDisposable
{
    private const string Founding = "name=Night%20Owls&notice=Hi&icon=3_5_12&status=2&rank_stage=0";

    private readonly TestServer _server = new();
    private readonly Peer _ann;
    private readonly Peer _bob;
    private readonly Peer _cat;

    public ClubTests()
    {
        (_ann, _bob, _cat) = (_server.Join("Ann"), _server.Join("Bob"), _server.Join("Cat"));
        _server.Execute($"UPDATE accounts SET exp = 1000");
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Who_asks_to_join_is_in_when_an_officer_says_yes_and_all_are_told()
    {
        JsonNode own = _ann.Ask("CreateGuild", Founding);
        int club = own.Number("id");
        Assert.Equal(("Night Owls", "3_5_12", 405, "Ann"),
            (own.Words("name"), own.Words("icon"), own.Number("level"), own.Words("createName")));
        Assert.Equal(0, _ann.Ask("GameMainInfo").Number("coin"));

        JsonNode listed = Assert.Single(_bob.Ask("GetGuildInfoByPage", "page=1").Items("guild_list"));
        Assert.Equal((club, 1, 0), (listed.Number("id"), listed.Number("memembers"), listed.Number("ifApply")));
        Assert.Equal(1, _bob.Ask("ApplyGuild", $"guild_id={club}").Number("ifApply"));
        Assert.Equal((club, 3), Notice(_ann));
        Assert.Equal(1, _ann.Ask("GetGuildInfo").Number("applyNum"));
        JsonNode wish = Assert.Single(_ann.Ask("GetGuildApplyInfo").Items("apply_list"));
        Assert.Empty(_ann.Ask("ReplyGuildApply", $"applyid={wish.Words("applyID")}&reply=1").Items("apply_list"));
        Assert.Equal((club, 1), Notice(_bob));
        Assert.Equal((club, 4), Notice(_ann));
        Assert.Equal([(_ann.Uid, 1), (_bob.Uid, 3)], Members(_bob));
    }

    private static (int Club, int Type) Notice(Peer peer)
    {
        JsonNode news = peer.AwaitElement((int)PushKey.GuildNotice);
        return (news.Number("guild_id"), news.Number("type"));
    }

    private static (int Uid, int Power)[] Members(Peer peer) => [.. peer.Ask("GetGuildInfo").Items("clubMememberList")
        .Select(member => (member.Number("uid"), member.Number("power")))];
}
