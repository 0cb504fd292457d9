namespace Zanra;

/// <summary>A defender catches a pass. He cannot yet.</summary>
public abstract partial class InterceptCatch : Intercept;
