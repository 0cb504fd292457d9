using Sideline;

namespace Zanra;

/// <summary>Says what a goal means for the score.</summary>
public partial class UIScoreText : Component
{
    public void Show(Character? shooter, GameAnalyzer.ScoreState scoreState, int scoreDiff)
    {
    }
}
