using System.Numerics;

namespace Zanra;

/// <content>What has been decided about a pass before it is thrown.</content>
public partial class Pass
{
    public struct PassData
    {
        public BallAnimation? ballAnimation;

        /// <summary>The passer's clip.</summary>
        public string charAnim;

        /// <summary>The ball's recorded flight.</summary>
        public string ballAnim;

        /// <summary>The way the passer faces meanwhile.</summary>
        public float lookYaw;

        public bool isLongPass;

        /// <summary>He turns to the receiver.</summary>
        public bool isTurn;

        public BallBehaviour.PassType type;

        /// <summary>Where and when the ball leaves his hands.</summary>
        public Vector3 startPos;
        public float startTime;

        /// <summary>The flight's number among those of its kind: the longer, the higher.</summary>
        public int level;
    }
}
