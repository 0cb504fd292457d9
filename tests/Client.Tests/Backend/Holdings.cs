using BackEnd;

/// <summary>What the user has, line by line: as the game shows it, and as the back end has stored it.</summary>
internal static class Holdings
{
    private static readonly string[] s_marks = ["new_mail", "new_friend", "quest_complete", "_loginRed", "new_note"];

    private static UsersDataManager Shelf => UsersDataManager.instance;

    public static string[] Shown()
    {
        UserData user = Shelf.playUserData;
        return
        [
            $"{user.coin} coins, {user.cash} gems",
            $"level {user.level}, {user.exp} experience",
            $"{user.nameCard} name cards, {user.playerFrag} and {user.skinFrag} pieces",
            $"twice the coins {(UsersDataManager.double_coint_count, UsersDataManager.double_coint_dt)}",
            $"twice the experience {(UsersDataManager.double_exp_count, UsersDataManager.double_exp_dt)}",
            .. Shelf.playerList.Select(
                each => $"character {each.characterID}: {each.exp} experience, wears {each.skin}, until {each.end_time}")
                .Order(),
            .. Shelf.playerList.Select(
                each => $"character {each.characterID} plays {string.Join(' ', each.equipSkills.Concat(each.equipFancySkills))}")
                .Order(),
            .. Shelf.skinList.Select(id => $"skin {id} until {Shelf.skinDateDictionary.GetValueOrDefault(id)}").Order(),
            .. Shelf.backpackList.GroupBy(item => item.id)
                .Select(stacks => $"{stacks.Sum(item => item.RewardValue)} of item {stacks.Key}").Order(),
            $"friends {string.Join(' ', Shelf.friendList.Select(friend => friend.uid).Order())}",
            $"new mail {UsersDataManager.newMailCount}, friends {UsersDataManager.newFriendCount}, "
                + $"notes {UsersDataManager.newNoteCount}",
            $"new quests {UsersDataManager.IsShowQuestNew}, login {UsersDataManager.IsShowActivityProfitLoginNew}",
        ];
    }

    /// <summary>Characters that the game has not asked for yet are none that it could have wrong.</summary>
    public static string[] Stored(World world)
    {
        int uid = Shelf.playUserData.uid;
        int asked = Shelf.playerList.Count > 0 ? uid : 0;
        Account account = world.Accounts.Get(uid);
        object[] marks = [.. s_marks.Select(mark => world.News.Of(uid).GetValueOrDefault(mark) ?? 0)];
        return
        [
            $"{account.Coin} coins, {account.Cash} gems",
            $"level {account.Level}, {account.Exp} experience",
            $"{world.Bank.Count(uid, Reward.NameCard)} name cards, {world.Bank.Count(uid, Reward.CharacterFragment)} "
                + $"and {world.Bank.Count(uid, Reward.SkinFragment)} pieces",
            $"twice the coins {world.Bank.DoublingOf(uid, isExperience: false)}",
            $"twice the experience {world.Bank.DoublingOf(uid, isExperience: true)}",
            .. world.Database.All(
                $"SELECT id, exp, skin, until FROM characters WHERE uid = {asked}",
                row => $"character {row[0]}: {row[1]} experience, wears {row[2]}, until {row[3]}").Order(),
            .. world.Database.All($"SELECT id FROM characters WHERE uid = {asked}", row => row.GetInt32(0))
                .Select(character => (character, Skills: world.Database.All(
                    $"SELECT skill FROM skill_slots WHERE uid = {uid} AND character = {character} AND skill > 0 ORDER BY is_fancy, pos",
                    row => row.GetInt32(0))))
                .Select(each => $"character {each.character} plays {string.Join(' ', each.Skills)}")
                .Order(),
            .. world.Database.All(
                $"SELECT id, until FROM skins WHERE uid = {asked}", row => (Id: row.GetInt32(0), Until: row.GetInt64(1)))
                .Concat(world.Database.All(
                    $"SELECT id, until FROM characters WHERE uid = {asked}",
                    row => (Id: OwnSkinOf(row.GetInt32(0)), Until: row.GetInt64(1))))
                .Select(skin => $"skin {skin.Id} until {skin.Until}").Order(),
            .. world.Database.All(
                $"SELECT count, id FROM items WHERE uid = {asked} AND count > 0", row => $"{row[0]} of item {row[1]}")
                .Order(),
            $"friends {string.Join(' ', world.Friends.Of(asked).Order())}",
            $"new mail {marks[0]}, friends {marks[1]}, notes {marks[4]}",
            $"new quests {marks[2]}, login {marks[3]}",
        ];
    }

    private static int OwnSkinOf(int character)
        => CharacterDataManager.instance.GetFirstSkinData(character)?.id ?? 0;
}
