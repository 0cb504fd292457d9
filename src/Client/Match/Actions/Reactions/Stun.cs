using System.Numerics;

namespace Zanra;

/// <summary>A character is dazed by a steal or a contact.</summary>
[StandIn("Nobody is dazed.")]
public partial class Stun : StandInAction
{
    /// <summary>Where a dropped ball begins, seen from the feet.</summary>
    public static readonly Vector3 BALL_POSITION = new(0, 1.5f, 0);

    /// <summary>How a dropped ball pops up, in metres a second.</summary>
    public static readonly Vector3 BALL_VELOCITY = new(0, 4, 0);

    public enum Mode
    {
        Defalut = 0,
        DribbleStuck = 1,
        StealAndCatch = 2,
        VimorPassStun = 3,
    }

    public override ID charBehavID => ID.Stun;

    /// <summary>Dazes the character, with his face to whoever caused it.</summary>
    public void StartStun(Character? _lookAtCharacter, bool isballDrop, Mode _mode, bool isSteal)
    {
    }
}
