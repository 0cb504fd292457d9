using Sideline;
using RosterEntry = ZanraLobby2Game.CharacterInfo;
using RosterType = ZanraLobby2Game.CharacterType;

namespace Zanra;

/// <summary>Edits one player of the coming match.</summary>
public sealed partial class UISlotInfo : Component
{
    /// <summary>The model of who is new.</summary>
    public const uint FirstModel = 2;

    /// <summary>All that is hidden while there is no such player.</summary>
    public SceneObject Parts = null!;
    public DropDown typeDropdown = null!;
    public DropDown teamDropdown = null!;

    /// <summary>The character's name; the match gives its players their own.</summary>
    public Label nickName = null!;
    public DrawingView Head = null!;
    public UISkillView skillView = null!;

    private int index;

    private static UIDummyLobby Lobby => UIDummyLobby.Instance!;

    private RosterEntry? Entry => ZanraLobby2Game.Instance.characters.ElementAtOrDefault(index);

    /// <summary>A model's look; that of the first character if there is no such model.</summary>
    public static SkinData LookOf(uint model)
    {
        List<SkinData> looks = CharacterDataManager.skinList;
        return looks.Find(look => look.model == model) ?? looks.Find(look => look.model == FirstModel)!;
    }

    /// <summary>Takes a place in the record.</summary>
    public void SetCharacterCreateCmd(int index)
    {
        this.index = index;
        typeDropdown.SetOptions(Enum.GetNames<RosterType>());
        teamDropdown.SetOptions(["Home", "Away"]);
        skillView.Initialize(index);
        UpdateUI();
    }

    public void UpdateUI()
    {
        Parts.Active = Entry is not null;
        if (Entry is not { } entry)
        {
            return;
        }

        // Each control tells of its change, and what the others say then goes into the entry.
        (int type, int team) = ((int)entry.type - 1, (int)entry.team);
        typeDropdown.Value = type;
        teamDropdown.Value = team;
        SkinData look = LookOf(entry.model);
        AssetBundleLoader.LoadSprite(Utile.PortraitOf(look.id), Head);
        nickName.Text = CharacterDataManager.instance.GetLocalName(look.playerID);
        skillView.SetToggleListener(index);
    }

    public void OnSlotUIChanged()
    {
        if (Entry is { } entry)
        {
            entry.type = (RosterType)(typeDropdown.Value + 1);
            entry.team = (uint)teamDropdown.Value;
        }
    }

    /// <summary>Offers all looks.</summary>
    public void OnClickModel() => Lobby.models.Init(CharacterDataManager.skinList, (int)(Entry?.model ?? 0), look =>
    {
        Entry?.model = (uint)look.model;
        UpdateUI();
        Lobby.models.Close();
    });
}
