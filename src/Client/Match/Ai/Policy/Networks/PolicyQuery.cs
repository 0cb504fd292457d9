namespace Zanra;

/// <summary>
/// Asks the network of a key what each of so many actions is worth, in the situation that the numbers describe. The
/// answer stands until the next question.
/// </summary>
public delegate ReadOnlySpan<float> PolicyQuery(string key, List<float> features, int actionCount);
