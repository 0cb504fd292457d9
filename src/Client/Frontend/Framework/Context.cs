/// <summary>Describes a screen or a window that may be opened.</summary>
public abstract class Context;
