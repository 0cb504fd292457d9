using Sideline;

/// <summary>Says how the match ended and lets the player play it again.</summary>
public sealed class PlainResult : Component
{
    private const string AgainButton = "A Button";

    private bool _wasPressed = true;

    /// <summary>The final score, the user's first.</summary>
    public string Score { get; private set; } = "";

    /// <summary>Plays the same match once more.</summary>
    public void Again()
        => UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameTempGoInGame", "gameTempGoInGame");

    protected override void OnStart()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        Score = $"{match.homeScore} : {match.awayScore}";
        Log.Info($"The match ended {Score}.");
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
