/*
 * Gives the shape of a row of clip data, with clipName as its key. Three moments, ball in, ball
 * out and end, each have a pose of ten numbers: root position, root rotation and hand position.
 */
using Tables;

/// <summary>Times and poses of animation clips.</summary>
[Table("Assets/ZanraINShare/Res/Tables/AnimClipData.csv", Cached = false)]
public static partial class AnimClipDataTable
{
    public sealed class Row
    {
        [Key, Clip] public string clipName = "";

        // Seconds.
        public float cancel;
        public float ball_in;
        public float ball_out;
        public float duration;

        // Where root and hand are when the ball comes in, when it goes out, and at the end.
        public float ballin_rootPosition_x;
        public float ballin_rootPosition_y;
        public float ballin_rootPosition_z;
        /// <summary>
        /// The four parts x, y, z and w make one quaternion and belong together; no rotation at all
        /// is 0, 0, 0, 1, not four zeros.
        /// </summary>
        public float ballin_rootRotation_x;
        public float ballin_rootRotation_y;
        public float ballin_rootRotation_z;
        public float ballin_rootRotation_w;
        /// <summary>
        /// The hand has a position only, so these three close the pose.
        /// </summary>
        public float ballin_handPosition_x;
        public float ballin_handPosition_y;
        public float ballin_handPosition_z;
        /// <summary>
        /// The same ten numbers again, for the moment the ball goes out.
        /// </summary>
        public float ballout_rootPosition_x;
        public float ballout_rootPosition_y;
        public float ballout_rootPosition_z;
        public float ballout_rootRotation_x;
        public float ballout_rootRotation_y;
        public float ballout_rootRotation_z;
        public float ballout_rootRotation_w;
        public float ballout_handPosition_x;
        public float ballout_handPosition_y;
        public float ballout_handPosition_z;
        /// <summary>
        /// The pose at the end, in the same order.
        /// </summary>
        public float end_rootPosition_x;
        public float end_rootPosition_y;
        public float end_rootPosition_z;
        public float end_rootRotation_x;
        public float end_rootRotation_y;
        public float end_rootRotation_z;
        public float end_rootRotation_w;
        public float end_handPosition_x;
        public float end_handPosition_y;
        public float end_handPosition_z;
    }
}
