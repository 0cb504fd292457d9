/*
 * Feeds rewards to the client in two ways and checks what it then shows or holds. The first test
 * has the server's bank make the grant and passes the serialised result to the game's own
 * GetRewards, while the others call Utile.ShowReward directly with parsed or built RewardData. The
 * windows are then read and closed through _player, and _game plays the time that the animations
 * need.
 */
using System.Text.Json;
using Quorra;
using Sideline;

public sealed partial class LobbyRoadTests
{
    /// <summary>
    /// There is no assertion in the body, so a difference can only come to light inside the calls,
    /// Settle being the last for each gift. The gifts build on each other: character 17 comes for
    /// two hours, for one more, and then without a time, so their order matters.
    /// </summary>
    [Fact]
    public void Whatever_the_back_end_gives_the_game_credits_alike()
    {
        string[] gifts =
        [
            "coin:50|cash:5", "item:2:1|item:450:3|item:550:4", "exp:350", "character_exp:2:700", "character:17:2h",
            "character:17:1h", "character:17|skin:1128:1d", "skin:1128", "double_coin:3|double_exp:2h",
            "double_coin:4|double_exp:1h",
        ];
        foreach (string gift in gifts)
        {
            // The client's clock is set to the server's before each grant, because gifts such as
            // "double_exp:2h" end at a time reckoned from now.
            UsersDataManager.now_dt = _game.Server.Peek(world => world.Now);
            string reply = _game.Server.Peek(
                world => JsonSerializer.Serialize(new[] { new { err = 0, detail = world.Bank.Grant(User.uid, gift) } }));
            Util.CallMethod("ZanraLuaFuncUtil", "GetRewards", reply);
            _game.Settle();
        }
    }

    [Fact]
    public void A_card_among_several_rewards_says_where_to_use_it()
    {
        Utile.ShowReward(
            Reward.List("coin:200|item:2017:1").ConvertAll(RewardData.Of), "", null, GetRewardType.Activity,
            StoryPartState.None);
        Assert.Equal("Waltz plays for you for three days. Use the card in your BAG.", Read("Window/Description"));
    }

    /// <summary>
    /// Both calls come before any click, so the second gift has to wait behind the first. The
    /// coins, 111 and 222, tell the two lists apart.
    /// </summary>
    [Fact]
    public void Of_two_gifts_with_a_look_in_each_both_are_listed()
    {
        foreach (int coins in (int[])[111, 222])
        {
            Utile.ShowReward(
                Reward.List($"skin:1128|coin:{coins}").ConvertAll(RewardData.Of), "", null, GetRewardType.Activity,
                StoryPartState.None);
        }

        foreach (string list in (string[])["x 111", "x 222"])
        {
            _player.Click("NewPlayerPanel/Ok");
            SeeWords(list);
            _player.Click("Middle/Window/Ok");
        }
    }

    [Fact]
    public void Rewards_appear_one_by_one_and_others_that_come_meanwhile_wait_for_their_turn()
    {
        Give(6);
        Give(5);
        Place window = _player.See("PopRewardsWindow/Middle/Window").Get<Place>()!;
        // The height tells which batch is on show: 497 for six rewards, 328 for the five that
        // wait.
        Assert.Equal(497, window.Height?.Units);
        _game.Game.Play(1);
        Assert.InRange(window.Object.GetAllInChildren<NewRewardItem>().Count, 3, 5);
        _game.Game.Play(1);
        Assert.Equal(6, window.Object.GetAllInChildren<NewRewardItem>().Count);

        _player.Click("Middle/Window/Ok");
        _player.WaitFor(() => window.Height?.Units == 328, "the rewards that have waited");
        _player.Click("Middle/Window/Ok");
        _player.WaitFor(() => Player.Seen("PopRewardsWindow") is null, "the window to close");

        static void Give(int count) => Utile.ShowReward(
            [.. Enumerable.Range(1, count).Select(coins => new RewardData(REWARDTYPE.COIN, 0, coins))], "", null,
            GetRewardType.Activity, StoryPartState.None);
    }
}
