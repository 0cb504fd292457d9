namespace BackEnd;

/// <summary>Names that are changed later on.</summary>
public static class NameRequests
{
    /// <summary>Costs a name card.</summary>
    [Request]
    public static object ChangeUserName(Call call)
    {
        string name = FirstLoginRequests.Readable(call.Typed("name"));
        if (name == call.Account.Name)
        {
            throw Refusal.Box("That is your name already.", "新昵称与当前昵称相同。");
        }

        FirstLoginRequests.CheckName(call, name);
        call.World.Bank.Charge(call.Account.Uid, $"item:{Reward.NameCard}:1");
        call.Database.Execute($"UPDATE accounts SET name = {name} WHERE uid = {call.Account.Uid}");
        call.Player.Name = name;
        call.World.Friends.TellName(call.Account.Uid, name);
        return new { name, card = call.World.Bank.Count(call.Account.Uid, Reward.NameCard) };
    }
}
