namespace Sideline;

/// <summary>The simplest bodies.</summary>
public enum PrimitiveType
{
    /// <summary>A ball of radius 0.5.</summary>
    Sphere = 0,

    /// <summary>An upright cylinder of radius 0.5 between two half balls, 2 high.</summary>
    Capsule = 1,

    /// <summary>An upright cylinder of radius 0.5, 2 high.</summary>
    Cylinder = 2,

    /// <summary>A cube with sides of 1.</summary>
    Cube = 3,
}
