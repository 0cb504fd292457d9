using System.Reflection;
using Tables;

public class GameTablesTests
{
    [Fact]
    public void Every_table_of_the_game_loads()
    {
        using TestGame game = new();
        Type[] tables = [.. typeof(GlobalTable).Assembly.GetTypes().Where(type => type.IsDefined(typeof(TableAttribute)))];

        Assert.Equal(60, tables.Length);
        Assert.All(tables, table => table.GetMethod("StaticLoad")!.Invoke(null, null));
    }
}
