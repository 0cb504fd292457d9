using System.Runtime.InteropServices;
using Sideline;

namespace Zanra;

/// <summary>Finds the networks of the policy among the assets, and asks them.</summary>
public sealed class DQNNet
{
    public const string Folder = "assets/zanrashare/res/rlnets/";

    private static DQNNet? instance;

    private readonly OrethNet _library = new();

    public static DQNNet Instance => instance ??= new DQNNet();

    /// <summary>The name of a network's file of parameters ('p') or of its model ('m').</summary>
    public static string FileName(string key, char kind) => $"dqn_{key.ToLowerInvariant()}.{kind}.bytes";

    /// <summary>
    /// True when the network has been loaded now: not when it had been before, is missing or is damaged.
    /// </summary>
    public bool InitNet(string query_str)
        => _library.getInputLength(query_str) == 0
            && AssetBundleLoader.LoadTextAsset(Folder, FileName(query_str, 'p')) is { } parameters
            && AssetBundleLoader.LoadTextAsset(Folder, FileName(query_str, 'm')) is { } model
            && _library.AddNet_mem(query_str, parameters.Bytes.Span, model.Bytes.Span) == 0;

    /// <summary>
    /// What each action is worth. A question that the network cannot answer gets zeros, and one line in the log.
    /// </summary>
    public ReadOnlySpan<float> Query(string query_str, List<float> input, int actionCount)
    {
        ReadOnlySpan<float> values = _library.Detect(query_str, CollectionsMarshal.AsSpan(input));
        if (values.Length >= actionCount)
        {
            return values[..actionCount];
        }

        Log.WarnOnce($"The network {query_str} cannot value {actionCount} actions by {input.Count} numbers.");
        return new float[actionCount];
    }

    public void RemoveNet(string query_str) => _library.DeleteNet(query_str);
}
