namespace Zanra;

/// <summary>An action that waits for the authority's consent, and the answer to it.</summary>
public sealed partial class PendingActionPacket : Message
{
    [Required(1)] public partial uint turn { get; set; }
    [Required(2)] public partial uint senderCharID { get; set; }
    [Required(3)] public partial CharacterBehaviour.ID behaviour { get; set; }

    /// <summary>None is consent.</summary>
    [Optional(4)] public partial ActionFailType actionfailtype { get; set; }
}
