using Sideline;

/// <summary>A slot for a rune. It opens at a level of the account.</summary>
public sealed class RuneSlot : Component
{
    public DrawingView Icon = null!;

    /// <summary>Says that a rune can be put in.</summary>
    public SceneObject Add = null!;
    public SceneObject Lock = null!;
    public Label Level = null!;

    private RuneSlotData? _data;
    private RuneData? _rune;
    private int _type;

    private bool IsOpen => _data?.level <= UsersDataManager.instance.playUserData.level;

    /// <summary>Where the picture of a kind of runes lies.</summary>
    internal static string PictureOf(int type)
        => $"assets/zanralobby/res2/images/runeicon/{Utile.LoadRuneIcon(type)}.png";

    public void SetData(RuneSlotData slot, int type)
    {
        (_data, _type) = (slot, type);
        UpdateUI();
    }

    public RuneSlotData? GetData() => _data;

    /// <summary>Shows it without a rune.</summary>
    public void UpdateUI() => SetRuneData(null);

    public void SetRuneData(RuneData? rune)
    {
        _rune = rune;
        Icon.Object.Active = rune is not null;
        (Add.Active, Lock.Active) = (IsOpen && rune is null, !IsOpen);
        Level.Text = IsOpen ? "" : string.Format(Localization.Localize("LOBBY_LEVEL"), _data?.level);
        if (rune is not null)
        {
            AssetBundleLoader.LoadSprite(PictureOf(rune.type), Icon);
        }
    }

    /// <summary>It was clicked.</summary>
    public void Press()
    {
        if (_data is null || ZanraGameRune.instance is not { } page)
        {
            return;
        }

        if (!IsOpen)
        {
            KoPOPWindowUI.instance.ShowOk(string.Format(
                Localization.Localize("RUNEINFO1"), RuneDataManager.GetNextSlotOpenLevel(_type, _data.pos)));
        }
        else if (_rune is not null)
        {
            page.runeInfo.SetData(_rune, this);
        }
        else
        {
            page.Choose(_data, _type);
        }
    }
}
