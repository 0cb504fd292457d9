/// <summary>One line of a conversation. What is missing is not shown.</summary>
public sealed class DNode
{
    /// <summary>The line's number, by which the conversation knows when to pause.</summary>
    public int nodeIndex;

    /// <summary>Who speaks.</summary>
    public string? nodeTitle;

    /// <summary>The colour of the speaker's name, such as "ffcb3a".</summary>
    public string? nodeTitleColor;
    public string? nodeText;
    public string? nodeTextColor;
    public string? nodeImage;

    /// <summary>"Right" for who stands there; anybody else stands on the left.</summary>
    public string? nodePosition;

    /// <summary>The picture that pops up. One with "Gift" in its name shows what is given.</summary>
    public string? nodePopup;

    /// <summary>The control that hands point at.</summary>
    public string? nodeElement;

    /// <summary>The step of the tutorial whose reward is given now.</summary>
    public string? nodeStep;

    /// <summary>How full the tutorial's bar gets, from 0 to 1.</summary>
    public string? nodeProgress;

    /// <summary>How far the bar's marker gets, in canvas units.</summary>
    public string? nodeLocation;

    /// <summary>Objects that appear with this line, or vanish.</summary>
    public string[] nodeActiveObject = [];

    public override string ToString() => string.Join(
        " \n",
        nodeIndex,
        nodeTitle,
        nodeTitleColor,
        nodeText,
        nodeTextColor,
        nodeImage,
        nodePosition,
        nodePopup,
        nodeElement,
        nodeStep,
        nodeProgress,
        nodeLocation,
        nodeActiveObject);
}
