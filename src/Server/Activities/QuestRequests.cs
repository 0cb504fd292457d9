namespace BackEnd;

public static class QuestRequests
{
    [Request]
    public static object GetQuestInfo(Call call) => new Quests(call.World, call.Account.Uid).Describe();

    [Request]
    public static object SubmitQuest(Call call) => new Quests(call.World, call.Account.Uid).Submit(call.Number("id"));

    [Request]
    public static object ReceiveActiveBoxReward(Call call)
        => new Quests(call.World, call.Account.Uid).Open(call.Number("boxid"));
}
