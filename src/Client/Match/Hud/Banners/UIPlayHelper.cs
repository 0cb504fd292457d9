using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The coach, who gives the player a piece of advice in a bubble.</summary>
public partial class UIPlayHelper : Component
{
    /// <summary>The coach's picture.</summary>
    public DrawingView character = null!;

    public Widget bubble = null!;
    public Label dialogue = null!;
    public DrawingView faceImage = null!;

    /// <summary>The glad face, for the conditions from 200, and the sad one, for those from 300.</summary>
    public Drawing[] faceSprites = [];

    private const int GladHundred = 2;

    /// <summary>For so many seconds he says nothing twice: whoever hears the same after each ball stops listening.</summary>
    private const double SecondsBeforeRepeating = 45;

    private readonly Dictionary<string, double> _saidAt = [];

    public enum Category
    {
        Shoot = 0,
        Rebound = 1,
        Steal = 2,
        Block = 3,
        Vimor = 4,
        ShootCanCel = 5,
        BallClear = 6,
        Call = 7,

        /// <summary>Where a defender stands.</summary>
        Guard = 8,
        LooseBall = 9,

        /// <summary>The floor that lights up once a special move is paid for.</summary>
        SpecialZone = 10,
        Mentors = 11,
        TeamControl = 12,
    }

    /// <summary>Shows the table's advice for an occasion, if it is meant for the viewer's player.</summary>
    public void Show(uint charID, Category category, int condition)
    {
        if (!Object.ActiveInScene || !IsWanted(charID) || Find(category, condition) is not { } row)
        {
            return;
        }

        string line = Localization.Localize(row.dialogue_key);
        if (category == Category.Vimor && Character.GetByID(charID)?.skill.vimor is { } gauge)
        {
            // The place of a move that needs the ball says nothing to who hasn't got it.
            line = gauge.current.useOwnBall && !Ball.Current.IsOwner(charID) ? Localization.Localize("special_ball") : line;
            line = string.Format(Localization.Localize(gauge.consumable ? "advice_4" : "advice_4_uncharged"), line);
        }

        if (Time.Now - _saidAt.GetValueOrDefault(line, double.NegativeInfinity) < SecondsBeforeRepeating)
        {
            return;
        }

        _saidAt[line] = Time.Now;
        SetShown(true);
        int hundred = condition / 100;
        faceImage.Object.Active = category != Category.Vimor && hundred != 1;
        if (hundred is GladHundred or GladHundred + 1
            && faceSprites.ElementAtOrDefault(hundred - GladHundred) is { } face)
        {
            faceImage.Drawing = face;
        }

        dialogue.Text = NameButtons(line);
        StopRoutines();
        Run(Hide(Define.TIMER_HELPERHIDE));
    }

    /// <summary>Where or when a special move works, in a few words.</summary>
    public static string ConditionOf(CharacterBehaviour.ID specialMove)
        => Find(Category.Vimor, (int)specialMove) is { } row ? Localization.Localize(row.dialogue_key) : "";

    /// <summary>What the table has for an occasion, or none.</summary>
    internal static HelperDataTable.Row? Find(Category category, int condition)
        => HelperDataTable.FindAll_category((int)category).FirstOrDefault(each => each.Condition == condition);

    public IEnumerator Hide(float duration)
    {
        yield return Wait.Seconds(duration);
        SetShown(false);
    }

    // Not only at first: a film that clears the screen also ends the wait for hiding.
    protected override void OnEnabled() => SetShown(false);

    private static bool IsWanted(uint charID) => Viewer.Watched is { } watched
        ? watched.charID == charID && !ReplayManager.isReplayingMode && GlobalConfigureManager.SET_PLAY_HELPER
            && !GameModeHelper.isNotMainMode
        : GameManager.Current.m_bMyObserverMode;

    private void SetShown(bool isShown)
        => character.Object.Active = bubble.Object.Active = faceImage.Object.Active = isShown;
}
