using Tables;

namespace Sideline.ContentBuilder;

/// <summary>
/// The numbers by which messages name the clips. The game reads them by itself, and passes over whatever is wrong
/// (<see cref="Zanra.GameManager.ParseAnimationClipID"/>): so this is here for the check only.
/// </summary>
[Table("assets/zanragame/res/tables/characteranimationclips.csv")]
public static class ClipNumberTable
{
    /// <summary>A clip.</summary>
    public sealed class Row
    {
        /// <summary>Its number.</summary>
        [Key] public int id;

        /// <summary>The name of its state.</summary>
        [Key] public string clip = "";
    }
}
