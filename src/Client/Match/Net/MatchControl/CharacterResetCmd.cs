namespace Zanra;

/// <summary>Where one character is put when a match is reset.</summary>
public sealed partial class CharacterResetCmd : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial Vec3? pos { get; set; }
    [Required(3)] public partial float yaw { get; set; }
}
