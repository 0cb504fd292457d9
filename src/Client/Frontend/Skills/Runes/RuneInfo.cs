using Sideline;

/// <summary>Says what a rune in a slot does, and takes it out.</summary>
public sealed class RuneInfo : Component
{
    /// <summary>All of it, which is seen while there is a rune.</summary>
    public SceneObject Slab = null!;
    public DrawingView Icon = null!;
    public Label Name = null!;
    public Label Words = null!;
    public Button TakeOff = null!;

    private RuneData? _rune;

    /// <summary>The slot in which it lies.</summary>
    private RuneSlot? _slot;

    /// <summary>Writes down what a rune is called, and what it adds.</summary>
    internal static void Describe(int id, Label name, Label words)
    {
        name.Text = RuneDataManager.GetBaseDataByID(id) is { } rune ? Localization.Localize(rune.name) : "";
        words.Text = WordsOf(id);
    }

    /// <summary>What a rune adds.</summary>
    internal static string WordsOf(int id) => RuneDataManager.GetBaseDataByID(id) is { } rune
        ? string.Format(Localization.Localize(rune.desc), rune.value, Localization.Localize($"BONUS{rune.rating}"))
        : "";

    public void SetDatEmpty()
    {
        (_rune, _slot) = (null, null);
        Slab.Active = false;
    }

    public void SetData(RuneData rune, RuneSlot slot)
    {
        (_rune, _slot) = (rune, slot);
        Object.Active = Slab.Active = true;
        ZanraGameRune.instance?.runeListObj.Active = false;
        AssetBundleLoader.LoadSprite(RuneSlot.PictureOf(rune.type), Icon);
        Describe(rune.dataid, Name, Words);
    }

    /// <summary>Takes the rune out of its slot.</summary>
    public void OnClickTakeOff()
    {
        if (_rune is null)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("RUNEINFO2"));
            return;
        }

        View.Of(this)?.Ask(
            HttpModule.instance.TakeOffRune(UsersDataManager.instance.playUserData.sid, _rune.insid),
            _ =>
            {
                ZanraGameRune.instance?.ShowRuneList();
                _slot?.UpdateUI();
                SetDatEmpty();
            },
            asker: TakeOff);
    }
}
