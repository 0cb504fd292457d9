using Tables;
using Zanra;

namespace Coach;

/// <summary>Who plays a side of a <see cref="Bout"/>: "easy", "normal" or "hard" for a tree, or "goals".</summary>
public sealed record Brain(string Name)
{
    private const string Goals = "goals";

    private string Tree => $"Zanra_BT_Character_MONM{Name}";

    /// <summary>Has the game's own tables give each side its brain when the match is loaded.</summary>
    internal static void Prepare(Brain home, Brain away)
    {
        string mode = ZanraLobby2Game.Instance.gameMode.ToString();
        string[] table = TableReader.TextAt("assets/zanrashare/res/tables/AI_BehavTree.csv").Split('\n');

        // Only the story has trees in matches of every size.
        CommonData.storyGameMode = ZanraLobby2Game.StoryGameMode.StoryGame_One;
        CommonData.scenceID = 1;
        BehavTreeConfig.instance.ParseAIBehavTree(new CsvReader($"{table[0]}\n{RowOf(home, 1)}\n{RowOf(away, 0)}"));

        string RowOf(Brain brain, int side)
        {
            string tree = brain.Name == Goals ? BehavTreeConfig.NormalTree : brain.Tree;
            string row = Array.Find(table, line => line.Contains($",{tree},", StringComparison.Ordinal))
                ?? throw new FormatException($"There is no brain \"{brain.Name}\".");
            return $"{mode},1,0,{tree},{side},{row.Split(',', 6)[5]}";
        }
    }

    /// <summary>Does for the players of a team what no table can.</summary>
    internal void TakeOver(int team)
    {
        foreach (Character player in Name == Goals ? Character.GetAllByTeam(team) : [])
        {
            player.aiControl.btCharacter?.IsActive = false;
            player.aiControl.changeGoalManually = false;
            player.aiControl.Enabled = true;
        }
    }
}
