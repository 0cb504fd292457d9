/// <summary>Shows what a character can do at first, and what he can become.</summary>
public sealed class KoHeroAttributeUIWin : KoWINUIBehaviour
{
    private const int FirstLevel = 1;

    public TabDatas tabs = new();
    public RatingSheet Sheet = null!;
    public Mesh_NGon Chart = null!;

    public KoHeroAttributeUIWinContext? wcontext => context as KoHeroAttributeUIWinContext;

    public int tab_index => Tab;

    /// <summary>
    /// The id counts as a character's only when the type is CHARACTER; any other type has it looked
    /// up as a look's id. Without a context of this window the result is 0.
    /// </summary>
    private int Character => wcontext is not { } order ? 0
        : order.type == (int)REWARDTYPE.CHARACTER ? order.id
        : CharacterDataManager.instance.GetCharacterIDBySkinID(order.id);

    /// <summary>
    /// Taken from the last entry of the experience list, so that list has to be in order of level.
    /// An empty list, or a last entry that is null, gives level 1.
    /// </summary>
    private static int LastLevel => ExpDataManager.instance.playerExpList is [.., { } last] ? last.level : FirstLevel;

    public override void Refresh() => ShowTab(Tab);

    public void OnClickTab_Original() => ShowTab(0);

    public void OnClickTab_Full() => ShowTab(1);

    private void ShowTab(int tab)
    {
        Tab = tab;
        tabs.SetContents(tab);
        TabData.RestChosen(tabs.obj_tab, tab);
        // Tab 0 is the first level and any other tab the last; sheet and chart both use this one
        // level, so they agree.
        int level = tab == 0 ? FirstLevel : LastLevel;
        Sheet.Show(Character, level);
        Draw(HeroDataManager.RatingsOf(Character, level));
    }

    /// <summary>The chart has six corners, so those that belong together share one.</summary>
    private void Draw(ZanraLobby2Game.StatData ratings)
    {
        float full = UsersDataManager.instance.heroMaxAttribute;
        (Chart.Speed, Chart.Vertical, Chart.Power) = (ratings.run / full, ratings.jump / full, ratings.power / full);
        // Two ratings share a corner as their mean, so it keeps the scale of the single ones: 60
        // and 80 with a maximum of 100 give 0.7.
        Chart.Shot = (ratings.middle + ratings.threepoint) / 2 / full;
        Chart.Technic = (ratings.dribble + ratings.pass) / 2 / full;
        Chart.Defence = (ratings.steal + ratings.block) / 2 / full;
    }
}
