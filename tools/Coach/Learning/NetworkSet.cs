/*
 * Holds a player's networks and finds the one that a key of the game means. PlaceOf turns the key
 * into a place in PolicyShape.All; networks, shapes and files are matched by that order, so the
 * constructor's array must have it too. Load and Save keep each network as two files, and Query
 * answers the game with a network's values.
 */
using System.Runtime.InteropServices;
using Sideline;
using Zanra;

namespace Coach;

/// <summary>The ten networks of one player, in the order of <see cref="PolicyShape.All"/>.</summary>
public sealed class NetworkSet(PolicyNetwork[] networks)
{
    private static readonly Dictionary<string, int> s_places = [];

    public PolicyNetwork this[int place] => networks[place];

    /// <summary>Which of the ten a key of the game means.</summary>
    public static int PlaceOf(string key)
    {
        if (!s_places.TryGetValue(key, out int place))
        {
            // A key that fits no shape gives -1, which is remembered too. Scout checks for it;
            // used as an index here, it throws.
            s_places[key] = place = Array.FindIndex(PolicyShape.All,
                shape => key == shape.Name || key.EndsWith($"_{shape.Name}", StringComparison.Ordinal));
        }

        return place;
    }

    public static PolicyShape ShapeOf(string key) => PolicyShape.All[PlaceOf(key)];

    public static NetworkSet Load(string folder)
        => new(Array.ConvertAll(PolicyShape.All, shape =>
            PolicyNetwork.Read(
                File.ReadAllBytes($"{folder}/{shape.Name}.m"), File.ReadAllBytes($"{folder}/{shape.Name}.p"))
            ?? throw new FormatException($"{folder}/{shape.Name} is no network.")));

    public void Save(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach ((PolicyShape shape, PolicyNetwork network) in PolicyShape.All.Zip(networks))
        {
            SafeFile.Write($"{folder}/{shape.Name}.m", network.WriteModel(), survivesPowerCut: false);
            SafeFile.Write($"{folder}/{shape.Name}.p", network.WriteParameters(), survivesPowerCut: false);
        }
    }

    /// <inheritdoc cref="PolicyQuery"/>
    public ReadOnlySpan<float> Query(string key, List<float> features, int actionCount)
    {
        // The list may be longer than the network's inputs, and the rest is ignored; a shorter one
        // throws.
        PolicyNetwork network = networks[PlaceOf(key)];
        return network.Actions.Length == actionCount
            ? network.Evaluate(CollectionsMarshal.AsSpan(features)[..network.Inputs])
            : throw new InvalidOperationException(
                $"{key} has {network.Actions.Length} actions, and the player {actionCount}.");
    }
}
