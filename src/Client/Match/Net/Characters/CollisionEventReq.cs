namespace Zanra;

/// <summary>Asks that a collision take effect on the other player.</summary>
public sealed partial class CollisionEventReq : Message
{
    /// <summary>The colliding character.</summary>
    [Required(1)] public partial uint charID { get; set; }

    /// <summary>The character that reacts.</summary>
    [Required(2)] public partial uint targetID { get; set; }

    [Required(3)] public partial CharacterBehaviour.ID charBehaviour { get; set; }
    [Required(4)] public partial CharacterBehaviour.ID targetBehaviour { get; set; }
}
