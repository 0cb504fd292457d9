using Sideline;

/// <summary>Marks the place of a crest in a result. It does nothing.</summary>
public sealed class ResultRecordRuneSlot : Component;
