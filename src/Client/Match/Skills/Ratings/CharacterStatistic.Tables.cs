namespace Zanra;

/// <content>What the tables say of the character and of ratings.</content>
public sealed partial class CharacterStatistic
{
    public BasicStatTable.Row basic => character.table!.basicStat!;

    public GlobalTable.Row global => GlobalTable.GetAt(0)!;

    /// <summary>The sector in front of a shooter in which he counts as marked.</summary>
    public MarkRangeTable.Row? shot_noMarkTableRow => MarkRangeTable.Find_name("shot_mark");

    /// <summary>The ring around a shooter in which he counts as marked.</summary>
    public MarkRangeTable.Row? range_noMarkTableRow => MarkRangeTable.Find_name("range_mark");

    public MarkRangeTable.Row? nomark => MarkRangeTable.GetAt(0);

    public StatSetTable.Row dunknlayupRow => StatSetTable.dunknlayup!;

    public StatSetTable.Row stealRow => StatSetTable.steal!;

    public StatSetTable.Row blockRow => StatSetTable.block!;

    public StatSetTable.Row reboundRow => StatSetTable.rebound!;

    public StatSetTable.Row powerRow => StatSetTable.power!;

    public StatSetTable.Row dribbleRow => StatSetTable.dribble!;

    public StatSetTable.Row passRow => StatSetTable.pass!;

    public StatSetTable.Row jumpRow => StatSetTable.jump!;

    public StatSetTable.Row runRow => StatSetTable.run!;

    /// <summary>What a rating is worth. Ratings beyond 100 go on growing.</summary>
    internal static float Curve(StatSetTable.Row row, float rating) => row.min + (rating * row.growthPerOne);
}
