using Sideline;

/// <summary>Marks the button of a phrase in the ready room's chat.</summary>
public sealed class ThreeMatchQuickChatSlot : Component;
