namespace BackEnd;

public sealed class SampleTests
{
    /// <summary>A feature whose sample is wrong would keep everybody from looking at any screen.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 4)]
    [InlineData(100, 50)]
    public void A_new_account_has_lists_of_the_length_that_a_developer_wants_and_goes_straight_to_the_lobby(int lines, int ranked)
    {
        using TestServer server = new(options => options with { SampleLines = lines });
        Peer ann = server.Connect();
        Assert.Equal(1, ann.LogIn("Ann")["detail"]!.Number("role"));
        Assert.Equal(lines, ann.Ask("GetRankGameUserInfo").Number("total"));
        Assert.Equal(ranked, ann.Ask("GetRankGameStageInfo", "stage=0").Items("user_list").Length);

        Peer bea = server.Connect();
        Assert.Equal(1, bea.LogIn("Bea")["detail"]!.Number("role"));
        Assert.Equal(lines, bea.Ask("GetRankGameUserInfo").Number("total"));
    }
}
