/*
 * Turns one line of the tuning table into typed fields that BehavTreeConfig stores and looks up,
 * and BTCharacter.TakeWeights copies into a player. The constructor reads the cells strictly from
 * left to right, so the order of its assignments is the file's column layout. A value made without
 * the constructor has null texts and zero numbers, which is how a failed lookup is told from a
 * real row.
 */
using Tables;

namespace Zanra;

/// <summary>
/// Which tree plays a computer player, and how: a row of <c>AI_BehavTree.csv</c>, column by column. Probabilities are
/// per cent and delays seconds. The default value stands for a missing row.
/// </summary>
public struct BehavTreeConfigItem
{
    /// <summary>
    /// Equals the number of cells the constructor reads, and ParseAIBehavTree hands it to
    /// AITables.Rows. A new column needs a field, a read at the right place and a higher count
    /// here.
    /// </summary>
    public const int Columns = 33;

    /// <summary>
    /// Null only in the default value, since the constructor stores a text;
    /// GetAIDataByBehavTreeFile tests this to fall back to the hard tree.
    /// </summary>
    public string? gameMode;
    /// <summary>
    /// Part of the lookup key with gameMode, CharID and user_ai. When two rows share all four, the
    /// first one read is kept.
    /// </summary>
    public int SceneIndex; // the story's stage; in network play the hardness
    /// <summary>
    /// GetAIData tries the character's own number first and 0 only after that, so a specific row
    /// wins wherever it stands in the file.
    /// </summary>
    public int CharID; // 0 serves any character
    public string? BehavTreeFile;
    public int user_ai; // 1 on the user's side
    public int level;
    public int ThreePtsShoot_probability;
    public float ThreePtsShoot_delay;
    public int Layup_probability;
    public float Layup_delay;
    public int InsideDunk_probability;
    public int InsideShot_probability;
    public float InsideShot_delay;
    public int MiddleShot_probability;
    public float MiddleShot_delay;
    public int PostUp_probability;
    public int ThreeLineMoving_probability;
    public int Block_probability;
    public float Block_delay;
    public int DefStance_probability;
    public int Steal_probability;
    public float Steal_delay;
    public int Rebound_probability;
    public float Rebound_delay;
    public int BoxOut_probability;
    public float BoxOut_delay;
    public int Dunk_probability;
    public float Dunk_delay;
    public int VimorMaxCount; // special moves in one match
    public int MinScoreUserBeyondAI; // -1: he does not hold back when he leads
    public int NicePassGoalIn;
    public int goalIn_probability;
    public int maxOwnerBallTime; // seconds

    public BehavTreeConfigItem(CsvReader row)
    {
        // Index of the next unread cell, running from 0 to 32; after the five identifying cells,
        // level is read from index 5.
        int next = 0;
        gameMode = Text();
        SceneIndex = AIManager.string2int(Text());
        CharID = AIManager.string2int(Text());
        BehavTreeFile = Text();
        user_ai = AIManager.string2int(Text());
        level = AIManager.string2int(Text());
        ThreePtsShoot_probability = AIManager.string2int(Text());
        ThreePtsShoot_delay = AIManager.string2float(Text());
        Layup_probability = AIManager.string2int(Text());
        Layup_delay = AIManager.string2float(Text());
        // Chance and delay do not alternate throughout: this chance is followed directly by the
        // next one, so a delay read added here would shift all later columns.
        InsideDunk_probability = AIManager.string2int(Text());
        InsideShot_probability = AIManager.string2int(Text());
        InsideShot_delay = AIManager.string2float(Text());
        MiddleShot_probability = AIManager.string2int(Text());
        MiddleShot_delay = AIManager.string2float(Text());
        PostUp_probability = AIManager.string2int(Text());
        ThreeLineMoving_probability = AIManager.string2int(Text());
        Block_probability = AIManager.string2int(Text());
        Block_delay = AIManager.string2float(Text());
        DefStance_probability = AIManager.string2int(Text());
        Steal_probability = AIManager.string2int(Text());
        Steal_delay = AIManager.string2float(Text());
        Rebound_probability = AIManager.string2int(Text());
        Rebound_delay = AIManager.string2float(Text());
        BoxOut_probability = AIManager.string2int(Text());
        BoxOut_delay = AIManager.string2float(Text());
        Dunk_probability = AIManager.string2int(Text());
        Dunk_delay = AIManager.string2float(Text());
        VimorMaxCount = AIManager.string2int(Text());
        MinScoreUserBeyondAI = AIManager.string2int(Text());
        NicePassGoalIn = AIManager.string2int(Text());
        goalIn_probability = AIManager.string2int(Text());
        maxOwnerBallTime = AIManager.string2int(Text());

        // Each call uses up one cell, so even a column nobody needs must still be read to keep the
        // following ones in place.
        string Text() => row[next++].ToString();
    }
}
