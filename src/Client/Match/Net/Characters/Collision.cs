namespace Zanra;

/// <summary>A character has run into another one and reacts.</summary>
public sealed partial class Collision : Message
{
    /// <summary>The reaction, or the action that it keeps while it stops.</summary>
    [Required(1)] public partial CharacterBehaviour.ID behaviour { get; set; }

    [Required(2)] public partial uint turn { get; set; }
    [Required(3)] public partial uint packetindex { get; set; }

    /// <summary>Where the colliding character stops, despite the name.</summary>
    [Required(4)] public partial Vec3? ServerStartPos { get; set; }

    [Required(5)] public partial Vec3? ClientDirectionVector { get; set; }

    /// <summary>The ID of the character who was run into.</summary>
    [Required(6)] public partial uint targetuid { get; set; }

    [Optional(7)] public partial Vec3? ServerPos { get; set; }
}
