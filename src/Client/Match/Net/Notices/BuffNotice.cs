namespace Zanra;

/// <summary>The server switches a buff on or off.</summary>
public sealed partial class BuffNotice : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial int buffIndex { get; set; }
    [Required(3)] public partial bool onOff { get; set; }
}
