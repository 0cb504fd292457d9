using System.Numerics;

namespace Sideline;

/// <summary>A drawing from the icon file.</summary>
public sealed class Icon : Widget
{
    private string _id = "";
    private string _tint = "cream";
    private float _size = 32;

    /// <summary>The icon's name in the icon set.</summary>
    [Names(NameKind.Icon)]
    public string Id { get => _id; set => Change(ref _id, value); }

    /// <summary>The colour of signs; stickers keep their own and take only its opacity.</summary>
    [Names(NameKind.Colour)]
    public string Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>The icon's width and height, in canvas units.</summary>
    public float Size { get => _size; set => Change(ref _size, value); }

    internal override Vector2 ContentSize(float room) => new(_size);
}
