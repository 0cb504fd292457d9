/*
 * Checks that VersionControl, once its table has been read in, answers with the CHN column of each
 * row.
 */
using Zanra;

public class VersionControlTests
{
    [Fact]
    public void Switches_come_from_the_table_and_what_is_none_is_off()
    {
        using TestGame game = new();
        VersionControl.InitailzeVersionControl();
        foreach (VersionControlTable.Row row in VersionControlTable.GetRowList())
        {
            Assert.Equal(row.CHN, VersionControl.CheckVersion(row.VERSION_TYPE));
        }

        // Neither of these two stands for a real switch, and both must answer as off instead of
        // failing.
        Assert.False(VersionControl.CheckVersion(VersionControlEnum.INVALID_VERSION)
            || VersionControl.CheckVersion(VersionControlEnum.count));
        Assert.Equal(VersionControlEnum.INVALID_VERSION, VersionControl.GetEnumByString("team_control"));
    }
}
