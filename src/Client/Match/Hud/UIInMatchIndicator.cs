namespace Zanra;

/// <summary>Signs on the court itself.</summary>
[StandIn("The court shows no signs: where the ball comes down, whom the user plays next.")]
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
