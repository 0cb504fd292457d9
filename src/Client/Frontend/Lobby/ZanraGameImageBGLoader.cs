using Sideline;

/// <summary>
/// Chooses the picture between the court and the lobby's screens: one for results, and for the others one that lets the
/// court be seen.
/// </summary>
public sealed class ZanraGameImageBGLoader : Component
{
    private const string Lobby = "Assets/ZanraLobby/Res/UnpackedImages/Background/LobbyBG_5.png";
    private const string Results = "assets/zanrashare/images/common/background/match_background_00.png";

    public DrawingView img_BG = null!;

    /// <summary>The lobby's picture is in place.</summary>
    public bool isLoad;

    /// <summary>The one in the scene, or none.</summary>
    public static ZanraGameImageBGLoader? instance { get => field.OrNull(); set; }

    /// <summary>Shows the picture that belongs to the present screen.</summary>
    public void SetBG()
    {
        bool isResult = UIContextMgr.GetCurrentUIContext() is Ko_GameResultContext or Ko_GameStoryResultContext;
        if (isResult || !isLoad)
        {
            img_BG.Drawing = AssetBundleLoader.LoadSprite(isResult ? Results : Lobby);
            isLoad = !isResult;
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        SetBG();
    }
}
