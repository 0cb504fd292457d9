using Sideline;

/// <summary>Marks the place of a record in a result. It does nothing.</summary>
public sealed class ResultRecordSlot : Component;
