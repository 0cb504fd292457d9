using System.Reflection;
using Tables;

namespace Sideline.Bench;

/// <summary>Reads the game's tables from its own content, which must have been built.</summary>
public static class TableBench
{
    /// <summary>Loads every table, with what the first use of its class costs: a player waits for that too.</summary>
    public static Action LoadAll()
    {
        MethodInfo[] loads =
        [
            .. typeof(TableAttribute).Assembly.GetTypes()
                .Where(type => type.IsDefined(typeof(TableAttribute)))
                .Select(table => table.GetMethod(nameof(CharacterTable.StaticLoad))!),
        ];
        return () => Array.ForEach(loads, load => load.Invoke(null, null));
    }

    public static (Action Work, int Rounds) Find() => Measures.Often(() =>
    {
        for (int i = 0; i < 500; i++)
        {
            SkillProbTable.Find_ZanraMessage(i);
            ShootDataTable.Find_name("jumpshot");
        }
    });
}
