using Sideline;

/// <summary>Marks the part of the chat that says whom one talks to, for scripts.</summary>
public sealed class ZanraGameChatUIInfo : Component;
