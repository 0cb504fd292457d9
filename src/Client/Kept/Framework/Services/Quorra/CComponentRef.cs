using Sideline;

namespace Quorra;

/// <summary>Settings of a component, kept for scripts.</summary>
public class CComponentRef : Component;
