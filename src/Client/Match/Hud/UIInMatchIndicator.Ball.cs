namespace Zanra;

/// <content>Signs for the ball.</content>
public partial class UIInMatchIndicator
{
    public void OnBallStateChanged(BallState state)
    {
    }

    /// <summary>Shows where the called three of a player comes down if it misses.</summary>
    public void VimorManualThreepointshot_Floormarking(BallState state, Character character)
    {
    }

    /// <summary>Takes away the sign where a ball that was tipped out comes down.</summary>
    public void HideVimorManualChipoutballPosition()
    {
    }
}
