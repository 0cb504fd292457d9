/*
 * Shows the example story result on the screen stack, then replays for each character each level
 * up to the highest, and gathers the texts for which the panel of news runs into the list of
 * tasks.
 */
using Ko;
using Sideline;

/// <summary>What a match of the story has brought stands on one panel, however much that is.</summary>
public sealed class StoryResultTests
{
    [Theory]
    [InlineData(Language.ENG)]
    [InlineData(Language.CHN)]
    public void The_news_of_every_level_and_of_every_character_has_room(Language language)
    {
        using Lobby lobby = new(language);
        lobby.ReadAll();
    }

    private sealed class Lobby(Language language) : ScreenTour(lines: 1, language)
    {
        public void ReadAll()
        {
            Engine.Current.TextMeasure = new WideLetters(9.5f, 17, 25);
            UsersDataManager account = UsersDataManager.instance;
            Ko_GameStoryResultContext context = (Ko_GameStoryResultContext)Ko_GameStoryResultContext.Example;
            KoGameResultDataLoader result = context.resultDataLoader!;
            UIContextMgr.Push(context);
            SceneObject told = Player.See("Earned/Told");
            List<string> crowded = [];
            foreach (CharacterData character in CharacterDataManager.characterList)
            {
                CharacterData own = new() { characterID = character.characterID };
                account.playerList.Clear();
                account.playerList.Add(own);
                int model = LineUp.FirstSkinOf(character.characterID).model;
                result.Herolist[0].charID = model;
                // Starts at 2 because a step needs a level before it: the first round goes from 1
                // to 2, the last one ends at the highest level itself.
                for (int level = 2; level <= ExpDataManager.instance.GetPlayerMaxLevel(); level++)
                {
                    Teach(character.characterID, level - 1);
                    account.playUserData.level = own.level = level - 1;
                    // The order makes the news: the old level is set, saved here and put into the
                    // dictionary, and after that the new one is set. With the new level set first
                    // there would be no rise to tell.
                    result.SaveHeroDataBeforGetResultData();
                    result.myHeroIDDictionary = new() { [model] = own.level };
                    account.playUserData.level = own.level = level;
                    UIContextMgr.NotifyCurrentUIUpdate();
                    Canvas.Of(told)!.LayOut();
                    string words = string.Join(" | ", told.GetAllInChildren<Label>().Select(label => label.Text));
                    if (told.Get<Place>()!.Box.Y < Player.See("Earned/Tasks").Get<Place>()!.Box.Bottom)
                    {
                        // Collected instead of asserted at once, so that one failing run names all
                        // crowded texts.
                        crowded.Add(words);
                    }
                }
            }

            Assert.True(crowded is [], string.Join('\n', crowded));
        }
    }
}
