/// <summary>The part of the screen that a point lies in, which decides on which side of it a tip goes.</summary>
public enum TIPAREA
{
    TOP_MAIN_Right = 0,
    TOP_MAIN_Left = 1,
    TOP_RIGHT = 2,
    TOP_LEFT = 3,

    /// <summary>Everything below the upper third.</summary>
    BOTTUON = 4,
}
