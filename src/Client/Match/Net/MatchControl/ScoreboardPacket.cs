namespace Zanra;

/// <summary>One player's box score while the match runs.</summary>
public sealed partial class ScoreboardPacket : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial uint score { get; set; }
    [Required(3)] public partial uint rebound { get; set; }
    [Required(4)] public partial uint steal { get; set; }

    /// <summary>How many three-point baskets the player made.</summary>
    [Required(5)] public partial uint threepoints { get; set; }

    [Required(6)] public partial uint block { get; set; }

    /// <summary>Loose balls won.</summary>
    [Required(7)] public partial uint loose { get; set; }

    /// <summary>How many two-point baskets the player made; not his points.</summary>
    [Required(8)] public partial uint points { get; set; }

    [Required(9)] public partial uint assist { get; set; }
}
