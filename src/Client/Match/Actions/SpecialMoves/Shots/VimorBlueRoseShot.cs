namespace Zanra;

/// <summary>A special move: <see cref="VimorRoseShot"/> with another flight.</summary>
public class VimorBlueRoseShot : VimorRoseShot
{
    public override ID charBehavID => ID.VimorBlueRoseShot;

    protected override BallBehaviour.Type ballBehavType => BallBehaviour.Type.TWINS_SHOT;
}
