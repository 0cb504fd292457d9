using Sideline;

namespace Zanra;

/// <summary>The picture beside the praise, drawn anew each time.</summary>
public sealed partial class UIBasicTrainingComment : Component
{
    public Drawing[] comments = [];
    public DrawingView mainImage = null!;

    protected override void OnEnabled()
        => mainImage.Drawing = comments.Length > 0 ? RandomEx.Select(comments, Chance.Show) : null;
}
