/*
 * Turns the outcome of one attempt into an icon and a tint.
 */
using Sideline;

namespace Zanra;

/// <summary>The mark of one attempt.</summary>
public sealed partial class UIBasicTrainingTaskItem : Component
{
    public Icon mainImage = null!;
    [Names(NameKind.Icon)] public string defaultSprite = "";
    [Names(NameKind.Icon)] public string failSprite = "";
    [Names(NameKind.Icon)] public string completeSprite = "";

    public enum Achievement
    {
        None = 0,
        Fail = 1,
        Success = 2,
    }

    /// <summary>
    /// Icon and tint change together, so a mark can be repainted from any earlier state; None and
    /// values outside the enum take the default pair.
    /// </summary>
    public void UpdateProgress(Achievement achievement)
    {
        (mainImage.Id, mainImage.Tint) = achievement switch
        {
            Achievement.Fail => (failSprite, "rose"),
            Achievement.Success => (completeSprite, "teal"),
            _ => (defaultSprite, "lilac"),
        };
    }
}
