namespace Sideline.ContentBuilder;

/// <summary>How a jersey is made. Whatever the cut, it has the team's colours, the number and the names.</summary>
internal enum JerseyCut
{
    Usual,

    /// <summary>Quilted, and thicker than the body is.</summary>
    Padded,

    /// <summary>Sleeves that are rolled up over the elbows.</summary>
    Rolled,

    /// <summary>Wide sleeves that flutter.</summary>
    Winged,
}
