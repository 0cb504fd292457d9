using System.Collections;
using System.Globalization;
using Sideline;

namespace Zanra;

/// <summary>A team's part of the scoreboard.</summary>
public partial class UITeamScore : Component
{
    public int score;

    /// <summary>The tens of the team's score.</summary>
    public Label uiScore = null!;

    /// <summary>The ones, which stand alone below ten.</summary>
    public Label second_uiScore = null!;

    /// <summary>Home or away.</summary>
    public Label team = null!;

    /// <summary>Says whose team this is; the badge around it is only seen on the viewer's.</summary>
    public Label myTeam = null!;

    public Acts scoreAnim = null!;
    public Acts second_scoreAnim = null!;
    public float time;
    public float limit_time;

    /// <summary>Where the shot clock stands while this team attacks.</summary>
    public SceneObject shotClockParent = null!;

    private const string Motion = "ScoreNumAnimation";
    private const double SecondDelay = 0.25;

    public bool Initialize(uint teamFlag, bool isUser)
    {
        bool isObserving = GameManager.Instance?.m_bMyObserverMode == true;
        if (!isObserving)
        {
            team.Text = Localization.Localize(
                teamFlag == 0 ? "ko_gameRegularSeason_SlotHome" : "ko_gameRegularSeason_SlotAway");
            myTeam.Text = Localization.Localize("INGAME_MYTEAM");
        }

        myTeam.Object.Parent!.Active = isUser && !isObserving;
        return true;
    }

    public void ChangeScore(int score)
    {
        if (score == this.score)
        {
            return;
        }

        this.score = score;
        string digits = score.ToString(CultureInfo.InvariantCulture);
        if (score <= 9)
        {
            second_uiScore.Text = digits[..1];
            Animate(second_scoreAnim);
            return;
        }

        uiScore.Text = digits[..1];
        second_uiScore.Text = digits[1..2];
        time = Time.Delta;
        if (score % 10 == 0 && Object.ActiveInScene)
        {
            Animate(scoreAnim);
            Run(Startsecond_Score());
        }
        else
        {
            Animate(second_scoreAnim);
        }
    }

    public IEnumerator Startsecond_Score()
    {
        yield return Wait.Seconds(SecondDelay);
        Animate(second_scoreAnim);
    }

    protected override void OnCreated() => limit_time = 0.5f;

    private static void Animate(Acts acts)
    {
        acts.Enabled = true;
        acts.Play(Motion);
    }
}
