using Sideline;

/// <summary>Marks an object of the interface, for scripts.</summary>
public class UIBase : Component;
