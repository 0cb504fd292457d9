/// <summary>Puts recommended servers first, and then the newest.</summary>
public sealed class GameServerDataComparer : IComparer<GameServerData?>
{
    public int Compare(GameServerData? x, GameServerData? y) => x is null || y is null
        ? (x is null).CompareTo(y is null)
        : (y.recemmend, y.id).CompareTo((x.recemmend, x.id));
}
