using System.Numerics;

namespace Sideline;

/// <summary>A see-through picture in the world: turned to the camera, or as its object stands.</summary>
public sealed class Billboard : Component, IOrdered
{
    /// <summary>What is shown; a plain surface when there is none.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Width and height in metres, before its object's scale.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Multiplies the picture's colours; alpha makes it see-through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether the billboard always faces the camera.</summary>
    public bool FacesCamera { get; set; } = true;

    /// <summary>Whether the billboard shines on what is behind instead of covering it.</summary>
    public bool IsLight { get; set; }

    /// <summary>How often the picture is repeated across and upward.</summary>
    public Vector2 Tiles { get; set; } = Vector2.One;

    /// <summary>The place on the picture, in pictures from its bottom left, that lies in that corner.</summary>
    public Vector2 Offset { get; set; }

    /// <inheritdoc/>
    public int Order { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Billboards.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Billboards.Remove(this);
}
