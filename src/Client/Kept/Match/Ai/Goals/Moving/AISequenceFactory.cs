using System.Numerics;

namespace Zanra;

/// <summary>Steers a player by his stick alone.</summary>
public static class AISequenceFactory
{
    /// <summary>Walks to the ball. True when the player is there and somebody has it.</summary>
    public static bool DoPickup(Character character)
    {
        Ball ball = Ball.Current;
        Vector3 place = ball.position.YZero();
        if (Vector3.Distance(place, character.position) < 0.5f && ball.owner != null && !ball.IsLooseBall())
        {
            return true;
        }

        DoMove(character, place);
        return false;
    }

    public static void DoMove(Character character, Vector3 dest) => character.input.move = dest - character.position;
}
