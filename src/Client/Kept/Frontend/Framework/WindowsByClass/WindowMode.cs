/// <summary>What showing a window by its class does to those below it.</summary>
public enum WindowMode
{
    DoNothing = 0,
    HideOther = 1,
    NeedBack = 2,
    NoNeedBack = 3,
}
