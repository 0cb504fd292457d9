/*
 * Tells the back end whom the user picks and when he is ready. The first match index that isn't 0,
 * tried in the order rank, 3v3, 3v3_ai, chooses the request; with all at 0 the plain one goes out.
 * Both methods must keep the same order. Nothing is changed locally: the room's entrants change
 * when a push reaches OnPicks.
 */
using static PublicMatchData;

/// <content>What the back end is told. Each kind of room has its own requests for the same two things.</content>
public sealed partial class ZanraGameThreeMatchReady
{
    private static void SendReady(int skin)
    {
        if (Match_Index_Rank != 0)
        {
            Http.RankGameReady(User.sid, Match_Index_Rank, skin, skin, "");
        }
        else if (Match_Index_3v3 != 0)
        {
            Http.SixGameReady(User.sid, Match_Index_3v3, skin, skin, "");
        }
        else if (Match_Index_3v3_ai != 0)
        {
            Http.ThreeGameReady(User.sid, Match_Index_3v3_ai, skin, skin, "");
        }
        else
        {
            Http.GameReady(User.sid, skin, skin, "");
        }
    }

    private void SendPick(int id)
    {
        int level = TeamSetUp.LevelOf(id);
        // Comes before the room's kind: places after the first have one request for all kinds.
        if (_place > 0)
        {
            SendTeamMate(id);
        }
        else if (Match_Index_Rank != 0)
        {
            Http.RankSelectPlayer(User.sid, Match_Index_Rank, id, User.uid, User.userName, level);
        }
        else if (Match_Index_3v3 != 0)
        {
            Http.SixSelectPlayer(User.sid, Match_Index_3v3, id, User.uid, User.userName, level);
        }
        else if (Match_Index_3v3_ai != 0)
        {
            Http.ThreeSelectPlayer(User.sid, Match_Index_3v3_ai, id, User.uid, User.userName, level);
        }
        else
        {
            Http.SelectPlayer(User.sid, id, User.uid, User.userName, level);
        }
    }

    /// <summary>A captain names his whole team. A mate who is picked for the other seat changes places.</summary>
    private void SendTeamMate(int id)
    {
        List<int> before = Own.ConvertAll(entrant => entrant.Skin.playerID);
        // With 7, 4, 9 and 9 picked for place 1, the 9 turns into 4 here and place 1 into 9 below:
        // 7, 9, 4, without a duplicate.
        List<int> team = before.ConvertAll(each => each == id ? before[_place] : each);
        team[_place] = id;
        Http.ThreeSelectMasterPlayer(
            team[0], Own[0].Skin.id, string.Concat(team.Skip(1).Select((mate, place) => $"&player{place + 2}={mate}")));
    }
}
