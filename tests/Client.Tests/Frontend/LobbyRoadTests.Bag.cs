using Sideline;

/// <content>The bag, and the boxes for wins.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void What_lies_in_the_bag_is_opened_used_up_and_gone_and_a_card_changes_the_name()
    {
        _game.Server.Peek(world => world.Bank.Grant(Uid, "item:2:1|item:5:3|item:15:1|item:17:1|item:450:1200"));
        _player.Click("first/bag");
        _player.Click("Cells/Cell1");
        _player.See("Item/Use");
        _player.Click("Item/Use");
        _player.Click("Number/More");
        _player.Click("BagUseWin/Window/Frame/Ok");
        SeeBoxOpen("You get Coins ×600  Player pieces ×2  Look pieces ×2");
        _game.Settle();
        Assert.Null(Player.Seen("BagUseWin"));
        Assert.Equal(1600, User.coin);
        Assert.Equal([2, 5, 15, 17, 450, 450, 550], UsersDataManager.instance.backpackList.Select(item => item.id));

        _player.Click("Cells/Cell3");
        _player.Click("Item/Use");
        SeeBoxOpen("You get Coins ×");
        _game.Settle();
        _player.Click("Cells/Cell3");
        _player.Click("Item/Use");
        _player.Click("BackPopWin/Board/Buttons/Ok");
        _player.Click("Board/Buttons/OnlyOk");
        _game.Settle();
        Assert.Equal(5, UsersDataManager.double_coint_count);

        _player.Click("Cells/Cell0");
        _player.Click("Item/Use");
        _player.Click("BackPopWin/Board/Buttons/Ok");
        _player.Type("ChangeNameWin/Board/Square/Field", "Annabel");
        _player.Click("ChangeNameWin/Board/Buttons/Ok");
        SeeWords("You have a new name.");
        _game.Settle();
        _player.Click("backpack/Frame/Back");
        SeeWords("Annabel");
    }

    [Fact]
    public void A_card_brings_somebody_on_trial_and_is_sold_once_he_plays_for_good()
    {
        _game.Server.Peek(world => world.Bank.Grant(Uid, "item:2017:3|item:3044:1"));
        _player.Click("first/bag");
        _player.Click("Tabs/Cards");
        _player.Click("Cells/Cell1");
        _player.Click("Item/Use");
        _player.Click("Board/Buttons/OnlyOk");
        _player.Click("Cells/Cell0");
        _player.Click("Item/Use");
        _player.Click("BackPopWin/Board/Buttons/Ok");
        _player.Click("NewPlayerPanel/Ok");
        Assert.True(UsersDataManager.instance.IfExperiencePlayerIsTimeOut(17));
        _player.See("Item/Use");

        _game.Server.Peek(world => world.Bank.Grant(Uid, "character:17"));
        UsersDataManager.instance.AskAnew();
        _player.Click("Item/Sell");
        SeeWords("You have <color=#FF090E>2</color>");
        _player.Click("Number/All");
        _player.Click("BagSellWin/Window/Frame/Ok");
        SeeWords("Sold.");
        _game.Settle();
        Assert.Equal(1100, User.coin);
    }

    [Fact]
    public void What_is_spent_in_a_window_over_the_bag_is_gone_from_there()
    {
        Give($"item:{Reward.DuelMedal}:40|item:{Reward.Horn}:1");
        _player.Click("first/bag");
        Use(Reward.DuelMedal);
        _player.Click("Cell0/Buy");
        _player.Click("Buttons/Ok");
        _game.Settle();
        _player.Press(Key.Escape);
        _player.Press(Key.Escape);
        _player.WaitFor(() => Player.Seen("DuelContest") is null, "the contest to close");
        Assert.InRange(Lying(Reward.DuelMedal), 1, 39);

        Use(Reward.Horn);
        _player.Type("Strip/Field", "Anybody for a game?");
        _player.Click("Strip/Horn");
        _game.Settle();
        _player.Click("Window/Close");
        Assert.Equal(0, Lying(Reward.Horn));

        void Use(int item)
        {
            _player.Click($"Cells/Cell{Cells().FindIndex(cell => cell.Item.id == item)}");
            _player.Click("Item/Use");
        }

        int Lying(int item) => Cells().Find(cell => cell.Item.id == item)?.Item.RewardValue ?? 0;

        List<ScrollableCell<BackPackData>> Cells() => [.. _player.See("Cells").GetAllInChildren<ScrollableCell<BackPackData>>()];
    }

    [Fact]
    public void A_win_opens_a_box_and_the_next_tells_what_it_holds()
    {
        _player.Click("Wins/Collider");
        _player.See("FirstWinRewardPanel/Window/Rewards/Reward0");
        SeeWords("FIRST WIN");
        _player.Click("FirstWinRewardPanel/Window/Close");
        _game.Server.Execute($"INSERT INTO matches (uid, begun, ended, report, won) VALUES ({Uid}, 0, {_game.Server.Peek(world => world.Now)}, '', 1)");
        _player.Click("first/Replays");
        _player.Click("Frame/Back");
        SeeWords("Take it");
        _player.Click("Wins/Collider");
        _player.Click("Middle/Window/Ok");
        _game.Settle();
        SeeWords("1/3");
        Assert.Equal(1200, User.coin);

        _game.Server.Execute($"UPDATE matches SET ended = 0");
        PassMidnight();
        SeeWords("0/1");
    }

    /// <summary>The day turns while the player looks on.</summary>
    private void PassMidnight()
    {
        TimeSpan untilMidnight = UsersDataManager.Today.AddDays(1) - TimeManager.GetConvertTime(UsersDataManager.now_dt);
        _game.Server.Clock.Advance(untilMidnight + TimeSpan.FromMinutes(1));
        UsersDataManager.now_dt += (long)untilMidnight.TotalSeconds;
    }

    /// <summary>A box shows what it holds, and goes by itself.</summary>
    private void SeeBoxOpen(string words)
    {
        _player.WaitFor(() => Player.Words.Any(each => each.StartsWith(words, StringComparison.Ordinal)), words);
        _player.WaitFor(() => Player.Seen("backpack/Box") is null, "the end of the box");
    }
}
