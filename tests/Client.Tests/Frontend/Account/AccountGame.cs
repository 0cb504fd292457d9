/// <summary>
/// The client with the lobby's tables read, at second 1000 of the server's clock, and without a back end.
/// </summary>
public abstract class AccountGame : IDisposable
{
    protected const long Now = 1000;

    protected AccountGame()
    {
        MatchManager.SetIsActived(false);
        Quorra.GameManager.Instance!.LoadPreText();
        UsersDataManager.now_dt = Now;
    }

    protected static UsersDataManager Account => UsersDataManager.instance;

    protected static CharacterDataManager Catalogue => CharacterDataManager.instance;

    protected TestGame Game { get; } = new();

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A reply of the back end. Its detail may have single quotes.</summary>
    protected static string Said(string detail) => $"[{{'err':0,'detail':{detail}}}]";
}
