using System.Collections;
using Sideline;

/// <summary>
/// Lights and dims the stars of a rank one by one, and changes the rank when their row is full or empty. It has six ranks of
/// its own until it is given the ladder's.
/// </summary>
public sealed class GameResultRankAni : Component
{
    private const int Lowest = 6;
    private const int Highest = 1;
    private const int Demotion = 1;
    private const int Promotion = 2;

    public readonly Dictionary<int, string> RankNameDict = Enumerable.Range(Highest, Lowest).ToDictionary(
        stage => stage, stage => Localization.Localize($"RESULT_RANK_{stage}"));

    /// <summary>How many stars each stage has.</summary>
    public readonly Dictionary<int, int> StarDict = new() { [6] = 3, [5] = 4, [4] = 4, [3] = 5, [2] = 5, [1] = 5 };

    /// <summary>With how many stars one enters each stage from below.</summary>
    public readonly Dictionary<int, int> InitStarDict = new() { [6] = 0, [5] = 1, [4] = 1, [3] = 1, [2] = 1, [1] = 3 };

    /// <summary>The number of each stage's emblem, from 1 for the lowest.</summary>
    private readonly Dictionary<int, int> _icons = Enumerable.Range(Highest, Lowest).ToDictionary(
        stage => stage, stage => Lowest + Highest - stage);

    public SceneObject SelfObj = null!;

    /// <summary>The emblem that is left behind.</summary>
    public DrawingView afterRankImg = null!;

    /// <summary>The emblem that arrives.</summary>
    public DrawingView beforeRankImg = null!;
    public Label rankName = null!;

    /// <summary>The dark star of each place, which rests while the place is lit.</summary>
    public SceneObject[] starImgs = [];
    public Acts bodyAnimator = null!;
    public Acts starBodyAnimator = null!;
    public Acts[] starAnimator = [];
    public Acts rankAnimator = null!;
    public SceneObject[] starOnEffect = [];
    public SceneObject[] starOffEffect = [];

    /// <summary>From 6, the lowest, to 1.</summary>
    public int stage = Lowest;

    /// <summary>How many stars are lit; -1 after a defeat without any.</summary>
    public int star = 2;

    /// <summary>The number of the emblem, from 1 for the lowest stage.</summary>
    public int icon = 1;

    private string Emblem => $"assets/zanralobby/res/unpackedimages/rank/rank_b_{icon}.png";

    public void OnClickUp() => Run(PlayAni(1));

    public void OnClickDown() => Run(PlayAni(-1));

    public void OnClickUpTwo() => Run(PlayMultiAni([1, 1]));

    public void OnClickUpThree() => Run(PlayMultiAni([1, 1, 1]));

    public string GetRankName() => RankNameDict[stage];

    public void SetTrigger(Acts animator, string name) => animator.Play(name);

    public Drawing? LoadSprite(string path) => AssetBundleLoader.LoadSprite(path);

    /// <summary>Shows the ladder's stages from now on, and begins at one of them.</summary>
    public void Climb(int stage, int star)
    {
        foreach (DivisionData division in DivisionDataManager.instance.divisionList)
        {
            (RankNameDict[division.stage], _icons[division.stage]) = (division.name, division.icon + 1);
            (StarDict[division.stage], InitStarDict[division.stage]) = (division.star, 1);
        }

        (this.stage, this.star, icon) = (stage, star, _icons[stage]);
    }

    public void ShowCurrentRank()
    {
        rankName.Text = GetRankName();
        afterRankImg.Drawing = beforeRankImg.Drawing = LoadSprite(Emblem);
        SelfObj.Active = true;
        SetTrigger(bodyAnimator, "in");
        Run(ResetStarBody());
    }

    /// <summary>A routine that shows the places of the stage's stars, and a second later lights them.</summary>
    public IEnumerator ResetStarBody()
    {
        ShowPlaces();
        yield return Wait.Seconds(1);
        ResetStar();
    }

    /// <summary>Lights and dims the stars that are not as they should be.</summary>
    public void ResetStar()
    {
        ShowPlaces();
        for (int place = 0; place < StarDict[stage]; place++)
        {
            if (place < star == starImgs[place].Active)
            {
                Light(place, place < star);
            }
        }
    }

    public void ResetStarEffect() => Array.ForEach([.. starOnEffect, .. starOffEffect], each => each.Active = false);

    /// <summary>Lights the next star for a step of 1, else dims the last. Answers the seconds to wait.</summary>
    public float PlayStarAni(int step)
    {
        bool isOn = step == 1;
        int place = isOn ? star : star - 1;
        if (place < 0 || place >= StarDict[stage])
        {
            return 0;
        }

        Light(place, isOn);
        (starOnEffect[place].Active, starOffEffect[place].Active) = (isOn, !isOn);
        return 0.1f;
    }

    /// <summary>Moves a stage down for 1 and up for 2. Answers the seconds to wait.</summary>
    public float PlayRankAni(int kind)
    {
        if (kind < Demotion)
        {
            return 0.2f;
        }

        afterRankImg.Drawing = LoadSprite(Emblem);
        if (kind is Promotion or Demotion)
        {
            bool isUp = kind == Promotion;
            stage += isUp ? -1 : 1;
            icon = _icons[stage];
            star = isUp ? InitStarDict[stage] : StarDict[stage] - 1;
            SetTrigger(starBodyAnimator, isUp ? "nextIn" : "prevIn");

            // Shown anew, the old emblem fades once more behind the one that arrives.
            afterRankImg.Object.Active = false;
            afterRankImg.Object.Active = true;
            SetTrigger(rankAnimator, isUp ? "up" : "down");
        }

        rankName.Text = GetRankName();
        beforeRankImg.Drawing = LoadSprite(Emblem);
        ResetStar();
        return 1;
    }

    /// <summary>A routine that gains or loses one star.</summary>
    public IEnumerator PlayAni(int step)
    {
        ResetStarEffect();
        yield return Wait.Seconds(0.5);
        yield return Step(step);
    }

    /// <summary>A routine that gains or loses several stars in turn.</summary>
    public IEnumerator PlayMultiAni(int[] steps)
    {
        ResetStarEffect();
        yield return Wait.Seconds(1);
        foreach (int step in steps)
        {
            yield return Step(step);
        }
    }

    protected override void OnEnabled() => ShowCurrentRank();

    private IEnumerator Step(int step)
    {
        yield return Wait.Seconds(PlayStarAni(step));
        star = Math.Clamp(star + step, -1, StarDict[stage]);
        int kind = Change();
        if (kind == 0)
        {
            yield return Wait.Seconds(PlayRankAni(kind));
            yield break;
        }

        yield return Wait.Seconds(0.6);
        ResetStarEffect();

        // Another press may have changed the rank meanwhile.
        if (Change() == kind)
        {
            yield return Wait.Seconds(PlayRankAni(kind));
            SetTrigger(starBodyAnimator, kind == Promotion ? "prevOut" : "nextOut");
            yield return Wait.Seconds(0.5);
        }
    }

    private int Change()
        => star < 0 && stage < Lowest ? Demotion : star == StarDict[stage] && stage > Highest ? Promotion : 0;

    private void ShowPlaces()
    {
        foreach ((int place, Acts animator) in starAnimator.Index())
        {
            animator.Object.Active = place < StarDict[stage];
        }
    }

    private void Light(int place, bool isOn)
    {
        starImgs[place].Active = !isOn;
        starAnimator[place].Find("Lit")?.Active = isOn;
        SetTrigger(starAnimator[place], isOn ? "on" : "off");
    }
}
