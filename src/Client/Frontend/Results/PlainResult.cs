using Sideline;

/// <summary>Says how the match ended and lets the player play it again.</summary>
public sealed class PlainResult : Component
{
    private const string AgainButton = "A Button";

    public Label Headline = null!;
    public Label Own = null!;
    public Label Other = null!;

    private bool _wasPressed = true;

    /// <summary>Plays the same match once more.</summary>
    public void Again()
        => UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameTempGoInGame", "gameTempGoInGame");

    protected override void OnStart()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        Headline.Text = match.homeScore > match.awayScore ? "VICTORY" : "DEFEAT";
        Own.Text = $"{match.homeScore}";
        Other.Text = $"{match.awayScore}";
    }

    /// <summary>A button still held from the match does not count.</summary>
    protected override void OnFrame()
    {
        bool isPressed = Input.Button(AgainButton);
        if (isPressed && !_wasPressed)
        {
            Again();
        }

        _wasPressed = isPressed;
    }
}
