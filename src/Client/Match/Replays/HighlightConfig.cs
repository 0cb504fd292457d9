using Sideline;

namespace Zanra;

/// <summary>When the clips of a highlight begin and end, in seconds.</summary>
public partial class HighlightConfig : Component
{
    /// <summary>How long before the shot its clip begins.</summary>
    public float startOffset_shot;

    /// <summary>How long after the basket its clip ends, at most.</summary>
    public float endOffset_shot;

    /// <summary>How long before a block, rebound, steal or catch its clip begins.</summary>
    public float startOffset_blocknRebound;

    /// <summary>How long after that action's animation its clip ends, at most.</summary>
    public float endOffset_blocknRebound;

    /// <summary>How long before the clip's action its second camera takes over.</summary>
    public float startOffset_secondCamTrans;
}
