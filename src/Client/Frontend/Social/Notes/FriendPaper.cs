using Sideline;

/// <summary>The notes that the user has got from his friends.</summary>
public sealed class FriendPaper : Component
{
    public Place uiGrid = null!;

    /// <summary>The resting cell that is copied.</summary>
    public PaperSlot paperSlot = null!;
    public PaperInfo paperInfo = null!;
    public SceneObject Nothing = null!;

    /// <summary>Lies below the open note, and is seen while there is none.</summary>
    public SceneObject Choose = null!;

    private static HttpModule Http => HttpModule.instance;

    private static string Sid => UsersDataManager.instance.playUserData.sid;

    public void ShowPaper()
    {
        Object.Active = true;
        Nothing.Active = Choose.Active = paperInfo.Object.Active = false;
        Utile.AddGridChild<PaperData, PaperSlot>(uiGrid, paperSlot, [], null);
        Fetch();
    }

    /// <summary>Opens a note, which is then read.</summary>
    public void Read(PaperSlot slot)
    {
        if (slot.data is not { } note)
        {
            return;
        }

        SetItemSelect();
        slot.selectObj.Active = true;
        paperInfo.ShowPaper(note);
        if (note.ifread == 0)
        {
            View.Of(this)?.Ask(Http.ReadPaper(Sid, note.id), _ =>
            {
                note.ifread = 1;
                slot.UpdateUI();
            });
        }
    }

    public void OnSetData(PaperData note, PaperSlot slot) => slot.SetData(note);

    /// <summary>No note is marked as the open one any more.</summary>
    public void SetItemSelect()
        => uiGrid.Object.GetAllInChildren<PaperSlot>().ForEach(slot => slot.selectObj.Active = false);

    public void OnClose() => Object.Active = false;

    internal void Fetch() => View.Of(this)?.Ask(Http.GetPaperInfo(Sid), detail =>
    {
        List<PaperData> notes = [.. detail.Items("paper_list").Select(PaperData.Read)];
        Utile.AddGridChild(uiGrid, paperSlot, notes, OnSetData);
        SetItemSelect();
        (Nothing.Active, Choose.Active) = (notes is [], notes is not []);
    });
}
