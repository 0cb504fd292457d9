using System.Numerics;

namespace Zanra;

/// <summary>Where the players of one kind of match stand. A place is a point of the court and, in w, the yaw.</summary>
public sealed class MatchSetting
{
    public readonly List<Vector4> listPosition_JumpBall_Team1 = [];
    public readonly List<Vector4> listPosition_JumpBall_Team2 = [];

    /// <summary>The attackers' places after a basket; the first one's holder has the ball.</summary>
    public readonly List<Vector4> listPosition_Resume_Offence = [];
    public readonly List<Vector4> listPosition_Resume_Defence = [];
}
