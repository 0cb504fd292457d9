/*
 * Puts a bought look on a character, waits until the line-up knows it, then goes through the
 * screens that Open yields and examines the objects shown on them. Objects in the new look enter
 * their screen in right, and objects in the old look enter wrong unless their path is among the
 * exceptions. Both sets are checked, because screens that showed no character at all would leave
 * wrong empty too.
 */
using System.Globalization;
using Ko;
using Sideline;

/// <summary>Whoever has put a bought look on wears it on every screen.</summary>
public sealed class WornLookTests() : ScreenTour(lines: 3)
{
    /// <summary>What is for sale or can be put on, the posters' models, and how he looked in matches that are over.</summary>
    private static readonly string[] s_others = ["/ShopCharacterDetail/", "/Looks/", "/Team/Pose", "/RecentBattlePanel/", "/storygameresult/"];

    [Fact]
    public void No_screen_shows_a_character_in_the_look_that_he_has_taken_off()
    {
        UsersDataManager account = UsersDataManager.instance;
        CharacterDataManager catalogue = CharacterDataManager.instance;
        // The account must own a look that is not a character's first, for a character that it
        // also has; First throws if there is none.
        SkinData worn = account.skinList.Select(catalogue.GetSkinDataByID).OfType<SkinData>()
            .First(look => look.skinIndex != SkinData.First && account.GetPlayerById(look.playerID) is not null);
        SkinData old = catalogue.GetFirstSkinData(worn.playerID)!;
        HttpModule.instance.ChangePlaySkin(account.playUserData.sid, worn.playerID, worn.id);
        account.ShowLobbyCharacterID = worn.id;
        Player.WaitFor(() => LineUp.SkinOf(worn.playerID) == worn, "the look");
        ZanraGame_Main.instance!.RefreshLobbyPlayer();
        Rest();

        SortedSet<string> wrong = [];
        HashSet<string> right = [];
        foreach (Context screen in Open())
        {
            foreach (SceneObject thing in Crawler.Shown)
            {
                // The path must contain the screen's own name, so that a figure belonging to
                // something else on display does not vouch for this screen.
                if (Shows(thing, worn) && thing.Path.Contains($"/{screen.name}/", StringComparison.Ordinal))
                {
                    right.Add(screen.name);
                }
                else if (Shows(thing, old) && !s_others.Any(thing.Path.Contains))
                {
                    wrong.Add($"{screen.name}: {thing.Path}");
                }
            }
        }

        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        Assert.Superset(new HashSet<string> { "GamePlayerSkill", "MyUserInfoPanel", "GameTrainingMode", "MyPlayerInfo" }, right);
    }

    /// <summary>
    /// A figure is known by its model, a drawing by the end of its name: for the id 12, "x_12"
    /// matches and "x_112" does not.
    /// </summary>
    private static bool Shows(SceneObject thing, SkinData look)
        => thing.Get<CharacterFigure>()?.Model == look.model
            || thing.Get<DrawingView>()?.Drawing?.Name.EndsWith($"_{look.id}", StringComparison.Ordinal) == true;
}
