/*
 * Runs short Lua snippets against LuaUtil, the helper class that scripts call, and compares their
 * results as text. The constructor installs Lua helpers that the data rows share. Each row then
 * goes through ScriptGame.Say, which runs it under pcall, joins the results with commas and gives
 * "fails" when the snippet raises, so conversions and errors are checked the same way. Rows on
 * records and game data need lists or tables filled in first, and the tests at the end drive time,
 * a dialog box and a device browser through the game.
 */
using Sideline;

public sealed class LuaUtilTests : IDisposable
{
    private readonly ScriptGame _game = new();

    /// <summary>
    /// These helpers are globals, so they must exist before a row runs. all joins the items with
    /// spaces and shows a null item as "nil". parsed returns right after ParseJson, so it works
    /// only because the callback is run before ParseJson returns; a callback given null leaves nil.
    /// </summary>
    public LuaUtilTests() => _game.Do("""
        U = LuaUtil
        Int, Text = import "System.Int32", import "System.String"
        function all(items)
          local words = {}
          U.IEnumerableForeach(items, function(item) words[#words + 1] = tostring(item) end)
          return table.concat(words, " ")
        end
        function parsed(json) local value U.ParseJson(json, function(it) value = it end) return value end
        function kind(value) return value:GetType().Name end
        """);

    /// <summary>
    /// An array is sized by the number of pairs in the table: { [1] = 5, [3] = 9 } has two, so it
    /// gives 5 and 0, and the 9 is lost. MakeIntArray rounds halves to the even number (1.5 and 2.5
    /// both give 2), while ListAdd cuts off the fraction (-2.9 gives -2) and ListInsert keeps it.
    /// ListFindIndex accepts only true as a match, not 1, and ListForeach stops at true. In
    /// GetMailTitle a Chinese character counts 2: with limit 4, "a一二" reaches 5, and the character
    /// that crosses the limit is kept.
    /// </summary>
    [Theory]
    [InlineData("return all(U.MakeArrayList { 10, 20, 30, x = 1 })", "10 20 30 nil")]
    [InlineData("return all(U.MakeIntArray { [1] = 5, [3] = 9 })", "5 0")]
    [InlineData("return all(U.MakeIntArray { 1.5, 2.5, '7' })", "2 2 7")]
    [InlineData(
        "return U.MakeList {}, U.MakeArray { x = 1 }, U.MakeArrayList(nil), #U.MakeListWithType(Text, {})",
        "nil,nil,nil,0")]
    [InlineData("return kind(U.MakeArray { 'a', 'b' }), #U.MakeArrayWithType(Int, 3)", "String[],3")]
    [InlineData("return U.MakeList { 'a', 1 }", "fails")]
    [InlineData("return U.MakeArray { 1, x = 2 }", "fails")]
    [InlineData("return U.MakeArrayWithType({ 1 }, Int)", "fails")]
    [InlineData(
        "local l = U.MakeArrayList {} U.ListAdd(l, 2.9) U.ListAdd(l, -2.9) U.ListInsert(l, 0, 2.9) return all(l)",
        "2.9 2 -2")]
    [InlineData(
        "local l = U.MakeIntListWithType { 3 } U.ListRemove(l, 3) return U.ListContains(l, 3), U.ListCount(l)",
        "true,1")]
    [InlineData("return U.ListContains(U.MakeIntListWithType { 3 }, 2.5)", "fails")]
    [InlineData(
        "return U.ListFindIndex(U.MakeIntArray { 4, 5, 6 }, function(n) if n == 6 then return true end return 1 end)",
        "2")]
    [InlineData(
        "local n = 0 U.ListForeach(U.MakeIntArray { 4, 5, 6 }, function(i) n = n + 1 return i == 5 end) return n",
        "2")]
    [InlineData("local d = U.CreateHashTable() U.DictionaryAdd(d, 5, 7.9) U.DictionarySet(d, 'a', 7.9) "
        + "return U.DictionaryGet(d, 5), U.DictionaryGet(d, 'a'), U.DictionaryGet(d, 6)", "7,7.9,nil")]
    [InlineData("local d = U.CreateHashTable() U.DictionaryAdd(d, 5, 1) U.DictionaryAdd(d, 5, 1)", "fails")]
    [InlineData("local d = import('UsersDataManager').instance.skinDateDictionary U.DictionarySet(d, 1, 8) "
        + "U.DictionarySet(d, 2, 9) "
        + "local n = 0 U.DictionaryForeach(d, function(k, v) n = n + k * v return true end) return n", "26")]
    [InlineData("return U.DictionaryFirst(U.CreateHashTable()).Key", "nil")]
    [InlineData(
        "return all(U.Split('a;;bx', ';x')), U.GetHashCode('abc'), U.FormatStingNO(1234567)",
        "a  bx,96354,1,234,567")]
    [InlineData("return all(U.ConvertType({ 2.5, '1', 2.5 }, { Int, Int }))", "2 1 2.5")]
    [InlineData(
        "return U.GetMailTitle('a一二三四五六七八九十', 9), U.GetMailTitle('a一二三四五', 4), U.GetMailTitle('ab', 2)",
        "a一二三四...,a一二...,ab")]
    [InlineData("local got U.InvokeAction_Int(U.GetAction_Int(function(n) got = n end), 4) return got", "4")]
    [InlineData("return U.GetHqSocket_CallBackData(print) == U.GetHqSocket_CallBackData(print)", "false")]
    [InlineData("U.InvokeAction(U.GetAction(nil))", "fails")]
    [InlineData("return U.FileExists('')", "false")]
    public void Containers_texts_and_delegates(string code, string expected) => Assert.Equal(expected, _game.Say(code));

    /// <summary>
    /// Writing: whole numbers lose their fraction part, 1e12 is capped at 2147483647, tables and
    /// functions as values are left out, and a number under a numeric key raises. Reading: arrays
    /// are indexed from 1 and keep their holes, so [1,null,3] has 3 at index 3; of a repeated key
    /// the last value wins; a text that looks like a date stays text. Nesting of 200 is accepted,
    /// while unclosed text or a second value after the first raises.
    /// </summary>
    [Theory]
    [InlineData("return U.ParseLuaTable(nil), U.ParseLuaTable { {}, f = print }", "{},{}")]
    [InlineData(
        "return U.ParseLuaTable { a = 2.0 }, U.ParseLuaTable { a = -1.5 }, U.ParseLuaTable { a = 0.00001 }",
        """{"a":2},{"a":-1.5},{"a":1E-05}""")]
    [InlineData("return U.ParseLuaTable { a = 1e12 }, U.ParseLuaTable { a = true }", """{"a":2147483647},{"a":true}""")]
    [InlineData("""return U.ParseLuaTable { a = '"\né/' }""", """{"a":"\"\n\u00E9/"}""")]
    [InlineData("return U.ParseLuaTable { 10 }", "fails")]
    [InlineData(
        """local t = parsed '{"a":[1,null,3],"b":null,"c":1,"c":"x"}' return t.a[1], t.a[2], t.a[3], t.b, t.c""",
        "1,nil,3,nil,x")]
    [InlineData("""return parsed 'null', parsed '', parsed '"2020-01-01T00:00:00"'""", "nil,nil,2020-01-01T00:00:00")]
    [InlineData("return type(parsed(('['):rep(200) .. (']'):rep(200)))", "table")]
    [InlineData("return parsed(('['):rep(100000))", "fails")]
    [InlineData("return parsed '{\"a\":1'", "fails")]
    [InlineData("return parsed '1 2'", "fails")]
    [InlineData(
        "local S = import 'Specimen' U.FieldInfoSetValue(typeof(S):GetField('Count'), nil, 2.5, Int) return S.Count",
        "2")]
    public void Json(string code, string expected) => Assert.Equal(expected, _game.Say(code));

    /// <summary>
    /// Page 8 selects the ShopPrerogativeInfo subclass, page 7 the base class. Filling a record a
    /// second time appends to its lists, hence 10 20 10 20. An id of 3.5 rounds to 4, and a number
    /// given as name leaves it empty. A flag must be a real boolean, so isReady = 0 raises, as does
    /// a time of 2 ^ 31, one more than an int holds. Two trainings with the same projectid raise
    /// too. In the character row, skills sorted by the first call still show in the result of the
    /// second.
    /// </summary>
    [Theory]
    [InlineData(
        "return kind(U.LuaTable2ShopBaseInfo(item { page = 8 })), kind(U.LuaTable2ShopBaseInfo(item { page = 7 }))",
        "ShopPrerogativeInfo,ShopBaseInfo")]
    [InlineData("local t = item { sell_coins = { 10, 20 }, id = 3.5, name = 1 } local r = U.LuaTable2ShopBaseInfo(t) "
        + "U.FillShopBaseInfoWithLuaTable(r, t) return all(r.sell_coins), r.ID, r.name, r.gowaytab.tab",
        "10 20 10 20,4,,2")]
    [InlineData("return U.LuaTable2ShopBaseInfo {}", "fails")]
    [InlineData(
        "return U.LuaTable2FriendData(friend { friendType = 1 }).friendType, U.LuaTable2FriendData(nil)",
        "GameFriend,nil")]
    [InlineData("return U.LuaTable2FriendData(friend { isReady = 0 })", "fails")]
    [InlineData("return U.LuaTable2FriendData(friend { last_send_time = 2 ^ 31 })", "fails")]
    [InlineData("local p = U.LuaTable2TeamUserData { mvp = 3, heroList = { { playerId = 5 } }, matchGameList = {}, "
        + "recentGameList = {} } "
        + "return p.MVPNum, p.heroList[0].heroID", "3,5")]
    [InlineData(
        "local r = U.FillRewardDataWithLuaTable({ { type = 1, value = 50 } })[0] return r.RewardType, r.RewardValue",
        "COIN,50")]
    [InlineData("U.LuaTable2CharacterData { skill_slots = { { id = 18 }, { id = 10010 }, { id = 7 } } } "
        + "local c = U.LuaTable2CharacterData { id = 2 } return all(c.equipSkills), all(c.equipFancySkills), "
        + "#c.skillSlotsList", "18,10010,1")]
    [InlineData("return U.LuaTable2CharacterData { train_list = { { projectid = 1 }, { projectid = 1 } } }", "fails")]
    [InlineData(
        "U.RestCrestDataForPVE { { ctype = '4', value = 1.5 } } return import('CommonData').c_crestlist[0].value",
        "1.5")]
    public void Records(string code, string expected)
    {
        // The lists know 18 and 10010 but not 7. The three slots of the character row therefore
        // end as 18 in equipSkills and 10010 in equipFancySkills, and 7 is in neither.
        SkillDataManager.instance.skillList = [new SkillData(18)];
        SkillDataManager.instance.fancySkillList = [new SkillData(10010) { type = SkillData.Style }];
        // Rows state only the fields they vary; the others are found through __index. The
        // conversion therefore has to read fields with ordinary indexing, as a raw read would miss
        // the defaults. An item table without them raises, as the row with {} shows.
        _game.Do("""
            local function with(defaults)
              return function(t) return setmetatable(t, { __index = defaults }) end
            end
            item = with {
              rewardDataList = {}, sell_coins = {}, sell_cashs = {}, sell_diamonds = {}, label_list = {},
              label_value_list = {},
              paymentTypeList = {}, paymentList = {}, supportPaymentTypeList = {}, gowaytab = { tab = 2 },
            }
            friend = with { isOnline = true, isGrayAdd = false, isGetNearly = false, isReady = false }
            """);
        Assert.Equal(expected, _game.Say(code));
    }

    /// <summary>
    /// Skill 200209 belongs to group 209 at level 3, and the group's quality 2 names 209 as its
    /// predecessor. An unknown id gives group 0 and level 1. A SkillHandleCtrl without the needed
    /// function is tolerated and gives nil or 0, but a function that returns nothing raises.
    /// GameMode stays -1 until a match context is on top, then is 62, or 63 for a custom game. The
    /// formation row folds repeated x into one, so the number of teams does not matter, but a team
    /// without a third player would show as "-".
    /// </summary>
    [Theory]
    [InlineData("return U.SkillGroupById(200209), U.SkillLevelById(200209), U.SkillTypeById(200209)", "209,3,1")]
    [InlineData(
        "return U.SkillTypeById(10010), U.SkillTypeById(20000), U.SkillGroupById(99999), U.SkillLevelById(99999)",
        "2,3,0,1")]
    [InlineData("return SkillHandleCtrl.GetPlayerSkillDataByGroupIDAndQuality(209, 2).preSkillId", "209")]
    [InlineData("return #SkillHandleCtrl.PlayerSuitableSkillTable(2) > 3", "true")]
    [InlineData("return U.SkillFragRelativeSkillIcon(100209), U.SkillFragRelativeSkill(100209), "
        + "U.SkillFragRelativeSkill(99999)", "209,100209,0")]
    [InlineData("SkillHandleCtrl = {} return U.SkillFragInfo(1), U.SkillFragRelativeSkill(1)", "nil,0")]
    [InlineData("SkillHandleCtrl.GetPlayerSkillGroupById = function() end return U.SkillGroupById(1)", "fails")]
    [InlineData(
        "local row = Config.GameRank.configs[21] return row.icon, row.rank_list, Config.GameRank.configs[99]",
        "1,3,nil")]
    [InlineData("return U.GetSkinDataByCharacterID(2).playerID, U.GetCharacterIDBySkinID(1), "
        + "U.GetCharacterDataByID(2).characterID", "2,-1,2")]
    [InlineData(
        "local before = U.SkinIsForever(7) U.SkinDateAdd(7, 0) return before, U.SkinIsForever(7)",
        "false,true")]
    [InlineData("return U.GetHeroDataLevelTable('pg'), U.GetLevelHeroAttributeDictionary('1', 1)", "nil,nil")]
    [InlineData("return U.TranslateGameMode(5), U.TranslateGameMode(4), U.GameMode", "MULTI_2ON2,MULTI_2ON2,-1")]
    [InlineData("import('UIContextMgr').PushNewContextOnPeek(import('ZanraGameThreeMatchReadyContext')()) "
        + "U.TranslateGameMode(3) "
        + "local data = import 'PublicGameData' data.teamId = 5 local party = U.GameMode data.IsCustomMode = true "
        + "return party, U.GameMode", "62,63")]
    [InlineData("local n = '' U.LoadTrainingFormation(1, function(team) n = n .. (team.player3 > 0 and 'x' or '-') "
        + "end, "
        + "function() n = n .. '.' end) return (n:gsub('x+', 'x'))", "x.")]
    [InlineData("""local user = import('UsersDataManager').instance.playUserData local before = user.coin """
        + """ZanraLuaFuncUtil.GetRewards '[{"detail":{"rewards":[{"type":1,"key":0,"value":50}]}}]' """
        + """return user.coin - before""", "50")]
    public void The_games_data(string code, string expected)
    {
        // Loads the game's tables before the snippet runs, as the rows look up skills, ranks,
        // skins and formations in them.
        Quorra.GameManager.Instance!.LoadPreText();
        Assert.Equal(expected, _game.Say(code));
    }

    [Fact]
    public void A_delay_ends_with_its_object_and_never_comes_at_once()
    {
        // The two callbacks add 1 and 10, so the sum tells which of them ran. The second object is
        // only made inactive, not destroyed, and that alone must stop its delay.
        _game.Do("""
            n = 0
            stays, goes = import("SceneObject")("stays"), import("SceneObject")("goes")
            U.DelayExecute(function() n = n + 1 end, stays.Transform, 0)
            U.DelayExecute(function() n = n + 10 end, goes.Transform, 0.1)
            goes.Active = false
            """);
        // Even a delay of 0 must not call back from inside DelayExecute.
        Assert.Equal(0.0, _game.Do("return n"));
        // Runs past the 0.1 seconds of the second delay, so a callback that had survived would
        // make the sum 11.
        _game.Run(0.2);
        Assert.Equal(1.0, _game.Do("return n"));
    }

    [Fact]
    public void A_second_box_only_changes_the_title_and_a_second_listener_replaces_the_first()
    {
        // The second box is asked for while the first is still open. The button is clicked before
        // OK is pressed, which fixes the order of the words in said.
        _game.Do("""
            said = ""
            U.ShowPopWinOKCancel("first", function() said = said .. "ok " end, nil)
            U.ShowWinOK("second", "title", function() said = said .. "second " end)
            button = import("SceneObject")("button"):Add(import "Button")
            U.SetButtonListener(button, function() said = said .. "old " end)
            U.SetButtonListener(button, function() said = said .. "new " end)
            button:Click()
            U.ShowTipFloat("nobody sees this")
            """);
        KoPOPWindowUI box = KoPOPWindowUI.instance;
        // The message stays that of the first call, while the title comes from the second.
        Assert.Equal(("first", "title"), (box.msgLabel.Text, box.titleText.Text));
        box.onPressOk();
        // "second " would appear if the later call had replaced the OK action, and "old " if the
        // listeners had added up.
        Assert.Equal("new ok ", _game.Do("return said"));
    }

    [Fact]
    public void The_device_opens_web_addresses_alone_and_fails_on_what_it_does_not_know()
    {
        List<string> opened = [];
        // Puts a recorder in place of the browser, so the test sees each address that gets through
        // and nothing is opened.
        _game.Engine.Browser = address => opened.Add(address.AbsoluteUri);
        _game.Do("U.PlayStreamingVideo('http://localhost/a.m3u8') U.PlayStreamingVideo('file:///bin/sh')");
        // The file address is dropped without an error, as the snippet ran to its end.
        Assert.Equal(["http://localhost/a.m3u8"], opened);

        _game.Do("Device = import 'DeviceObject' uri = Device('android.net.Uri')");
        // parse is answered as a static call and hands the text back; the same name called on an
        // instance raises.
        Assert.Equal("x", _game.Say("return U.JavaObjectCallStaticWithReturnType(uri, Device, 'parse', 'x')"));
        Assert.Equal("fails", _game.Say("return U.JavaObjectCallWithReturnType(uri, Device, 'parse', 'x')"));
    }

    public void Dispose() => _game.Dispose();
}
