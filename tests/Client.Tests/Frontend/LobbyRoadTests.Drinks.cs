/// <content>Experience out of the bag.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void A_drink_leads_from_the_bag_to_the_players_and_raises_the_one_who_gets_it()
    {
        _game.Server.Peek(world => world.Bank.Grant(Uid, "item:131:2|item:132:1"));
        UsersDataManager.instance.AskAnew();
        _game.Settle();
        Assert.Equal(1, UsersDataManager.instance.GetPlayerById(2)!.level);
        _player.Click("first/bag");
        _player.Click("Cells/Cell0");
        _player.Click("Item/Use");
        _player.Click("MyCharacter/Page/Info/Drinks");
        SeeWords("From level 5");
        _player.Click("Drinks/Cells/Cell0/Give");
        _game.Settle();
        Assert.Equal(2, UsersDataManager.instance.GetPlayerById(2)!.level);
        SeeWords("Sip x1");
        _player.Click("DrinksWin/Window/Close");
        _player.Click("MyCharacter/Frame/Back");
        _player.Click("backpack/Frame/Back");
        _player.See("first/bag");
    }
}
