/*
 * Shows a rune with its picture and texts. A click asks the server to put it into the slot chosen
 * on the page, which then lists its runes anew.
 */
using Sideline;

/// <summary>A rune that lies in no slot.</summary>
public sealed class RightRuneSlot : ScrollableCell<RuneData>
{
    public DrawingView Icon = null!;
    public Label Name = null!;
    public Label Words = null!;

    /// <summary>It was clicked: it goes into the chosen slot.</summary>
    public void Press()
    {
        if (objects is not [ZanraGameRune page])
        {
            return;
        }

        // 0 means that no slot is chosen, so he gets a message and nothing is sent.
        if (page.curRunePosition == 0)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("RUNEINFO3"));
            return;
        }

        page.Ask(
            Http.EquipRune(Sid, Item.insid, page.curRunePosition),
            _ =>
            {
                // The choice is used up, so the next rune needs a slot chosen again.
                page.curRunePosition = 0;
                page.ShowRuneList();
            },
            asker: this);
    }

    protected override void Show(RuneData rune)
    {
        AssetBundleLoader.LoadSprite(RuneSlot.PictureOf(rune.type), Icon);
        RuneInfo.Describe(rune.dataid, Name, Words);
    }
}
