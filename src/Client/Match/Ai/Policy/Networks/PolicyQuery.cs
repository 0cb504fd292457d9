namespace Zanra;

/// <summary>
/// Asks the network of a key what each of so many actions is worth, in the situation that the numbers describe.
/// </summary>
public delegate float[] PolicyQuery(string key, List<float> features, int actionCount);
