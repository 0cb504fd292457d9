using Sideline;

namespace Zanra;

/// <summary>Says what a goal means for the score.</summary>
public partial class UIScoreText : Component
{
    public const string ROOT_PATH = "assets/zanragame/res/uiresources/scoretext";

    public DrawingView image = null!;
    public DrawingView number = null!;
    public DrawingView number2 = null!;
    public Acts? animator;

    /// <summary>The pictures of the situations by their names.</summary>
    public readonly Dictionary<string, Drawing> scoreSpriteBundle = [];

    /// <summary>The drawings of the digits 0 to 9.</summary>
    public Drawing[] numberSprites = [];

    private const int HighestDifference = 99;

    public bool Initialize()
    {
        foreach (Drawing drawing in AssetBundleLoader.LoadAllAsset<Drawing>(ROOT_PATH) ?? [])
        {
            scoreSpriteBundle[drawing.Name] = drawing;
        }

        return true;
    }

    /// <summary>Shows the situation after a goal, with the difference while one side leads.</summary>
    public void Show(Character? shooter, GameAnalyzer.ScoreState state, int difference)
    {
        if (GameModeHelper.isNotMainMode || shooter == null)
        {
            return;
        }

        string key = state + (shooter.team == 0 ? "_Home" : "_Away");
        if (!scoreSpriteBundle.TryGetValue(key, out Drawing? picture))
        {
            return;
        }

        Hide();
        image.Override = picture;
        image.Object.Active = true;
        animator ??= Get<Acts>();
        animator!.Enabled = true;
        animator.Play(ShowDifference(state, Math.Min(difference, HighestDifference)));
    }

    /// <summary>Makes room for the next call, which comes in the same place.</summary>
    public void Hide()
    {
        image.Object.Active = false;
        number.Object.Active = false;
        number2.Object.Active = false;
    }

    protected override void OnCreated()
    {
        animator = Get<Acts>();
        animator.OrNull()?.Gone.Add(Hide);
    }

    protected override void OnEnabled()
    {
        Hide();
        animator.OrNull()?.Enabled = false;
    }

    /// <summary>Answers the motion that suits the digits.</summary>
    private string ShowDifference(GameAnalyzer.ScoreState state, int difference)
    {
        if (state is not (GameAnalyzer.ScoreState.Chasing or GameAnalyzer.ScoreState.Leading))
        {
            return "ScoreTextAnimation";
        }

        number.Object.Active = true;
        if (difference <= 9)
        {
            number.Drawing = numberSprites[difference];
            return "ScoreNumberAnimation";
        }

        number.Drawing = numberSprites[difference / 10];
        number2.Drawing = numberSprites[difference % 10];
        number2.Object.Active = true;
        return "ScoreNumber2Animation";
    }
}
