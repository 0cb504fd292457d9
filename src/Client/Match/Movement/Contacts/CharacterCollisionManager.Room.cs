using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// Room for bodies. Jumpers pass through each other and come down in one spot, and no rule parts them again: their bodies
/// are then seen beside each other. A crowd is parted as a whole, or who gives way to one would step into the next.
/// </content>
public sealed partial class CharacterCollisionManager
{
    private const int Rounds = 10;

    /// <summary>What a body needs of its width in the air, where more would take the hands off the ball.</summary>
    private const float PartInTheAir = 0.85f;

    private static void MakeRoom(List<Character> all)
    {
        for (int i = 0; i < all.Count; i++)
        {
            all[i].positioner.room = Vector3.Zero;
        }

        for (int round = 0; round < Rounds && PartAll(all); round++)
        {
            // Who has just made room for one may stand in the next.
        }
    }

    private static bool PartAll(List<Character> all)
    {
        bool isCrowded = false;
        for (int i = 0; i < all.Count; i++)
        {
            for (int k = i + 1; k < all.Count; k++)
            {
                isCrowded |= Part(all[i], all[k]);
            }
        }

        return isCrowded;
    }

    /// <summary>Moves two bodies apart that stand in each other, and answers whether they did.</summary>
    private static bool Part(Character one, Character other)
    {
        (CharacterPosition first, CharacterPosition second) = (one.positioner, other.positioner);
        Vector3 way = (other.position + second.room - one.position - first.room).YZero();
        float width = (WidthOf(one) + WidthOf(other)) / 2;
        width *= first.isInTheAir || second.isInTheAir ? PartInTheAir : 1;
        float overlap = width - way.Length();
        (float firstPart, float secondPart) = (KeepsPlace(one), KeepsPlace(other)) switch
        {
            (true, true) => (0, 0),
            (true, false) => (0, 1),
            (false, true) => (1, 0),
            _ => (0.5f, 0.5f),
        };
        if (overlap < 0.01f || firstPart + secondPart == 0)
        {
            return false;
        }

        Vector3 aside = (way == Vector3.Zero ? Vector3.UnitX : VectorEx.Normalize(way)) * overlap;
        first.room -= aside * firstPart;
        second.room += aside * secondPart;
        return true;
    }

    private static float WidthOf(Character player) => player.model.OrNull()?.Get<Trunk>()?.Width ?? Trunk.UsualWidth;

    // The ball is where his hands are.
    private static bool KeepsPlace(Character player) => Ball.Instance is { } ball
        && (ball.IsOwner(player.charID)
            || (ball.nextState is { behaviour: BallBehaviour.ID.OWNED } next && next.charID == player.charID));
}
