using Sideline;

/// <summary>Carries a switch for logs.</summary>
public sealed class Islog : Component
{
    public bool isLog = true;
}
