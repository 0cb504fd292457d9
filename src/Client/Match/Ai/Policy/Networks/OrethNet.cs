namespace Zanra;

/// <summary>
/// Networks by key. The operations answer 0 for success, and lengths of 0 for a key that they don't know.
/// </summary>
public sealed class OrethNet
{
    private readonly Dictionary<string, PolicyNetwork> _networks = [];

    public int AddNet_mem(string key, ReadOnlySpan<byte> parameters, ReadOnlySpan<byte> model)
        => PolicyNetwork.Read(model, parameters) is { } network && _networks.TryAdd(key, network) ? 0 : 1;

    /// <summary>Whether a network of this key is there.</summary>
    public int AddNet_test(string key) => _networks.ContainsKey(key) ? 0 : 1;

    /// <summary>The outputs, which stand until the next question; none for an input of the wrong length.</summary>
    public ReadOnlySpan<float> Detect(string key, ReadOnlySpan<float> input)
        => _networks.TryGetValue(key, out PolicyNetwork? network) && network.Inputs == input.Length
            ? network.Evaluate(input)
            : [];

    public int DeleteNet(string key) => _networks.Remove(key) ? 0 : 1;

    public int getInputLength(string key) => _networks.GetValueOrDefault(key)?.Inputs ?? 0;

    public int getOutputLength(string key) => _networks.GetValueOrDefault(key)?.Actions.Length ?? 0;
}
