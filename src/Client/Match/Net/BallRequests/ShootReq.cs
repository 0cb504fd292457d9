namespace Zanra;

/// <summary>A character shoots, or sends the ball along a recorded flight.</summary>
public sealed partial class ShootReq : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial CharacterBehaviour.ID characterBehaviour { get; set; }
    [Required(3)] public partial BallBehaviour.Type type { get; set; }

    /// <summary>When the ball leaves the hand.</summary>
    [Required(4)] public partial float time { get; set; }

    /// <summary>The recorded flight that the ball follows.</summary>
    [Required(5)] public partial string? animation { get; set; }

    [Required(6)] public partial bool threePoint { get; set; }
    [Required(7)] public partial Vec3? position { get; set; }

    /// <summary>Decided before the request is sent.</summary>
    [Required(8)] public partial bool goalIn { get; set; }

    [Required(9)] public partial bool marked { get; set; }

    /// <summary>When the ball is loose, or the goal counts.</summary>
    [Required(10)] public partial float loseballTime { get; set; }

    /// <summary>Until when the shot may still be called off; 0: it can't be.</summary>
    [Required(11)] public partial float cancelTime { get; set; }

    [Required(12)] public partial uint passiveSkillId { get; set; }
}
