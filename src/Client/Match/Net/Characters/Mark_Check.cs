namespace Zanra;

/// <summary>Asks which defenders mark a player; the answer says whether the marking holds.</summary>
public sealed partial class Mark_Check : Message
{
    [Repeated(1)] public partial List<uint> markcharID { get; }
    [Required(2)] public partial uint marktargetcharID { get; set; }
    [Required(3)] public partial bool marksuccess { get; set; }
}
