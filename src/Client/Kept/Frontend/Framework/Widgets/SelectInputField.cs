using Sideline;

/// <summary>Leads a screen to a field for typing.</summary>
public sealed class SelectInputField : Component
{
    public InputField inputField = null!;
}
