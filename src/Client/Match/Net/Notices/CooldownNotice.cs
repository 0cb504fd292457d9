namespace Zanra;

/// <summary>Cooldowns that the server ends now.</summary>
public sealed partial class CooldownNotice : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Repeated(2)] public partial List<int> endIndex { get; }
}
