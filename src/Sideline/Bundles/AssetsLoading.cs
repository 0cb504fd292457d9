namespace Sideline;

/// <summary>Makes the assets of a bundle one after the other, so that many of them never hold up a frame.</summary>
/// <typeparam name="T">Which assets count.</typeparam>
public sealed class AssetsLoading<T> : Loading
    where T : class, IAsset
{
    private readonly Bundle _bundle;
    private readonly string[] _paths;
    private int _next;

    internal AssetsLoading(Bundle bundle)
    {
        _bundle = bundle;
        _paths = [.. bundle.Paths];
    }

    /// <summary>What was made so far, in the order of the bundle.</summary>
    public List<T> Assets { get; } = [];

    /// <inheritdoc/>
    protected override bool DoNext(Budget budget)
    {
        if (_next < _paths.Length && _bundle.Load(_paths[_next++], typeof(T)) is T asset)
        {
            Assets.Add(asset);
        }

        Progress = _paths.Length == 0 ? 1 : (float)_next / _paths.Length;
        return _next >= _paths.Length;
    }
}
