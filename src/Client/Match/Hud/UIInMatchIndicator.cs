/*
 * Gives the match a single shared object to call for signs on the court; the methods here have
 * empty bodies and change nothing.
 */
namespace Zanra;

/// <summary>Signs on the court itself.</summary>
[StandIn("The court does not show where the ball comes down, nor whom the user plays next.")]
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
