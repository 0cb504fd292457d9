/*
 * Buys, exchanges and sells through the shop's screens and compares the purse, the goods and the
 * figures shown elsewhere with what was paid for. Give puts goods into the player's account,
 * OfferOf finds an offer in the list, and Buy pays at the second price. Looks have four-digit ids,
 * and their models are numbered a thousand lower, as 1104 and 104.
 */
using System.Globalization;
using Sideline;

/// <content>The shop.</content>
public sealed partial class LobbyRoadTests
{
    /// <summary>
    /// Follows one purchase from the shop to the match: a character for gems, a look for pieces, a
    /// change of bonus, and the ratings on each screen on the way. A purchase that fails for want
    /// of gems stands in between and must lead to the page that sells them.
    /// </summary>
    [Fact]
    public void A_new_player_buys_somebody_with_his_first_gems_dresses_him_and_takes_him_into_a_match()
    {
        _player.Click("first/Shop");
        Buy("Players", 4);
        _player.See("Side/Owned");
        _game.Settle();
        Assert.Equal(40, User.cash);

        // The next costs more than he has left: he is told where gems come from.
        KoShopCharacterDetail.instance!.MySkinSlotTurn(2);
        _player.Click("Side/Buy");
        _player.Click("Choices/First");
        _player.Click("BackPopWin/Board/Buttons/Ok");
        _player.See("Page/GemNote");
        Give("item:550:40");

        Buy("Looks", 1104);
        _game.Settle();
        // The forty pieces given are the whole price, so none is left, and character 4 wears the
        // look without being dressed by hand.
        Assert.Equal((0, 1104), (User.skinFrag, UsersDataManager.instance.GetPlayerById(4)!.skin));
        UIContextMgr.GotoRoot();
        UsersDataManager.instance.ShowLobbyCharacterID = 1104;

        // Every screen shows him with the bonus of his look, as the match has him.
        ZanraLobby2Game.StatData plain = HeroDataManager.RatingsOf(4, level: 1);
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        // The look begins with two points on threes. The third choice moves them to the middle
        // shots, so the same two numbers show which bonus is counted.
        Assert.Equal((plain.middle, plain.threepoint + 2), ShotsOn("Info/Slab"));
        _player.Click("Info/Bonus/Button");
        _player.See("Choices/Third");
        // Only two of the choices are active, for the bonus already chosen is not offered again.
        Assert.Equal(2, _player.See("ShopCharacterBuyWin/Window/Choices").Children.ToArray().Count(choice => choice.Active));
        _player.Click("Choices/Third");
        _game.Settle();
        Assert.Equal((plain.middle + 2, plain.threepoint), ShotsOn("Info/Slab"));
        UIContextMgr.GotoRoot();
        OpenSetUp("One", "Easy");
        Assert.Equal([104u], Models("Own"));
        Assert.Equal((plain.middle + 2, plain.threepoint), ShotsOn("Sheet"));
        Play();
        ZanraLobby2Game.StatData played = ZanraLobby2Game.Instance.characters[0].stat!;
        Assert.Equal((plain.middle + 2, plain.threepoint), (played.middle, played.threepoint));

        (float Middle, float Threes) ShotsOn(string sheet)
        {
            return (Rating("Middle"), Rating("Three"));

            float Rating(string bar) => int.Parse(
                _player.See($"{sheet}/Bars/{bar}/Number").Get<Label>()!.Text, CultureInfo.InvariantCulture);
        }
    }

    [Fact]
    public void A_look_bought_in_the_shop_is_worn_wherever_he_is_shown_and_one_that_was_only_tried_on_nowhere()
    {
        const int Bought = 105;
        Give("cash:90");
        UsersDataManager.instance.ShowLobbyCharacterID = 1005;
        _player.Click("first/Shop");
        _player.Click("Page/Tabs/Looks");
        OfferOf(1105).Open();
        _player.Click("Side/Buy");

        // Whoever leaves at once has bought it all the same.
        using (_game.Server.Hold())
        {
            // With the answer held back, the windows are closed while the purchase is still under
            // way. The gift window and the new look must come all the same once the block ends.
            _player.Click("Choices/First");
            KoPOPWINMgr.HideAllWin();
            UIContextMgr.GotoRoot();
        }

        _player.Click("NewPlayerPanel/Ok");
        _game.Settle();
        _player.WaitFor(() => ModelOn("GameMain") == Bought, "his new look in the lobby");

        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        // Puts the first look on without buying it. Leaving and coming back must show the bought
        // one again.
        Ko_GameMyCharacters.instance!.TryOn(CharacterDataManager.instance.GetFirstSkinData(5)!);
        _player.Click("MyCharacter/Frame/Back");
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        Assert.Equal(Bought, Ko_GameMyCharacters.instance!.Figure.Model);

        UIContextMgr.GotoRoot();
        _player.Click("TopMain/Profile");
        _player.See("MyUserInfoPanel/Window/Who");
        Assert.Equal(Bought, ModelOn("MyUserInfoPanel"));

        int ModelOn(string view) => _player.See(view).GetAllInChildren<CharacterFigure>()[0].Model;
    }

    /// <summary>
    /// The day's limit is three: two are bought, and "1/3 TODAY" remains. Then the sixty pieces are
    /// exchanged for a character, which uses them up to the last.
    /// </summary>
    [Fact]
    public void Boxes_are_sold_by_the_piece_until_there_are_no_more_today_and_pieces_are_exchanged()
    {
        Give("coin:1000|item:450:60");
        _player.Click("first/Shop");
        _player.Click("Tabs/Items");
        SeeWords("3/3 TODAY");
        OfferOf(5).Open();
        _player.Click("Number/More");
        _player.Type("Number/Field", "12000");
        // The field takes 9999 at most, so 12000 is cut down to that, whatever is left for today.
        Assert.Equal(9999, Sideline.Scene.Find<KoShopItemBugWin>()!.usenum);
        _player.Type("Number/Field", "2");
        _player.Click("ShopItemBuyWin/Window/Buy");
        _player.Click("Middle/Window/Ok");
        SeeWords("1/3 TODAY");
        _game.Settle();
        Assert.Equal(1000, User.coin);

        _player.Click("Tabs/Pieces");
        _player.Click("Pieces/Tabs/Characters");
        _player.Click("Cells/Cell0/Strip/Exchange");
        _player.Click("Buttons/Ok");
        _player.Click("NewPlayerPanel/Ok");
        _player.See("Cells/Cell0/Strip/Owned");
        _game.Settle();
        Assert.Equal(0, User.playerFrag);
    }

    /// <summary>
    /// Having a character for an hour must not count as owning him. Pieces can be sold only when
    /// nothing is left to get for them: those of characters once all characters are owned, those of
    /// looks once all looks are.
    /// </summary>
    [Fact]
    public void Who_is_on_trial_can_be_bought_and_pieces_are_sold_once_they_buy_nothing()
    {
        Give("character:4:1h|item:450:1|item:550:1");
        _player.Click("first/Shop");
        Buy("Players", 4);
        _player.See("Side/Owned");

        Give(string.Join('|', CharacterDataManager.characterList.Select(each => $"character:{each.characterID}")));
        UIContextMgr.GotoRoot();
        _player.Click("first/bag");
        _player.Click("Cells/Cell1");
        // Every character is owned by now but not every look, so the second cell, with the pieces
        // of looks, has no Sell yet.
        Assert.Null(Player.Seen("Item/Sell"));
        _player.Click("Cells/Cell0");
        _player.See("Item/Sell");

        Give(string.Join('|', BackEnd.Table.Of("looks").Rows.Select(row => $"skin:{row.Number("id")}")));
        _player.Click("Cells/Cell1");
        _player.See("Item/Sell");
    }

    [Fact]
    public void A_gift_of_the_story_leads_there_and_a_look_whose_time_is_over_can_be_kept_for_pieces()
    {
        _game.Server.Peek(world => world.Bank.Grant(Uid, "item:550:40|skin:1105:1h"));
        // The look was given for one hour, so two hours later its time is over. The client has to
        // ask again to learn of it.
        _game.Server.Clock.Advance(TimeSpan.FromHours(2));
        UsersDataManager.instance.AskAnew();
        _game.Settle();
        _player.Click("first/Shop");
        _player.Click("Page/Tabs/Looks");

        // What isn't sold stands at the end.
        OfferOf(1104);
        ScrollView offers = _player.See("Page/Offers").GetInChildren<ScrollView>()!;
        offers.Offset = offers.Limit;
        OfferOf(1114).Open();
        _player.Click("Side/Way");
        _player.WaitFor(() => Screens().SequenceEqual(["Story"]), "the story");
        _player.Click("Story/Frame/Back");
        _player.Click("ShopCharacterDetail/Frame/Back");
        UIContextMgr.GotoRoot();
        // The window about the expired look has waited until the player is back on the main
        // screen.
        _player.Click("SkinOutTimeWin/Board/Buttons/Ok");
        SeeWords("A NEW LOOK");
        _player.Press(Key.Escape);
        KoPOPWINMgr.ShowPOPWin(new Ko_GamePieceShopContext(KoGameFragShopPanel.Looks));
        _player.Click("GameShopPiecePanel/Window/Pieces/List/Cells/Cell1/Strip/Exchange");
        _player.Click("Buttons/Ok");
        _player.Click("NewPlayerPanel/Ok");
        _player.Click("GameShopPiecePanel/Window/Close");
        // A date of 0 stands for a look that is kept without an end, in place of the hour it was
        // given for.
        Assert.Equal(0, UsersDataManager.instance.skinDateDictionary[1105]);
    }

    /// <summary>Buys what a tab of the shop offers, at the second of its prices.</summary>
    private void Buy(string tab, int key)
    {
        _player.Click($"Tabs/{tab}");
        OfferOf(key).Open();
        _player.Click("Side/Buy");
        _player.Click("Choices/Second");
        // Closes the window with the new possession, so that the caller can go on clicking in the
        // shop.
        _player.Click("NewPlayerPanel/Ok");
    }

    /// <summary>
    /// Finds the cell whose reward has this key, passing over cells that hold something else. It
    /// sees only cells that are there at the moment, so an offer further down has to be scrolled to
    /// first.
    /// </summary>
    private ShopCell OfferOf(int key)
    {
        ShopCell? Find() => _player.See("Page/Offers").GetAllInChildren<ShopCell>()
            .Find(cell => (cell.DataObject as ShopBaseInfo)?.rewardData?.RewardKey == key);
        _player.WaitFor(() => Find() is not null, $"the offer of {key}");
        return Find()!;
    }
}
