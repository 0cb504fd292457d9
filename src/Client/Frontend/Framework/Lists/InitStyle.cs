/// <summary>How a recycling list fills its first cells.</summary>
public enum InitStyle
{
    /// <summary>A few in every frame.</summary>
    Async = 0,

    /// <summary>All at the end of the frame.</summary>
    Block = 1,

    /// <summary>A first few at the end of the frame, then one after the other.</summary>
    AsyncBatch = 2,

    /// <summary>All before the call returns.</summary>
    BlockAll = 3,
}
