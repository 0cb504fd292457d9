/// <summary>The way that a tip grows from its point.</summary>
public enum UiPovit
{
    BottomToTop = 0,
    TopToBottom = 1,
}
