using Quorra;

/// <summary>
/// The lobby's red marks. The login, the main screen's reply and a push bring them alike: 1 shows a mark, 0 takes it off,
/// and what is not named stays as it is.
/// </summary>
public static class LobbyNews
{
    private const int Unnamed = -1;

    /// <param name="read">The number under a key, or the second argument if the message lacks it.</param>
    public static void Take(Func<string, int, int> read)
    {
        UsersDataManager.newMailCount = read("new_mail", UsersDataManager.newMailCount);
        UsersDataManager.newFriendCount = read("new_friend", UsersDataManager.newFriendCount);
        UsersDataManager.newNoteCount = read("new_note", UsersDataManager.newNoteCount);
        UsersDataManager.IsShowPlayerNew = read("player_new", UsersDataManager.IsShowPlayerNew);
        UsersDataManager.IsShowActivityProfitLoginNew
            = read("_loginRed", UsersDataManager.IsShowActivityProfitLoginNew);
        UsersDataManager.IsShowActivityLoginNew = read("login_new", UsersDataManager.IsShowActivityLoginNew);
        UsersDataManager.IsShowActivityPuzzleDrawNew
            = read("luck_red_point", UsersDataManager.IsShowActivityPuzzleDrawNew);
        int feats = read("ach_red_point", Unnamed);
        if (feats != Unnamed)
        {
            UsersDataManager.IsShowAchievementNew = feats;
            TellScripts("Achievement_Mark", feats);
        }

        int quests = read("quest_complete", read("daily_notice", Unnamed));
        if (quests != Unnamed)
        {
            UsersDataManager.IsShowQuestNew = quests;
            TellScripts("DailyTask_Mark", quests);
            TellScripts("Notice_DailyTask_Mark", quests);
        }

        TopMain.NotifyTopMainUpdate();
        ZanraGame_Main.instance?.UpdateNewMarkStatus();
        ZanraGameFriend.instance?.ShowMarks();
    }

    private static void TellScripts(string mark, int value)
        => Util.CallMethod("Game", "EventSendMessage", mark, value);
}
