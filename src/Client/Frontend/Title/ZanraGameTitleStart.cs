using Sideline;

/// <summary>Leads from the launcher to the title.</summary>
[StandIn("the start of the title scene")]
public sealed class ZanraGameTitleStart : Component
{
    public static ZanraGameTitleStart? instance;

    public GameTitlePopWin? popWin;
}
