namespace Sideline;

/// <summary>Something see-through in the world that can be drawn before or after the others of its kind.</summary>
public interface IOrdered
{
    /// <summary>The higher covers the lower; of equals, the one that was switched on last.</summary>
    int Order { get; set; }
}
