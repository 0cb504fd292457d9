/// <summary>What a download has to say.</summary>
/// <param name="evName">The name of the message.</param>
/// <param name="evParam">What it brings.</param>
public sealed record NotiData(string evName, object? evParam);
