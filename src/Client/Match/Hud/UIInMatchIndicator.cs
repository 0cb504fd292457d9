namespace Zanra;

/// <summary>Signs on the court itself.</summary>
public partial class UIInMatchIndicator : Singleton<UIInMatchIndicator>
{
    public void SetShowIndicator(bool isShown)
    {
    }

    public void OnCharacterStateChanged(Character character)
    {
    }

    public void ActivateControlChangeIndicator(Character? current, Character? next)
    {
    }
}
