using System.Numerics;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The first login: the player turns a ring of three characters and takes one.</summary>
[Patchable]
public sealed partial class ZanraGameInit : View
{
    public static ZanraGameInit? instance { get => field.OrNull(); set; }

    public Label txt_game_title = null!;
    public Label txt_btn_select_character = null!;

    /// <summary>The name of the forward, where a look shows it.</summary>
    public Label? txt_select_caracter_FName;

    /// <summary>The name of the guard, where a look shows it.</summary>
    public Label? txt_select_caracter_GName;

    public SceneObject obj_select_character = null!;
    public Camera cmr_character = null!;

    /// <summary>The forward, the guard and the centre.</summary>
    public ZanraGameStorySelectChracter[] zanraGameStorySelectChracter = [];

    public InitCharactreBaseInfo baseinfo = null!;
    public InitMultyRotaion initMultyRotation = null!;
    public SceneObject btn_OK = null!;

    private const int oldDepth = 2;
    private const int newDepth = 11;

    /// <summary>1 for the forward, 2 for the guard, 3 for the centre; 0 for nobody.</summary>
    private int int_select_id;

    private static UsersDataManager Account => UsersDataManager.instance;

    private static StoryRoll?[] Starters => [PublicGameData.FRoll, PublicGameData.GRoll, PublicGameData.CRoll];

    /// <summary>Sets the words in the player's language.</summary>
    public void InitUI()
    {
        txt_game_title.Text = Localization.Localize("GameInit01");
        txt_btn_select_name.Text = txt_btn_select_character.Text = Localization.Localize("ko_popWindow_OKBtn");
        txt_select_name_des.Text = Localization.Localize("GameInit02");
        txt_input_defalt.Text = Localization.Localize("GameInit03");
    }

    /// <summary>Shows the three characters.</summary>
    public void ShowCharacterSelect()
    {
        btn_OK.Active = obj_select_character.Active = cmr_character.Object.Active = true;
        btn_OK.Get<Touchable>()!.Steered = Turn;
        LoadCharacter();
    }

    /// <summary>Puts the characters on the ring, with the forward in front: he is the easiest to begin with.</summary>
    public void LoadCharacter()
    {
        foreach ((StoryRoll? starter, ZanraGameStorySelectChracter view) in Starters.Zip(zanraGameStorySelectChracter))
        {
            view.LoadCharacter(starter?.init_play_id ?? 0, starter?.action_animation ?? "");
        }

        initMultyRotation.GetRender();
        txt_select_caracter_FName?.Text = CharacterOf(PublicGameData.FRoll)?.characterName ?? "";
        txt_select_caracter_GName?.Text = CharacterOf(PublicGameData.GRoll)?.characterName ?? "";
        SetJien();
    }

    /// <summary>
    /// The ring has come to rest with a character in front: 1 the forward, 2 the guard, 3 the centre.
    /// </summary>
    public void Set_int_select_id(int value)
    {
        int_select_id = value;
        SetSelectID();
    }

    /// <summary>Lets the character in front show himself off, and the others wait.</summary>
    public void SetSelectID()
    {
        if (zanraGameStorySelectChracter.ElementAtOrDefault(int_select_id - 1) is { } chosen)
        {
            Array.ForEach(zanraGameStorySelectChracter, view => view.StopAni());
            chosen.PlayAni();
        }
    }

    /// <summary>Describes the forward.</summary>
    public void SetJien() => baseinfo.SetData(CharacterOf(PublicGameData.FRoll));

    /// <summary>Describes the guard.</summary>
    public void SetLuxi() => baseinfo.SetData(CharacterOf(PublicGameData.GRoll));

    /// <summary>Describes the centre.</summary>
    public void SetC() => baseinfo.SetData(CharacterOf(PublicGameData.CRoll));

    /// <summary>Takes the character in front. While the ring turns, nobody is.</summary>
    public void OnClickSlectCharacter()
    {
        if (int_select_id == 0)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("FIRST_CHOOSE_ONE"));
        }
        else if (initMultyRotation.GetIsFinishRotation())
        {
            SendSelectCharacter();
        }
    }

    /// <summary>Tells the server of the choice.</summary>
    public void SendSelectCharacter()
        => Ask(Http.SelectInitRole(Sid, int_select_id, callBack: SuccessGetInfo), asker: btn_OK.Get<Touchable>());

    /// <summary>The server has given the player his character.</summary>
    public void SuccessGetInfo(string text)
    {
        foreach (JToken detail in Reply.Details(text).Where(detail => detail.Has("role")))
        {
            UsersDataManager.isInit = 1;
            if (CharacterDataManager.instance.GetCharacterDataByID(detail.Int("role")) is { } character)
            {
                Account.playerList.Add(character);
            }
        }

        EnterLobby();
    }

    /// <inheritdoc cref="SetUserName.LogOut"/>
    public void LogOut() => KoPOPWindowUI.LogOut();

    public void SetCharacterCameraNewDepth() => cmr_character.Order = newDepth;

    public void SetCharacterCameraOldDepth() => cmr_character.Order = oldDepth;

    /// <inheritdoc/>
    protected override void OnCreated() => instance = this;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        InitUI();
        if (Account.playUserData.userName.Length == 0)
        {
            ShowNameSelect();
        }
        else if (UsersDataManager.isInit == 0)
        {
            ShowCharacterSelect();
        }
        else
        {
            EnterLobby();
        }
    }

    /// <summary>To the left and right the keys turn the ring: they begin on the button that takes who is in front.</summary>
    private bool Turn(Vector2 way)
    {
        if (way.X > 0)
        {
            initMultyRotation.OnClickRight();
        }
        else if (way.X < 0)
        {
            initMultyRotation.OnClickLeft();
        }

        return way.X != 0;
    }

    private static CharacterData? CharacterOf(StoryRoll? starter)
        => starter is null ? null : CharacterDataManager.instance.GetCharacterDataByID(starter.init_play_id);

    private static void EnterLobby()
        => UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.ProgressBar);
}
