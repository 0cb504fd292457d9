namespace Zanra;

/// <summary>Signs on the court itself.</summary>
public partial class UIInMatchIndicator : Singleton<UIInMatchIndicator>
{
    public void OnCharacterStateChanged(Character character)
    {
    }

    public void ActivateControlChangeIndicator(Character? current, Character? next)
    {
    }
}
