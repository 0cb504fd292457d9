/// <summary>Where the first cell of a recycling list stands.</summary>
public enum INITSTATE
{
    /// <summary>At the top, in the middle of the width: for one column.</summary>
    TOP = 0,

    /// <summary>At the left, in the middle of the height: for one row.</summary>
    LEFT = 1,

    /// <summary>Like the first two, but a list that does not fill its view stands in the middle.</summary>
    CENTER = 2,

    /// <summary>In the upper left corner: for several columns.</summary>
    UPPER_LEFT = 3,
}
