namespace Zanra;

/// <summary>
/// What one character is doing, and everything that a copy of it needs to do the same: the action and its start, the
/// way, the animation, and the action's dealings with the ball. Positions are in metres, yaws in degrees, times in
/// seconds of the match clock, characters named by their number in the match with 0 for none.
/// </summary>
public sealed partial class CharacterState : Message
{
    [Required(10)] public partial CharacterBehaviour.ID behaviour { get; set; }

    /// <summary>The possession in which the record was made; it is worthless in any other.</summary>
    [Required(11)] public partial uint turn { get; set; }

    /// <summary>When the record was sent.</summary>
    [Required(12)] public partial float timeStamp { get; set; }

    /// <summary>
    /// Raised by the authority each time it puts the character right, so that older records can be told.
    /// </summary>
    [Optional(13)] public partial uint packetindex { get; set; }

    [Optional(14)] public partial ActionMode actionmode { get; set; }

    /// <summary>The kind of the action where it differs from what <see cref="behaviour"/> implies.</summary>
    [Optional(15)] public partial ActionType actiontype { get; set; }

    /// <summary>When the action and its animation began; the receiver puts its own clock here.</summary>
    [Optional(20)] public partial float time { get; set; }

    /// <summary>Where the action begins: the pivot of its animation's movement.</summary>
    [Optional(30)] public partial Vec3? position { get; set; }

    /// <summary>Where the action leaves the character.</summary>
    [Optional(32)] public partial Vec3? targetPosition { get; set; }

    [Optional(33)] public partial Vec3? velocity { get; set; }

    /// <summary>The velocity that the character accelerates toward.</summary>
    [Optional(34)] public partial Vec3? targetVelocity { get; set; }

    /// <summary>The way the character faces, in degrees; its animation's movement is turned by as much.</summary>
    [Optional(35)] public partial float yaw { get; set; }

    /// <summary>The character to face instead.</summary>
    [Optional(36)] public partial uint lookTarget { get; set; }

    /// <summary>What the eyes and the upper body turn to.</summary>
    [Optional(37)] public partial Vec3? lookTargetPos { get; set; }

    /// <summary>The animator's state to play; empty for no change.</summary>
    [Optional(40)] public partial string motionstate { get; set; }

    /// <summary>The clip whose own movement moves the character; empty when its velocity does.</summary>
    [Optional(41)] public partial string charanim { get; set; }

    /// <summary>Stretches that movement so that it ends where the action wants; absent for (1, 1, 1).</summary>
    [Optional(42)] public partial Vec3? rootAnimScale { get; set; }

    /// <summary>Begin the animation again even if it is playing.</summary>
    [Optional(43)] public partial bool forceAnimPlay { get; set; }

    [Optional(50)] public partial bool giveMeTheBall { get; set; }

    /// <summary>The character that this one guards, or the receiver of its pass.</summary>
    [Optional(51)] public partial uint markTarget { get; set; }

    /// <summary>Whether others push the character, who then moves with contact checks.</summary>
    [Optional(52)] public partial bool collision { get; set; }

    [Optional(53)] public partial bool cancel { get; set; }

    /// <summary>The outcome, where the acting side decides it.</summary>
    [Optional(60)] public partial bool success { get; set; }

    /// <summary>Whether the character moves on its own rather than by input.</summary>
    [Optional(70)] public partial bool autoMove { get; set; }

    /// <summary>The special-move style whose animations the action uses; 0 for the usual ones.</summary>
    [Optional(80)] public partial uint vimorStyle { get; set; }

    /// <summary>The chance of a shot, in per cent.</summary>
    [Optional(81)] public partial float shootpercent { get; set; }

    /// <summary>Of a shot: the shooter was marked. Of a pass: it is a nice one.</summary>
    [Optional(82)] public partial bool shootmarked { get; set; }

    /// <summary>Where the ball is when it is released, caught, blocked or dropped.</summary>
    [Optional(83)] public partial Vec3? ballPos { get; set; }

    [Optional(84)] public partial Vec3? ballVelocity { get; set; }

    /// <summary>The match time at which the ball leaves the hand.</summary>
    [Optional(85)] public partial float balltime { get; set; }

    [Optional(86)] public partial uint receiver { get; set; }

    /// <summary>The character that takes the ball from this action.</summary>
    [Optional(87)] public partial uint intercepter { get; set; }

    [Optional(88)] public partial BallBehaviour.PassType passType { get; set; }

    /// <summary>The recorded flight that the ball follows.</summary>
    [Optional(89)] public partial string ballanimation { get; set; }

    /// <summary>
    /// Of a pass, whether it is a long one; of a shot, despite the name, whether it is a three-pointer.
    /// </summary>
    [Optional(90)] public partial bool isLongPass { get; set; }

    /// <summary>Where on the court the ball leaves; decides between two and three points.</summary>
    [Optional(91)] public partial Vec3? shootfutureposition { get; set; }

    /// <summary>Where the present leg of the way began; from the authority: where it has to begin.</summary>
    [Optional(100)] public partial Vec3? ServerStartPos { get; set; }

    /// <summary>Where the authority sends the character.</summary>
    [Optional(101)] public partial Vec3? ServerDestPos { get; set; }

    [Optional(102)] public partial float ServerMoveTime { get; set; }

    /// <summary>The direction of the present leg of the way; zero when standing.</summary>
    [Optional(103)] public partial Vec3? ClientDirectionVector { get; set; }

    [Optional(104)] public partial float GameStartTime { get; set; }

    /// <summary>Seconds between the last shot's arrival here and this action, which goes for its ball.</summary>
    [Optional(105)] public partial float ServerLastestTime { get; set; }

    /// <summary>The action (<see cref="CharacterBehaviour.ID"/>) of the other character involved.</summary>
    [Optional(106)] public partial uint ColideTarget { get; set; }

    /// <summary>The character's latency in seconds, from the authority.</summary>
    [Optional(110)] public partial float fNetworkLatency { get; set; }

    [Optional(120)] public partial StateID stateID { get; set; }
    [Optional(121)] public partial uint passLevel { get; set; }

    /// <summary>The category that the action chose its animation from; "new" until it has.</summary>
    [Optional(122)] public partial string category { get; set; }

    /// <summary>Why the authority refused the action.</summary>
    [Optional(123)] public partial ActionFailType actionfailtype { get; set; }

    /// <summary>A copy of the character goes to <see cref="ServerDestPos"/> first.</summary>
    [Optional(124)] public partial bool forcedTracing { get; set; }

    /// <summary>The sender shows nothing of the action until the match server has sent this record back.</summary>
    [Optional(125, OnlyTravels = true)] public partial bool awaitsEcho { get; set; }
}
