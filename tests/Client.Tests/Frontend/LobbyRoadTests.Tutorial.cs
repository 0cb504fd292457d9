using Sideline;
using Zanra;

/// <content>A newcomer's way: from the invitation through the tutorial to his first match, with Needle in his team.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void A_newcomer_learns_the_game_and_is_given_what_the_steps_promise()
    {
        int coins = UsersDataManager.instance.playUserData.coin;
        _player.Click("Invitation/Learn");
        _player.WaitFor(
            () => GameManager.Instance is { m_bLoadedAll: true, tutorialManager.dialogueManager.createdDialog.Object.Active: true },
            "the first line");

        new Learner(HeadlessMatch.Running()).Finish();

        _player.See("GameModeWindow");
        _game.Settle();
        Assert.Empty(_game.Game.Problems);
        Assert.InRange(UsersDataManager.instance.playUserData.coin, coins + 200, int.MaxValue); // a new level pays too
        Assert.NotNull(UsersDataManager.instance.GetPlayerById(28));
        Assert.Null(Player.Seen("Invitation"));
        Assert.All(UsersDataManager.instance.GuideRewardDic.Values, gift => Assert.Equal(1, gift.status));
    }
}
