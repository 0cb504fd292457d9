using Ko;
using Sideline;

/// <summary>What the user's characters have gained in a match, over the ways out.</summary>
public sealed class ResultProgressTests
{
    [Theory]
    [InlineData(Language.ENG)]
    [InlineData(Language.CHN)]
    public void The_news_of_all_levels_that_a_match_can_bring_ends_above_the_buttons(Language language)
    {
        using Lobby lobby = new(language);
        lobby.ReadAll();
    }

    private sealed class Lobby(Language language) : ScreenTour(lines: 1, language)
    {
        /// <summary>A win in a double hour.</summary>
        private const int MostExperience = 200;

        public void ReadAll()
        {
            Engine.Current.TextMeasure = new WideLetters(8.4f, 15, 19.2f);
            ExpDataManager levels = ExpDataManager.instance;
            Open(new Ko_GameResultContext(new KoGameResultDataLoader()));
            GameResultHeroInfo page = Ko_GameResult.instance!.normalResult.ResultHeroInfo;
            page.Object.Active = page.Earned.Active = Ko_GameResult.instance.Exits.Active = true;
            GameResultMyHeroInfoSlot slot = page.Slots.GetInChildren<GameResultMyHeroInfoSlot>()!;
            slot.checkTipObj.Active = true;
            Place exit = Ko_GameResult.instance.exitBtn.Get<Place>()!;
            List<string> crowded = [];
            foreach (CharacterData character in CharacterDataManager.characterList)
            {
                UsersDataManager.instance.playerList.Clear();
                for (int before = 1; before < levels.GetPlayerMaxLevel(); before++)
                {
                    int most = levels.GetHeroExpByLevel(before + 1) - 1 + MostExperience;
                    int level = Enumerable.Range(before + 1, levels.GetPlayerMaxLevel() - before)
                        .Last(each => levels.GetHeroExpByLevel(each) <= most);
                    Teach(character.characterID, before);
                    slot.Tip.Text = SkillDataManager.instance.NewsOf(character.characterID, before, level);
                    Canvas.Of(exit.Object)!.LayOut();
                    if (slot.Tip.Get<Place>()!.Box.Bottom > exit.Box.Y - 4)
                    {
                        crowded.Add(slot.Tip.Text);
                    }
                }
            }

            Assert.True(crowded is [], string.Join('\n', crowded.Distinct()));
        }
    }
}
