/*
 * Chooses the row of the behaviour-tree table for this player, copies its limits and odds into him
 * and his statistics, and loads the tree it names. InitPlayer drives the work: ChooseRow looks the
 * row up by mode, scene or hardness, character and side, and a row without a file leaves the
 * player without a tree. In scene 0 of a single-player mode, a player on the user's side whose row
 * names no file gets a tree derived from an opponent's.
 */
using Sideline;
using Mode = ZanraLobby2Game.GameMode;

namespace Zanra;

/// <content>Which tree plays the player, and with which weights.</content>
public sealed partial class BTCharacter
{
    /// <summary>From this level on a defender runs after a drive; below it he is left standing.</summary>
    private const int ChasingLevel = 2;

    private int behavTreeLevel;

    private bool InitBehavic()
    {
        Workspace = AITrees.Read;
        return true;
    }

    /// <summary>False when the player gets no tree.</summary>
    private bool InitPlayer()
    {
        BehavTreeConfigItem row = ChooseRow(ZanraLobby2Game.Instance.gameMode);
        behavTreeLevel = row.level;
        m_character.stat.minScoreUserBeyondAI = minScoreUserBeyondAI = row.MinScoreUserBeyondAI;
        m_character.stat.goalInAfterNicePass = row.NicePassGoalIn != 0;
        m_character.stat.aiGoalInProbability = row.goalIn_probability;
        maxVimorCount = row.VimorMaxCount;
        maxOwnerBallTime = row.maxOwnerBallTime;
        // The limits and odds above are set even for a player who gets no tree; only the weights
        // and the tree itself depend on a file name.
        if (string.IsNullOrEmpty(row.BehavTreeFile))
        {
            return false;
        }

        TakeWeights(row);
        return LoadTree(row.BehavTreeFile);
    }

    private BehavTreeConfigItem ChooseRow(Mode gameMode)
    {
        BehavTreeConfig config = BehavTreeConfig.instance;
        string mode = gameMode.ToString();
        int id = GetIDForVimor();
        bool isOwnSide = AIControlUtil.IsUsersSide(m_character.team);
        if (gameMode is not (Mode.SINGLE_1ON1 or Mode.SINGLE_2ON2 or Mode.SINGLE_3ON3 or Mode.TUTORIAL))
        {
            int hardness = GetMultiplePlayerAIHardness();
            Log.Info($"[AITree-HardMode] : {hardness}");
            // The last argument is 1 for the user's side and also for hardness 0: an opponent with
            // hardness 2 asks with 0, but one without a hand-off entry has hardness 0 and asks
            // with 1.
            return config.GetAIData(mode, hardness, id, hardness == 0 || isOwnSide ? 1 : 0);
        }

        InitPlayerSkill(id);
        if (!isOwnSide)
        {
            // Tutorial opponents read the 1-on-1 rows of scene 1, whatever scenceID says.
            return gameMode == Mode.TUTORIAL
                ? config.GetAIData(nameof(Mode.SINGLE_1ON1), 1, id, 0)
                : config.GetAIData(mode, CommonData.scenceID, id, 0);
        }

        BehavTreeConfigItem row = config.GetAIData(mode, CommonData.scenceID, id, 1);
        return CommonData.scenceID == 0 && string.IsNullOrEmpty(row.BehavTreeFile)
            ? GetMyDefaultAIBehavTreeFile(0)
            : row;
    }

    private int GetMultiplePlayerAIHardness() => (int)(AIControlUtil.HandOffEntry(m_character)?.hard ?? 0);

    /// <summary>A team-mate of the user plays one step harder than the opponents.</summary>
    private static BehavTreeConfigItem GetMyDefaultAIBehavTreeFile(int sceneID)
    {
        string mode = ZanraLobby2Game.Instance.gameMode.ToString();
        foreach (ZanraLobby2Game.CharacterInfo entry in ZanraLobby2Game.Instance.characters)
        {
            if (!AIControlUtil.IsUsersSide((int)entry.team)
                && BehavTreeConfig.instance.GetAIData(mode, sceneID, (int)entry.model, 1).BehavTreeFile
                    is { Length: > 0 } theirs)
            {
                // The first opponent with a tree decides: an easy one gives the normal tree, and
                // any other, even a hard one, gives the hard tree.
                bool isEasy = theirs.Contains(BehavTreeConfig.EasyTree, StringComparison.Ordinal);
                return BehavTreeConfig.instance.GetAIDataByBehavTreeFile(
                    mode, isEasy ? BehavTreeConfig.NormalTree : BehavTreeConfig.HardTree, 1);
            }
        }

        return default;
    }

    private void InitPlayerSkill(int charID)
    {
        if (charID == 4 && m_character.skill.GetZanraBehaviour<Dunk>() is { } dunk)
        {
            dunk.FixAnimationClip("neardunk", "dunk_twohand");
            dunk.SetAnimationInventory(reset: true);
        }
    }

    /// <summary>The player's id in the character table.</summary>
    private int GetIDForVimor() => m_character.characterid;
}
