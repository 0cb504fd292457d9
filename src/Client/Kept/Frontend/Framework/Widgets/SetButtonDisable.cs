using Sideline;

/// <summary>Lets the button on its object be clicked only once, when the click is bound to it.</summary>
public sealed class SetButtonDisable : Component
{
    public void OnClickButton() => Get<Button>()?.Interactable = false;
}
