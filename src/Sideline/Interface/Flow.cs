namespace Sideline;

/// <summary>How an object lays out its children.</summary>
public enum Flow
{
    /// <summary>Each child goes where its own place says.</summary>
    None,

    /// <summary>The children stand side by side.</summary>
    Row,

    /// <summary>The children stand one below the other.</summary>
    Column,

    /// <summary>Rows of equal columns.</summary>
    Grid,
}
