namespace Sideline;

/// <summary>How an object lays out its children.</summary>
public enum Flow
{
    /// <summary>Each goes where its own place says.</summary>
    None,

    /// <summary>One beside the other.</summary>
    Row,

    /// <summary>One below the other.</summary>
    Column,

    /// <summary>Rows of equal columns.</summary>
    Grid,
}
