using Sideline;
using Zanra;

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

    /// <summary>What would have helped who has lost.</summary>
    public Label Advice = null!;

    /// <summary>What the players' rows are made from. They stand below it, the home team first.</summary>
    public ResultRow? Row;

    /// <summary>Holds the rows and is as high as they are.</summary>
    public Place? Table;

    /// <summary>Not shown after a network match, whose server is gone.</summary>
    public SceneObject? AgainControl;

    private float _quiet;
    private bool _wasPressed;

    /// <summary>Plays the same match once more.</summary>
    public void Again()
        => UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameTempGoInGame", "gameTempGoInGame");

    /// <summary>Leaves for the tool that has made the match, or for the title: nobody else sees this screen.</summary>
    public void Leave()
    {
        if (!TestMatch.Leave())
        {
            ZanraTempJumpTitle.Go();
        }
    }

    protected override void OnStart()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        Log.Info($"The match ended {match.homeScore} : {match.awayScore}.");

        // The record's home score is the viewer's, who in a network match may be of the away team.
        int viewer = PublicMatchData.Watch_Mode
            ? PublicMatchData.watch_uid
            : UsersDataManager.instance.playUserData.uid;
        bool isAway = !GameModeHelper.singlePlay && match.characters.Find(each => each.uid == viewer)?.team == 1;
        Own.Text = $"{(isAway ? match.awayScore : match.homeScore)}";
        Other.Text = $"{(isAway ? match.homeScore : match.awayScore)}";
        AgainControl.OrNull()?.Active = GameModeHelper.singlePlay;
        Headline.Text = Localization.Localize(TitleKey(match));
        Advice.Text = PublicMatchData.Watch_Mode ? "" : DefeatAdvice.For(match);
        if (Row != null)
        {
            Fill(match, Row);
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
        else if (isPressed && !_wasPressed && Engine.Current.Focus.Control?.IsBack != true && GameModeHelper.singlePlay)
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
        => match.homeScore == match.awayScore ? "RESULT_DRAW"
            : match.homeScore > match.awayScore ? "RESULT_VICTORY"
            : "RESULT_DEFEAT";
}
