using Sideline;

public sealed partial class LobbyRoadTests
{
    [Fact]
    public void A_player_buys_somebody_marks_him_dresses_another_and_takes_him_into_his_next_match()
    {
        Give("coin:3000|cash:200");
        _player.Click("MyPlayerBtn");
        CharacterCell Card(int id) => _player.See("All/List/Cells").GetAllInChildren<CharacterCell>()
            .First(card => card.Item.characterID == id);

        // Whom he has stands first, and the screen begins with the one who plays for him.
        _player.See("Info/Chosen");
        Card(4).Pick();
        int place = Card(4).DataIndex;
        _player.Click("Info/Go");
        _player.Click("Choices/First");
        _player.Click("NewPlayerPanel/Share");
        _player.Click("ShareWin/Window/Buttons/Ok");

        // The song is only silent while he speaks.
        AudioManager sounds = AudioManager.Instance;
        Assert.Equal((0f, true), (sounds.AudioSourceVolume, sounds.IfAuioPlaying));
        _player.Click("NewPlayerPanel/Ok");
        Assert.Equal(GlobalConfigureManager.SET_BACKGROUND_MUSIC_VOLUME, sounds.AudioSourceVolume);
        _player.WaitFor(() => UsersDataManager.instance.GetPlayerById(4) is not null && Card(4).Star.Active, "his star");
        _game.Settle();
        Assert.Equal(place, Card(4).DataIndex);

        Assert.Equal(Card(4).Item.control * 0.25f, Ko_GameMyCharacters.instance!.Ease.Value);
        Card(4).Mark();
        _player.WaitFor(
            () => UsersDataManager.instance.oftenUseList is [4] && Card(4).DataIndex == 0, "his place at the top");
        Card(5).Pick();
        Ko_GameMyCharacters.instance!.TryOn(CharacterDataManager.instance.GetSkinDataByID(1105)!);
        _player.Click("Info/Go");
        _player.Click("Choices/First");
        _player.Click("NewPlayerPanel/Ok");
        _player.See("Info/Bonus/Row");
        _player.Click("Info/Go");
        _player.See("Info/Chosen");
        _game.Settle();

        _player.Click("Frame/Back");
        OpenSetUp("One", "Easy");
        Assert.Equal([105u], Models("Own"));
        Assert.Equal(4, Scene.Find<Ko_GameThreeTrainingMode>()!.Choices.Object.GetInChildren<PlayerChoice>()!.Item.characterID);
    }

    [Fact]
    public void Who_plays_on_trial_can_be_kept_where_he_is_looked_at()
    {
        Give("character:4:1h|coin:3000");
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        Ko_GameMyCharacters.instance!.Choose(4);
        _player.Click("Info/Go");
        _player.WaitFor(() => Ko_GameMyCharacters.instance.GoWords.Text == Localization.Localize("PLAYERS_BUY"), "the offer");
        _player.Click("Info/Go");
        _player.Click("Choices/First");
        SeeWords("Hot Oven");
        _player.Click("NewPlayerPanel/Ok");
        _player.See("Info/Chosen");
    }

    [Fact]
    public void Whoever_is_looked_at_can_be_tried_out_on_an_empty_court()
    {
        CommonData.FunTag.Remove((int)FunTag.Single_Teach);
        Give("character:4");
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        Ko_GameMyCharacters.instance!.Choose(12);
        Assert.Null(Player.Seen("Model/Practice"));
        Ko_GameMyCharacters.instance!.Choose(4);
        _player.Click("Model/Practice");
        _player.WaitFor(() => Zanra.CharacterManager.Instance is not null && Zanra.Character.user is not null);
        Assert.Equal(ZanraLobby2Game.GameMode.TRAINING, ZanraLobby2Game.Instance.gameMode);
        Assert.Equal(4u, ZanraLobby2Game.Instance.characters[0].model);
    }

    [Fact]
    public void A_screen_that_opens_for_somebody_shows_his_card_however_far_down_he_stands()
    {
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        int last = Ko_GameMyCharacters.instance!.tempPlayerList[^1].characterID;
        _player.Click("Frame/Back");
        UIContextMgr.Push(new KoGameMyCharacterContext(last));
        SeeHisCard();
        LoadLobbyAnew(() => Ko_GameMyCharacters.instance);
        SeeHisCard();

        void SeeHisCard() => _player.WaitFor(() => Player.Seen("All/List/Cells")?.GetAllInChildren<CharacterCell>()
            .Exists(card => card.IsSelected) == true, "his card");
    }

    [Fact]
    public void Whoever_is_being_dressed_is_still_shown_after_another_scene()
    {
        Give("exp:300|character:4");
        _player.Click("MyPlayerBtn");
        _player.Click("Model/Ornaments");
        _player.Click("Model/Left");
        SeeWords(CharacterDataManager.instance.GetLocalName(4));

        LoadLobbyAnew(() => Ko_GamePlayerAccessory.instance);
        SeeWords(CharacterDataManager.instance.GetLocalName(4));
        _player.Click("List/Cells/Cell0");
        _player.WaitFor(() => UsersDataManager.instance.GetPlayerById(4)!.ornamentList is [1], "his ornament");
    }

    [Fact]
    public void A_player_reads_what_others_say_of_a_character_likes_it_and_says_something_himself()
    {
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        _game.Server.Join("Bob").Ask("SendEvaluation", $"playerid={Ko_GameMyCharacters.charID}&content=Quick%20hands");
        _player.Click("Info/Story");
        SeeWords("Quick hands");
        _player.Click("Comment0/Praise");
        _player.WaitFor(() => MyPlayerInfo.instance!.hotSlots[0].data is { isParise: true, pariseNum: 1 }, "his like");
        _player.Type("Comments/Write/Field", "My [sun]man");
        _player.Click("Comments/Write/Send");
        _player.WaitFor(() => MyPlayerInfo.instance!.hotSlots[1].data?.content == "My [sun]man", "what he said");
        Assert.False(MyPlayerInfo.instance!.hotSlots[1].Praise!.Interactable);
    }

    [Fact]
    public void Whose_trial_is_over_leaves_the_lobby_and_the_list_of_those_who_learn()
    {
        Give("character:17:1h");
        UsersDataManager account = UsersDataManager.instance;
        account.ShowLobbyCharacterID = 1017;
        _player.Click("MyPlayerBtn");
        _player.Click("Model/Skills");
        Assert.Equal([17, 2, 5], Learners());
        Assert.True(FunQueue.HasPlayer((int)ZanraLobby2Game.SelectPro.C));
        UsersDataManager.now_dt += 2 * 60 * 60;
        UIContextMgr.NotifyCurrentUIUpdate();
        Assert.Equal([2, 5], Learners());
        Assert.False(FunQueue.HasPlayer((int)ZanraLobby2Game.SelectPro.C));
        UIContextMgr.GotoRoot();
        _player.WaitFor(() => account.ShowLobbyCharacterID == 1002, "who stays");

        IEnumerable<int> Learners() => _player.See("Page/Heroes").GetAllInChildren<KoGameSkillHeroSlot>()
            .Where(cell => cell.Object.Active).Select(cell => cell.data.characterID);
    }

    [Theory]
    [InlineData("skin:1102:1d", "Pico gives back the look Rush Hour in 10 h.", "WELCOME GIFT")]
    [InlineData("character:30:1d", "Anvil leaves your team in 10 h.", "A NEW PLAYER")]
    public void Whose_trial_has_only_hours_left_is_told_so_once_and_can_keep_what_he_tries(
        string trial, string words, string way)
    {
        Give(trial);
        LookAway();
        Assert.Null(Player.Seen("SkinOutTimeWin"));
        LookAway(halfHours: 27);
        SeeWords(words);
        _player.Click("SkinOutTimeWin/Board/Buttons/Ok");
        SeeWords(way);
        _player.Press(Key.Escape);
        UIContextMgr.GotoRoot();
        LookAway();
        Assert.Null(Player.Seen("SkinOutTimeWin"));

        // The main screen may tell him at any moment: the hours pass while he is elsewhere.
        void LookAway(int halfHours = 0)
        {
            _player.Click("first/bag");
            _player.See("backpack/Tabs");
            _game.Server.Clock.Advance(TimeSpan.FromMinutes(30 * halfHours));
            UsersDataManager.now_dt += halfHours * 30 * 60;
            UIContextMgr.GotoRoot();
            _game.Settle();
            _game.Game.Play(1);
        }
    }

    [Fact]
    public void Who_comes_back_after_the_time_of_a_look_is_told_so_and_plays_in_his_own()
    {
        _game.Server.Peek(world => world.Bank.Grant(Uid, "character:17:1h|skin:1102:1h|skin:1105:1h"));
        _game.Server.Execute($"UPDATE characters SET skin = 1102 WHERE uid = {Uid} AND id = 2");
        _game.Server.Clock.Advance(TimeSpan.FromHours(2));
        _player.Click("Right/Settings");
        _player.Click("Buttons/LogOut");
        _player.Click("Buttons/Ok");
        _player.Click("Login/Enter");
        SeeWords("Waltz has left your team.");
        _player.Click("SkinOutTimeWin/Board/Buttons/Cancel");
        _player.Click("first/bag");
        _player.Click("Frame/Back");
        SeeWords("Pico has to give back the look Rush Hour.");
        _player.Click("SkinOutTimeWin/Board/Buttons/Ok");
        SeeWords("WELCOME GIFT");
        _player.Click("Frame/Back");

        // The other one's time was over in the same second.
        _player.Click("SkinOutTimeWin/Board/Buttons/Cancel");
        OpenSetUp("One", "Easy");
        Assert.Equal([2u], Models("Own"));
    }

    /// <summary>As after a match: the screen is the same, its view a new one.</summary>
    private void LoadLobbyAnew(Func<KoUIBehaviour?> view)
    {
        KoUIBehaviour? before = view();
        UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.FadeInOut);
        _player.WaitFor(() => view() is { } now && now != before, "the new screen");
    }
}
