/*
 * Lists titles 1 to 7 as cells and sends the one the user picks to the server, redrawing the cells
 * from the reply's callback rather than at the press.
 */
using Sideline;

/// <summary>Shows the honorary titles, and has the user wear one that he has earned.</summary>
public sealed class GameTitleWin : KoWINUIBehaviour
{
    private const int Titles = 7;

    public Place Cells = null!;
    public TitleCell Cell = null!;
    public Touchable OffButton = null!;

    public override void Refresh()
    {
        int worn = UsersDataManager.instance.playUserData.gTitle;
        OffButton.Object.Active = worn != 0;
        Utile.AddChild(
            Cells.Transform, Cell, [.. Enumerable.Range(1, Titles)],
            (int title, TitleCell cell) => cell.Show(title, title == worn, Wear));
    }

    /// <summary>
    /// Title 0 stands for none, which is why Refresh hides this button when 0 is worn.
    /// </summary>
    public void WearNone() => Wear(0, OffButton);

    private void Wear(int title, Component asker) => Ask(
        Http.ChangeAchievement(Sid, $"{title}"),
        _ =>
        {
            facade.SendMessageCommand("UserGTitle");
            Refresh();
        },
        asker);
}
