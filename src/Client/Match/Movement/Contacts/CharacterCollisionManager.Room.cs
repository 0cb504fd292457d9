using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// Room for bodies. By the rules players run and jump through each other, and come down in one spot: their bodies are
/// seen beside each other. A crowd is parted as a whole, or who gives way to one would step into the next.
/// </content>
public sealed partial class CharacterCollisionManager
{
    private const int Rounds = 10;

    /// <summary>The part of the way home that a body goes in each round, before others push it away.</summary>
    private const float Homing = 0.25f;

    private static void MakeRoom(List<Character> all)
    {
        Span<Body> bodies = stackalloc Body[all.Count];
        for (int i = 0; i < bodies.Length; i++)
        {
            bodies[i] = new Body(all[i]);
        }

        for (int round = 0; round < Rounds; round++)
        {
            for (int i = 0; i < bodies.Length; i++)
            {
                bodies[i].Place = Vector3.Lerp(bodies[i].Place, bodies[i].Home, Homing);
            }

            for (int i = 0; i < bodies.Length; i++)
            {
                for (int k = i + 1; k < bodies.Length; k++)
                {
                    Part(ref bodies[i], ref bodies[k]);
                }
            }
        }

        for (int i = 0; i < bodies.Length; i++)
        {
            all[i].positioner.room = bodies[i].Place - bodies[i].Home;
        }
    }

    private static void Part(ref Body one, ref Body other)
    {
        Vector3 way = other.Place - one.Place;
        float overlap = ((one.Width + other.Width) / 2) - way.Length();
        float share = one.Yielding + other.Yielding;
        if (overlap > 0 && share > 0)
        {
            Vector3 apart = (way == Vector3.Zero ? Vector3.UnitX : VectorEx.Normalize(way)) * (overlap / share);
            one.Place -= apart * one.Yielding;
            other.Place += apart * other.Yielding;
        }
    }

    /// <summary>A body on its way from where it is seen to where its player is.</summary>
    private struct Body
    {
        public readonly Vector3 Home;
        public readonly float Width;

        /// <summary>1, or 0 for who has or gets the ball: it is where his hands are.</summary>
        public readonly float Yielding;

        public Vector3 Place;

        public Body(Character player)
        {
            Home = player.position.YZero();
            Width = player.model.OrNull()?.Get<Trunk>()?.Width ?? Trunk.UsualWidth;
            bool keepsPlace = Ball.Instance is { } ball
                && (ball.IsOwner(player.charID)
                    || (ball.nextState is { behaviour: BallBehaviour.ID.OWNED } next && next.charID == player.charID));
            Yielding = keepsPlace ? 0 : 1;

            // Nobody can change sides as fast as the rules have him run through somebody.
            Place = Home + (player.positioner.bodyAside * Yielding);
        }
    }
}
