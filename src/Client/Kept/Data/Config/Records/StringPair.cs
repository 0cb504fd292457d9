namespace Config;

/// <summary>A text under a key.</summary>
public sealed record StringPair(string key, string value) : Fields<StringPair>;
