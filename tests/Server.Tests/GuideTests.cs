/*
 * Collects the three gifts for newcomers step by step and watches the two flags of
 * GetInGameGuideInfo: the first gift clears newcomer, the last clears invited.
 */
using BackEnd;

/// <summary>What newcomers are given.</summary>
public sealed class GuideTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Each_gift_is_given_once_and_the_invitation_stays_until_the_last()
    {
        Peer ann = _server.Join("Ann");
        Assert.Equal((1, 1), Standing());

        Assert.Equal(200, ann.Ask("ReceiveInGameGuideReward", "step=1").Items("rewards")[0].Number("value"));

        // A gift already taken and a step beyond the third are both refused, and the flags stay as
        // the first gift left them.
        Assert.NotEqual(0, ann.Try("ReceiveInGameGuideReward", "step=1").Number("err"));
        Assert.NotEqual(0, ann.Try("ReceiveInGameGuideReward", "step=4").Number("err"));
        Assert.Equal((0, 1), Standing());

        ann.Ask("ReceiveInGameGuideReward", "step=2");
        Assert.Equal((0, 1), Standing());
        ann.Ask("ReceiveInGameGuideReward", "step=3");
        Assert.Equal((0, 0), Standing());

        (long Newcomer, long Invited) Standing()
        {
            var info = ann.Ask("GetInGameGuideInfo");
            return (info.Number("newcomer"), info.Number("invited"));
        }
    }

    [Fact]
    public void Who_has_the_character_gets_coins_instead()
    {
        Peer ann = _server.Join("Ann");
        // Character 28 is the gift of step 3. As she has it already, the reward must come as type
        // 1, coins.
        _server.Peek(world => world.Bank.Grant(ann.Uid, "character:28"));

        Assert.Equal(1, ann.Ask("ReceiveInGameGuideReward", "step=3").Items("rewards")[0].Number("type"));
    }
}
