/// <summary>What showing a window by its id does to the way back.</summary>
public enum EShowUIMode
{
    DoNothing = 0,
    HideOther = 1,

    /// <summary>It hides all others, and they do not come back.</summary>
    NoReturn = 2,
}
