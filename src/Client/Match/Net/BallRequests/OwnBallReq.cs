namespace Zanra;

/// <summary>A character asks to hold the ball from a given time.</summary>
public sealed partial class OwnBallReq : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial float time { get; set; }
    [Required(3)] public partial CharacterBehaviour.ID charBehaviour { get; set; }
}
