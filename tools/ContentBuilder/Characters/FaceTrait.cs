namespace Sideline.ContentBuilder;

/// <summary>What makes a drawn face that of one person.</summary>
internal enum FaceTrait
{
    Beard,
    Goatee,
    Moustache,
    Stubble,
    Grin,
    Smile,
    Stern,
    Lashes,
    Soft,
    Freckles,
    Scar,
    Paint,
}
