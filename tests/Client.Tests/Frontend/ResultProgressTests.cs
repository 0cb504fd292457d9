using System.Numerics;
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
            Engine.Current.TextMeasure = new NoteLetters();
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

    /// <summary>As wide as the words of the news are in the face of notes.</summary>
    private sealed class NoteLetters : ITextMeasure
    {
        public Vector2 Measure(string text, string style, float maxWidth = float.MaxValue)
        {
            float[] lines = [.. text.Split('\n').Select(line => line.Sum(letter => letter < 0x2000 ? 7.6f : 15))];
            return new Vector2(
                MathF.Min(lines.Max(), maxWidth),
                19.2f * lines.Sum(line => MathF.Max(1, MathF.Ceiling(line / maxWidth))));
        }

        public List<Vector2> FindRooms(string text, string style, float maxWidth = float.MaxValue) => [];
    }
}
