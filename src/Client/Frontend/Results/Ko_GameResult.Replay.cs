using Sideline;
using static ZanraLobby2Game;

/// <content>Keeping the match's replay, or letting it go.</content>
public sealed partial class Ko_GameResult
{
    /// <summary>Keeps the replay. If the list is full, it first asks whether the oldest may go.</summary>
    public void OnSaveReplay()
    {
        if (string.IsNullOrEmpty(Match.replayFileName))
        {
            return;
        }

        List<Ko_GameReplayData> list = Ko_GameReplay.GetReplaysList();
        if (list.Count < Ko_GameReplay.LIMIT_GAMEREPLAY)
        {
            SaveReplay(list);
        }
        else
        {
            KoPOPWindowUI.instance.ShowOkCancel(
                Localization.Localize("ReplayTip1"), Object, nameof(OnReplaceReplay), "");
        }
    }

    /// <summary>Keeps the replay in place of the oldest.</summary>
    public void OnReplaceReplay() => SaveReplay([.. Ko_GameReplay.GetReplaysList().Skip(1)]);

    /// <summary>Stores a list with this match at its end, unless it is in it already.</summary>
    public void SaveReplay(List<Ko_GameReplayData> list)
    {
        if (Match.replayFileName is not { Length: > 0 } path || resultDataLoader is not { } result || Holds(list, path))
        {
            return;
        }

        UserData user = UsersDataManager.instance.playUserData;
        int played = (result.Herolist.Find(row => row.uid == user.uid) ?? result.Herolist.LastOrDefault())?.charID ?? 0;
        list.Add(new(
            Ko_GameReplayData.IdOf(path), user.userName, user.headId, 0,
            1 - Math.Sign(result.homeScore - result.awayScore), result.homeScore, result.awayScore,
            Calendar.Now.Ticks, path, played, null, Match.gameMode)
        {
            IsRank = PublicMatchData.Match_Index_Rank > 0,
            Herolist = result.Herolist,
        });
        Ko_GameReplay.SetReplaysList(list);
        CommonFunc.SetGrey(saveReplayBtn.Object, true);
        saveReplayBtn.Text = Localization.Localize("RESULT_SAVED");
        KoGameMainUIStart.Toast("ReplayTip4");
    }

    /// <summary>The number by which the kinds of replay are told apart.</summary>
    public int GetReplayMode() => Match.gameMode switch
    {
        GameMode.SINGLE_1ON1 => CommonData.gameSelectPro == SelectPro.None ? 5 : 7 + (int)CommonData.gameSelectPro,
        GameMode.SINGLE_3ON3 => 6,
        GameMode.MULTI_2ON2 => 1,
        GameMode.MULTI_3ON3_AI0 or GameMode.MULTI_3ON3_AI2 => PublicMatchData.Match_Index_Rank != 0 ? 3 : 2,
        GameMode.MULTI_3ON3_AI4 or TeamControl => 4,
        _ => 0,
    };

    private static bool Holds(List<Ko_GameReplayData> list, string path)
        => list.Exists(entry => entry.replayID == Ko_GameReplayData.IdOf(path));

    private static void DiscardUnsavedReplay()
    {
        // After a replay was watched the record holds its bare name, which must not be taken for a file of ours.
        if (Match.replayFileName is not { } path || !Path.IsPathRooted(path)
            || Holds(Ko_GameReplay.GetReplaysList(), path))
        {
            return;
        }

        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"The replay stays: {error.Message}");
        }
    }
}
