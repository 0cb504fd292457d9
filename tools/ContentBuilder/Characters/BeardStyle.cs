namespace Sideline.ContentBuilder;

/// <summary>Beards that stand off the face; what lies flat is painted (see <see cref="FaceTrait"/>).</summary>
internal enum BeardStyle
{
    None,
    Full,
    Square,
    Pointed,

    /// <summary>A moustache with its ends turned up.</summary>
    Handlebar,
}
