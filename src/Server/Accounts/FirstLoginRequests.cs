namespace BackEnd;

/// <summary>What a new user chooses once: his name with a head, and a second character.</summary>
public static class FirstLoginRequests
{
    private const int LongestName = 14;

    [Request]
    public static object SetUserName(Call call)
    {
        (Account account, string name, int iconid) = (call.Account, call.Text("name").Trim(), call.Number("iconid"));
        if (account.Name.Length > 0 && account.Name != name)
        {
            throw Refusal.Box("You have a name already.", "您已经有昵称了。");
        }

        if (!Economy.IsHead(iconid))
        {
            throw Refusal.Box("There is no such head.", "没有这个头像。");
        }

        CheckName(call, name);
        call.Database.Execute($"UPDATE accounts SET name = {name}, icon = {iconid} WHERE uid = {account.Uid}");
        call.Player.Name = name;
        return new { uid = account.Uid, sid = call.Text("sid"), name, iconid };
    }

    [Request]
    public static object SelectInitRole(Call call)
    {
        // The client counts the three starters from 1, and is answered with the character.
        Account account = call.Account;
        int role = Economy.Rules("starter_choices").ElementAtOrDefault(call.Number("side") - 1);
        if (account.Starter != 0 && account.Starter != role)
        {
            throw Refusal.Box("You have chosen your first player already.", "您已经选过初始球员了。");
        }

        if (role == 0)
        {
            throw Refusal.Box("You cannot begin with that player.", "不能选择这名球员。");
        }

        call.Database.Execute($"UPDATE accounts SET starter = {role} WHERE uid = {account.Uid}");
        call.World.Bank.Grant(account.Uid, $"character:{role}");
        return new { role };
    }

    /// <summary>Refuses a name that another has, or that would disturb the texts in which others see it.</summary>
    public static void CheckName(Call call, string name)
    {
        if (name.Length is 0 or > LongestName || name.Any(char.IsControl) || name.AsSpan().ContainsAny("<>[]{}\"\\"))
        {
            throw Refusal.Box($"A name has 1 to {LongestName} characters, and no brackets.", "昵称过长，或含有不能使用的字符。");
        }

        if (call.World.Accounts.FindByName(name) is { } owner && owner.Uid != call.Account.Uid)
        {
            throw Refusal.Box("Somebody else has that name.", "这个昵称已被使用。");
        }
    }
}
