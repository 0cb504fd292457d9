namespace Zanra;

/// <content>Signs for the ball.</content>
public partial class UIInMatchIndicator
{
    public void OnBallStateChanged(BallState state)
    {
    }

    /// <summary>Takes away the sign where a ball that was tipped out comes down.</summary>
    public void HideVimorManualChipoutballPosition()
    {
    }
}
