using Sideline;

/// <summary>Says how the match ended and what everybody did in it, and lets the player play it again.</summary>
public sealed class PlainResult : Component
{
    private const string AgainButton = "A Button";

    /// <summary>For how many seconds the button must have been left alone before it counts.</summary>
    private const float ReadingTime = 1.5f;

    private const float HeadHeight = 48;
    private const float RowHeight = 45;

    /// <summary>Who won, as the user sees it.</summary>
    public Label Headline = null!;

    /// <summary>The home team's points, in the colour of that team.</summary>
    public Label Own = null!;

    /// <summary>The away team's points.</summary>
    public Label Other = null!;

    /// <summary>What the players' rows are made from. They stand below it, the home team first.</summary>
    public ResultRow? Row;

    /// <summary>Holds the rows and is as high as they are.</summary>
    public Place? Table;

    private float _quiet;
    private bool _wasPressed;

    /// <summary>Plays the same match once more.</summary>
    public void Again()
        => UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameTempGoInGame", "gameTempGoInGame");

    /// <summary>Leaves for the title: who sees this screen has not logged in.</summary>
    public void Leave() => ZanraTempJumpTitle.Go();

    protected override void OnStart()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        Log.Info($"The match ended {match.homeScore} : {match.awayScore}.");
        Own.Text = $"{match.homeScore}";
        Other.Text = $"{match.awayScore}";
        Headline.Text = Localization.Localize(TitleKey(match));
        if (Row != null)
        {
            Fill(match, Row!);
        }
    }

    /// <summary>Whoever still holds or hammers the shoot button has not read the result yet.</summary>
    protected override void OnFrame()
    {
        bool isPressed = Input.Button(AgainButton);
        if (_quiet < ReadingTime)
        {
            _quiet = isPressed ? 0 : _quiet + Time.RealDelta;
            Get<Canvas>()?.TakesFocus = _quiet >= ReadingTime;
        }
        else if (isPressed && !_wasPressed && Engine.Current.Focus.Control?.IsBack != true)
        {
            Again();
        }

        _wasPressed = isPressed;
    }

    private void Fill(ZanraLobby2Game match, ResultRow original)
    {
        int count = Math.Min(match.characters.Count, match.playerResults.Count);
        for (int i = 0; i < count; i++)
        {
            SceneObject row = original.Object.Copy();
            row.Get<ResultRow>()!.Show(match.characters[i], match.playerResults[i]);
            row.Active = true;
        }

        Table.OrNull()?.Height = new Extent(0, HeadHeight + (count * RowHeight));
    }

    private static string TitleKey(ZanraLobby2Game match)
    {
        if (match.homeScore == match.awayScore)
        {
            return "RESULT_DRAW";
        }

        string? user = UsersDataManager.instance.playUserData.userName;
        uint team = match.characters.Find(each => each.nickName == user)?.team ?? 0;
        return match.homeScore > match.awayScore == (team == 0) ? "RESULT_VICTORY" : "RESULT_DEFEAT";
    }
}
