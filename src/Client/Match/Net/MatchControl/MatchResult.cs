namespace Zanra;

/// <summary>One player's final statistics.</summary>
public sealed partial class MatchResult : Message
{
    [Required(1)] public partial uint uid { get; set; }
    [Required(2)] public partial uint charID { get; set; }
    [Required(3)] public partial uint model { get; set; }

    /// <summary>How many two-point baskets the player made.</summary>
    [Required(4)] public partial uint doublepoint { get; set; }

    /// <summary>How many three-point baskets the player made.</summary>
    [Required(5)] public partial uint threepoints { get; set; }

    [Required(6)] public partial uint rebound { get; set; }
    [Required(7)] public partial uint assist { get; set; }
    [Required(8)] public partial uint steal { get; set; }
    [Required(9)] public partial uint block { get; set; }

    /// <summary>Loose balls won.</summary>
    [Required(10)] public partial uint loose { get; set; }
}
