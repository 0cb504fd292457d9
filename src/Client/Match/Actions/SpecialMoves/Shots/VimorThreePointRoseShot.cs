namespace Zanra;

/// <summary>A special move: <see cref="VimorRoseShot"/> from behind the arc.</summary>
public class VimorThreePointRoseShot : VimorRoseShot
{
    public override ID charBehavID => ID.VimorThreePointRoseShot;

    protected override BallBehaviour.Type ballBehavType => BallBehaviour.Type.TWINS_SHOT;
}
