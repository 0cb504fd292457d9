using BackEnd;

/// <summary>What the user has, line by line: as the game shows it, and as the back end has stored it.</summary>
internal static class Holdings
{
    /// <summary>A game that has not read the catalogue knows no looks.</summary>
    private const int UnknownSkin = 0;

    private static readonly string[] s_marks = ["new_mail", "new_friend", "quest_complete", "_loginRed", "new_note", "player_new"];

    private static UsersDataManager Shelf => UsersDataManager.instance;

    private static List<FirstWinBoxRewardDto> Boxes => FirstWinBoxRewardHanlder.instance.firstWinRewardList;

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
            $"new quests {UsersDataManager.IsShowQuestNew}, login {UsersDataManager.IsShowActivityProfitLoginNew}, "
                + $"players {UsersDataManager.IsShowPlayerNew}",
            $"{user.userName} with head {Shelf.headID} in frame {Shelf.headFrame}",
            $"favourites {string.Join(' ', Shelf.oftenUseList)}",
            .. Shelf.playerList.Where(each => each.ornamentList.Count > 0)
                .Select(each => $"character {each.characterID} has on {string.Join(' ', each.ornamentList.Order())}").Order(),
            .. Shelf.LearnedSkillDic.Values.SelectMany(each => each.skillLearnedList.Concat(each.fancySkillLearnedList)
                .Select(skill => $"character {each.playerID} knows {skill}")).Order(),
            .. Shelf.skinList.Where(id => CharacterDataManager.instance.GetSkinDataByID(id)?.skinIndex != SkinData.First)
                .Select(id => $"skin {id} has bonus {CharacterDataManager.instance.GetSkinDataByID(id)?.attr}").Order(),
            .. RuneDataManager.ownRuneList.Where(rune => rune.pos > 0)
                .Select(rune => $"rune {rune.dataid} lies in {rune.pos}").Order(),
            $"bought runes {string.Join(' ', RuneDataManager.Offers.Where(rune => RuneDataManager.Owns(rune.id)).Select(rune => rune.id))}",
            .. Shelf.GuideRewardDic.Values.Where(step => step.status == 1).Select(step => $"took guide/tutorial/{step.step}")
                .Concat(GameActivityDataManager.instance.guideRewardReceiveIDList.Select(id => $"took guide/tips/{id}"))
                .Concat(Boxes.Where(box => box.IsReceived).Select(box => $"took wins/{box.Id}"))
                .Concat(Shelf.finishAchieveID.Where(grade => grade.get_reward == 1).Select(grade => $"took feat/{grade.id}"))
                .Concat(PublicGameData.StoryFinishedList?.SelectMany(chapter => chapter.receiveStarList
                    .Select(box => $"took story/{chapter.serverpart}/{box.star}")) ?? []).Order(),
            $"wears title {user.gTitle} of {string.Join(' ', Shelf.titles)}",
            Shelf.Club is not { } club ? "no club" : $"club {club.id}: {club.notice} {club.applyNum} wait, members "
                + string.Join(' ', club.clubMememberList.Select(member => (member.uid, member.power)).Order())
                + $", {club.chests.Count(chest => chest.status == ClubChest.Taken)} chests taken",
            $"mentors {string.Join(' ', MentorDataManager.Own.Select(mentor => $"{mentor.Insid}:{mentor.Id}"))}",
            .. MentorDataManager.Pages.Select(page =>
                $"pair {page.Number} \"{page.Name}\": {page.Coach} {page.Assistant}, {(page.Number == MentorDataManager.Page ? 1 : 0)}"),
            .. UsersDataManager.toolInfoList.Where(item => item.limited_time > 0)
                .Select(item => $"bought {item.limited_time} of offer {item.ID} today").Order(),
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
                .Where(skin => skin.Id != UnknownSkin).Select(skin => $"skin {skin.Id} until {skin.Until}").Order(),
            .. world.Database.All(
                $"SELECT count, id FROM items WHERE uid = {asked} AND count > 0", row => $"{row[0]} of item {row[1]}")
                .Order(),
            $"friends {string.Join(' ', world.Friends.Of(asked).Order())}",
            $"new mail {marks[0]}, friends {marks[1]}, notes {marks[4]}",
            $"new quests {marks[2]}, login {marks[3]}, players {marks[5]}",
            $"{account.Name} with head {account.Icon} in frame {account.Frame}",
            $"favourites {string.Join(' ', world.Database.All(
                $"SELECT character FROM marks WHERE uid = {asked} ORDER BY rowid", row => row.GetInt32(0)))}",
            .. world.Database.All(
                $"SELECT character, id FROM ornaments WHERE uid = {asked} ORDER BY id",
                row => (Character: row.GetInt32(0), Id: row.GetInt32(1)))
                .GroupBy(each => each.Character, each => each.Id)
                .Select(each => $"character {each.Key} has on {string.Join(' ', each)}").Order(),
            .. world.Database.All(
                $"SELECT character, id FROM skills WHERE uid = {(Shelf.LearnedSkillDic.Count > 0 ? uid : 0)}",
                row => $"character {row[0]} knows {row[1]}").Order(),
            .. world.Database.All(
                $"SELECT id, attribute FROM skins WHERE uid = {asked}", row => (Id: row.GetInt32(0), Bonus: row.GetInt32(1)))
                .Select(skin => $"skin {skin.Id} has bonus {(skin.Bonus > 0 ? skin.Bonus : UsualBonusOf(skin.Id))}").Order(),
            .. world.Database.All(
                $"SELECT id, pos FROM runes WHERE uid = {(RuneDataManager.ownRuneList.Count > 0 ? uid : 0)}",
                row => $"rune {row[0]} lies in {row[1]}").Order(),
            "bought runes " + string.Join(' ', world.Database.All(
                $"SELECT id FROM crests WHERE uid = {(RuneDataManager.ownRuneList.Count > 0 ? uid : 0)} ORDER BY id",
                row => row.GetInt32(0))),
            .. world.Database.All($"SELECT what FROM claims WHERE uid = {uid}", row => row.GetString(0))
                .Where(claim => IsKnown(claim, $"wins/{world.Today.Number}/"))
                .Select(claim => $"took {claim.Replace($"/{world.Today.Number}/", "/", StringComparison.Ordinal)}").Order(),
            $"wears title {world.Database.Number($"SELECT id FROM titles WHERE uid = {uid} AND is_worn")} of "
                + string.Join(' ', world.Database.All(
                    $"SELECT id FROM titles WHERE uid = {(Shelf.finishAchieveID.Count > 0 ? uid : 0)} ORDER BY id",
                    row => row.GetInt32(0))),
            world.Clubs.Of(asked) is not { } place ? "no club" : world.Database.Find(
                $"""
                SELECT notice, (SELECT count(*) FROM club_wishes WHERE club = clubs.id) FROM clubs WHERE id = {place.Club}
                """,
                row => $"club {place.Club}: {row[0]} {(place.IsOfficer ? row[1] : 0)} wait, members ")
                + string.Join(' ', world.Database.All(
                    $"SELECT uid, power FROM club_members WHERE club = {place.Club} ORDER BY uid",
                    row => (row.GetInt32(0), row.GetInt32(1))))
                + $", {world.Database.Number($"SELECT count(*) FROM claims WHERE uid = {uid} AND what LIKE 'club_chest/%'")} chests taken",
            $"mentors {string.Join(' ', world.Database.All(
                $"SELECT insid, id FROM mentors WHERE uid = {(MentorDataManager.Own.Count > 0 ? uid : 0)} ORDER BY insid",
                row => $"{row[0]}:{row[1]}"))}",
            .. world.Database.All(
                $"SELECT * FROM mentor_pages WHERE uid = {(MentorDataManager.Own.Count > 0 ? uid : 0)} ORDER BY page",
                row => $"pair {row["page"]} \"{row["name"]}\": {row["coach"]} {row["assistant"]}, {row["is_chosen"]}"),
            .. world.Database.All(
                $"SELECT count, offer FROM purchases WHERE uid = {uid} AND day = {world.Today.Number}",
                row => (Count: row.GetInt32(0), Offer: row.GetInt32(1)))
                .Where(each => UsersDataManager.toolInfoList.Exists(
                    item => item.ID == each.Offer && item.LeftToday < int.MaxValue))
                .Select(each => $"bought {each.Count} of offer {each.Offer} today").Order(),
        ];
    }

    /// <summary>Whether the game has asked for claims of this kind.</summary>
    private static bool IsKnown(string claim, string boxesOfToday)
        => claim.StartsWith("guide/", StringComparison.Ordinal) ? Shelf.GuideRewardDic.Count > 0
            : claim.StartsWith(boxesOfToday, StringComparison.Ordinal) ? Boxes.Count > 0
            : claim.StartsWith("feat/", StringComparison.Ordinal) ? Shelf.finishAchieveID.Count > 0
            : claim.StartsWith("story/", StringComparison.Ordinal) && PublicGameData.StoryFinishedList is not null;

    private static int UsualBonusOf(int skin) => CharacterDataManager.instance.GetSkinDataByID(skin)?.attr_defaut ?? 0;

    private static int OwnSkinOf(int character)
        => CharacterDataManager.instance.GetFirstSkinData(character)?.id ?? UnknownSkin;
}
