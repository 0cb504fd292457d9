namespace Config;

/// <summary>A reward inside a record.</summary>
public sealed record RewardItem(RewardType type, int key, int param, int value) : Fields<RewardItem>;
