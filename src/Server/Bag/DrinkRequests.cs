namespace BackEnd;

/// <summary>The drinks in the bag, each of which gives one character experience.</summary>
public static class DrinkRequests
{
    private const int Drink = 13;

    private static readonly Table s_potions = Table.Of("potions");
    private static readonly Table s_items = Table.Of("items");

    [Request]
    public static Receipt UseExpPotion(Call call)
    {
        (int uid, int playerid, int potionkey) = (call.Account.Uid, call.Number("playerid"), call.Number("potionkey"));
        CharacterRequests.RequireHeld(call, playerid);
        if (s_potions.Find("id", potionkey) is not { } potion
            || s_items.Rows.FirstOrDefault(row => (row.Number("type"), row.Number("key")) == (Drink, potionkey)) is not { } item)
        {
            throw Refusal.Toast("There is no such drink.", "没有这种饮料。");
        }

        (int level, int needed) = (SkillRequests.LevelOf(call, playerid), potion.Number("level"));
        if (level < needed)
        {
            throw Refusal.Toast($"It is for players from level {needed} on.", $"球员达到{needed}级才能饮用。");
        }

        if (level == Economy.HighestCharacterLevel)
        {
            throw Refusal.Toast("This player has nothing left to learn from it.", "这名球员已经满级。");
        }

        call.World.Bank.Charge(uid, $"item:{item.Number("id")}:1");
        return call.World.Bank.Grant(uid, $"character_exp:{playerid}:{potion.Number("exp")}")
            .With(new { playerid, potionkey });
    }
}
