namespace Zanra;

/// <summary>How often a computer player chooses each kind of play, in per cent.</summary>
public sealed partial class AIProb : Message
{
    [Required(1)] public partial float screen { get; set; }
    [Required(2)] public partial float steal { get; set; }
    [Required(3)] public partial float block { get; set; }
    [Required(4)] public partial float threePoint { get; set; }
    [Required(5)] public partial float shootFake { get; set; }
    [Required(6)] public partial float boxout { get; set; }
    [Required(7)] public partial float defFaceup { get; set; }
    [Required(8)] public partial float defStance { get; set; }
    [Required(9)] public partial float defPostSpin { get; set; }
    [Required(10)] public partial float dodge { get; set; }
    [Required(11)] public partial float dribble { get; set; }
    [Required(12)] public partial float threeLineMoving { get; set; }
    [Required(13)] public partial float mark { get; set; }
    [Required(14)] public partial float rebound { get; set; }
    [Required(15)] public partial float middleShoot { get; set; }
    [Required(16)] public partial float insideShoot { get; set; }
    [Required(17)] public partial float noMark { get; set; }
    [Required(18)] public partial float helpTeam { get; set; }
    [Required(19)] public partial float idle { get; set; }
    [Required(20)] public partial float insideDunk { get; set; }
    [Required(21)] public partial float keepArea { get; set; }
    [Required(22)] public partial float layup { get; set; }
    [Required(23)] public partial float pickup { get; set; }
    [Required(24)] public partial float postup { get; set; }
    [Required(25)] public partial float passRequest { get; set; }
    [Required(26)] public partial float pass { get; set; }
}
