using Sideline;

public sealed class CharacterSceneTests
{
    [Fact]
    public void The_record_takes_the_place_of_the_characters_and_the_way_back_shows_them_again()
    {
        using GameProcess game = new();
        Scene.Load("Assets/Game/characters.scene");
        game.Play(1);
        Player player = new(game);
        player.See("MyCharacter/Page/All/List/Cells");

        player.Click("TOP/Record");
        player.See("CharacterDetail/Page/Grades");
        Assert.Null(Player.Seen("MyCharacter/Page"));
        Assert.Equal(Ko_GameMyCharacters.CurrentSkinID, Ko_GameCharacterDetail.instance!.charID);

        player.Click("TOP/Return");
        player.See("MyCharacter/Page/Info/Name");
        Assert.Null(Player.Seen("CharacterDetail/Page"));
        Assert.Empty(game.Problems);
    }
}
