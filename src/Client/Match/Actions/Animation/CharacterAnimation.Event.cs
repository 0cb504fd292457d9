using System.Numerics;

namespace Zanra;

/// <content>The moments of a clip that matter.</content>
public sealed partial class CharacterAnimation
{
    /// <summary>A named moment of a clip: the ball leaves the hand, the character jumps.</summary>
    public sealed class Event
    {
        public string name = "";

        /// <summary>Seconds from the start when the clip is played at <see cref="speed"/>.</summary>
        public float time;

        /// <summary>The record that this belongs to.</summary>
        public CharacterAnimation anim = null!;

        public float speed = 1;

        public Vector3 rootPosition => anim.GetRootPosition(time);

        public Quaternion rootRotation => anim.GetRootRotation(time);

        public Vector3 ballPosition => anim.GetBallPosition(time);

        public Vector3 ballPositionAnimSpace => anim.GetBallPositionAnimSpace(time);

        public Vector3 ballPositionAnimSpaceWithScale(Vector3 rootScale)
            => anim.GetBallPositionAnimSpace(time, rootScale);
    }
}
