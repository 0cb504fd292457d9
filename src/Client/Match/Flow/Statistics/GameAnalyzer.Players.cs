using PlayerResult = ZanraLobby2Game.PlayerResult;

namespace Zanra;

/// <content>Every player's record, and who is the best by it.</content>
public sealed partial class GameAnalyzer
{
    private const string ARCHIEVE = "Achieve";
    private const string COUNT = "Count";

    /// <summary>The records by character, in the order of the roster.</summary>
    private readonly OrderedDictionary<uint, PlayerResult> m_mapPlayerResult = [];
    private readonly OrderedDictionary<uint, float> totalScores = [];
    private readonly LeadPlayerData[] leadPlayerDatas = new LeadPlayerData[Enum.GetValues<PointType>().Length];

    public bool SetDefaultLeadPlayer()
    {
        foreach (PointType type in Enum.GetValues<PointType>())
        {
            leadPlayerDatas[(int)type] = new(type);
        }

        return true;
    }

    public bool SetDefaultPlayerResults(List<Character>? characters)
    {
        if (characters is null)
        {
            return false;
        }

        m_mapPlayerResult.Clear();
        foreach (Character character in characters)
        {
            m_mapPlayerResult[character.charID] = new()
            {
                uid = character.uID,
                model = (uint)character.modelIndex,
                team = (uint)character.team,
            };
        }

        return true;
    }

    public PlayerResult? GetCharacterResult(Character? character)
        => character == null ? null : ResultOf(character.charID);

    /// <summary>
    /// The most valuable player of a match that has ended: one of the winners, or after a draw one of all. Nobody, if they have
    /// all left.
    /// </summary>
    internal Character? FindMostValuable(GameState last, Predicate<Character> hasLeft)
        => Character.GetAll()
            .Where(player => last.scores[player.team] >= last.scores[player.opponentTeam] && !hasLeft(player))
            .OrderBy(player => player.team)
            .MaxBy(player =>
            {
                Deeds deeds = Deeds.Of(GetCharacterResult(player) ?? new());
                return (deeds.WorthFor(player.modelIndex), deeds);
            });

    /// <summary>
    /// Who leads in something, when that is worth an announcement: at a first number and then at regular steps.
    /// </summary>
    public LeadPlayerData? EvaluatePoint(PointType pointType)
    {
        if (m_mapPlayerResult.Count == 0 || LeadingPlayerTable.GetAt(0) is not { } rule)
        {
            return null;
        }

        (uint charID, PlayerResult leader) = m_mapPlayerResult.GetAt(0);
        foreach ((uint candidateID, PlayerResult candidate) in m_mapPlayerResult)
        {
            if (PointsOf(candidate, pointType) > PointsOf(leader, pointType))
            {
                (charID, leader) = (candidateID, candidate);
            }
        }

        long best = PointsOf(leader, pointType);
        string column = pointType.ToString().ToLowerInvariant();
        LeadPlayerData announced = leadPlayerDatas[(int)pointType];
        long next = rule[column + ARCHIEVE]
            + (announced.character == null ? 0 : (long)rule[column + COUNT] * announced.count);
        return best < next ? null : FeedLeadPlayerData(pointType, charID, leader, (uint)best);
    }

    public LeadPlayerData FeedLeadPlayerData(PointType pointType, uint charID, PlayerResult playerResult, uint point)
    {
        LeadPlayerData data = leadPlayerDatas[(int)pointType];
        data.character = Character.GetByID(charID);
        data.points = point;
        data.count++;
        return data;
    }

    /// <summary>Weighs what each player did by what his position is there for.</summary>
    public void CalcTotalScore()
    {
        totalScores.Clear();
        foreach ((uint charID, PlayerResult result) in m_mapPlayerResult)
        {
            Character.GamePosition position = Character.GetByID(charID)?.gamePosition ?? default;
            if (MvpRuleTable.Find_chartype(position.ToString()) is { } weight)
            {
                totalScores[charID] = (result.threepoints * weight.threepoint)
                    + (result.points * weight.doublepoint)
                    + (result.rebound * weight.rebound)
                    + (result.assist * weight.assist)
                    + (result.steal * weight.steal)
                    + (result.block * weight.block)
                    + (result.pass * weight.pass)
                    + (result.loose * weight.looseball);
            }
        }
    }

    public float GetCharacterTotalScore(uint charID) => totalScores.GetValueOrDefault(charID);

    /// <summary>The place of a player among all, from 1 on.</summary>
    public int GetUserScoreRank(uint charID)
    {
        if (totalScores.Count == 0)
        {
            CalcTotalScore();
        }

        int rank = 1;
        foreach ((uint candidate, _) in totalScores.OrderByDescending(total => total.Value))
        {
            if (candidate == charID)
            {
                break;
            }

            rank++;
        }

        return rank;
    }

    /// <summary>The best player of the team that leads, or 0.</summary>
    public uint SelectHighlightPlayer()
    {
        int leading = LeadTeam();
        return totalScores
            .OrderByDescending(total => total.Value)
            .FirstOrDefault(total => Character.GetByID(total.Key) is { } character && character.team == leading)
            .Key;
    }

    public uint GetHighlightPlayer()
        => GameModeHelper.decides ? SelectHighlightPlayer() : m_mapPlayerResult.Count == 0 ? 0 : mvpCharID;

    /// <summary>
    /// Leaves the statistics where the result screens look for them; in the story the user's come first.
    /// </summary>
    public bool FeedResultsToZanraLobby(ZanraLobby2Game record)
    {
        record.playerResults.Clear();
        if (m_mapPlayerResult.Count == 0)
        {
            return false;
        }

        PlayerResult? own = GameModeHelper.isStoryMode ? ResultOf(Character.userCharID) : null;
        if (own is not null)
        {
            record.playerResults.Add(own);
        }

        record.playerResults.AddRange(m_mapPlayerResult.Values.Where(result => result != own).Select(Copy));
        return true;
    }

    private static uint PointsOf(PlayerResult result, PointType type) => type switch
    {
        PointType.Score => result.score,
        PointType.Rebound => result.rebound,
        PointType.Steal => result.steal,
        PointType.Block => result.block,
        _ => result.assist,
    };

    private static PlayerResult Copy(PlayerResult result) => new()
    {
        uid = result.uid,
        model = result.model,
        team = result.team,
        assist = result.assist,
        block = result.block,
        intercept = result.intercept,
        points = result.points,
        pointstry = result.pointstry,
        rebound = result.rebound,
        steal = result.steal,
        threepoints = result.threepoints,
        threepointstry = result.threepointstry,
        score = result.score,
        loose = result.loose,
        pass = result.pass,
        dunk = result.dunk,
    };

    private PlayerResult? ResultOf(uint charID) => m_mapPlayerResult.GetValueOrDefault(charID);
}
