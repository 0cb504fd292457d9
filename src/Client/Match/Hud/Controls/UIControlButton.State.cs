namespace Zanra;

/// <content>What the buttons mean at the moment.</content>
public partial class UIControlButton
{
    public enum State
    {
        None = 0,
        OwnBall = 1,
        LooseBall = 2,
        Attack = 3,
        Defence = 4,
    }
}
