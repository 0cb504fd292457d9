namespace Zanra;

/// <summary>The ball is set loose: knocked away, dropped, deflected, blocked or tipped.</summary>
public sealed partial class PhysicsBallReq : Message
{
    /// <summary>The ID of the character who sets the ball loose; 0 for a part of the court.</summary>
    [Required(1)] public partial uint charID { get; set; }

    [Required(2)] public partial CharacterBehaviour.ID charBehaviour { get; set; }
    [Required(3)] public partial float time { get; set; }
    [Required(4)] public partial Vec3? position { get; set; }
    [Required(5)] public partial Vec3? velocity { get; set; }
    [Required(6)] public partial float balltime { get; set; }
    [Required(7)] public partial string? charanim { get; set; }
    [Required(8)] public partial BallBehaviour.Type ballBehaviourType { get; set; }
}
