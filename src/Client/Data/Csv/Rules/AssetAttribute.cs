namespace Tables;

/// <summary>Names an asset. An empty cell names none.</summary>
/// <param name="path">Where it lies, with {0} in place of the name.</param>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public class AssetAttribute(string path) : Attribute
{
    /// <summary>Where it lies, with {0} in place of the name.</summary>
    public string Path { get; } = path;
}
