using Zanra.Network;

namespace Zanra;

/// <summary>
/// The state of the match as the authority publishes it: what is played, the clocks, the attack and the score.
/// </summary>
public sealed partial class GameState : Message
{
    /// <summary>Whether <see cref="DeepClone"/> copies field by field; otherwise it goes by way of the wire.</summary>
    public static bool cloneUseHelperFunction = true;

    [Required(1)]
    public partial GameBehaviour.ID behaviour { get; set; }

    /// <summary>When the state was set, on the match clock.</summary>
    [Required(2)]
    public partial float time { get; set; }

    [Optional(6)]
    public partial float matchRemainTime { get; set; }

    /// <summary>0 or 1, and -1 when no team attacks.</summary>
    [Optional(7)]
    public partial int attackTeam { get; set; }

    [Optional(8)]
    public partial float attackRemainTime { get; set; }

    /// <summary>The scores of both teams; empty until the authority fills it.</summary>
    [Repeated(10)]
    public partial List<int> scores { get; }

    /// <summary>Counts the possessions.</summary>
    [Required(20)]
    public partial uint turn { get; set; }

    [Required(21, Copying = Copying.LeftOut)]
    public partial bool is_turnover { get; set; }

    public GameState DeepClone() => cloneUseHelperFunction ? Clone() : WireForm.Copy(this);
}
