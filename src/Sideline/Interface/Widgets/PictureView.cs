using System.Numerics;

namespace Sideline;

/// <summary>A picture in its place, whole or in part.</summary>
public sealed class PictureView : Widget
{
    private Picture? _picture;
    private Color _tint = Color.White;
    private float _border;
    private float _amount = 1;
    private FillWay _way;
    private Vector2 _tiles = Vector2.One;
    private bool _keepsShape;
    private Box _part = new(0, 0, 1, 1);

    /// <summary>What is shown.</summary>
    public Picture? Picture { get => _picture; set => Change(ref _picture, value); }

    /// <summary>
    /// What is shown of the picture, in shares of its size, where it neither has a border nor is repeated or filled round.
    /// </summary>
    public Box Part { get => _part; set => Change(ref _part, value); }

    /// <summary>Multiplies the picture's colours; alpha makes it see-through.</summary>
    public Color Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>
    /// How many of the picture's pixels at each side keep their size, as units, while the rest stretches.
    /// </summary>
    public float Border { get => _border; set => Change(ref _border, value); }

    /// <summary>How much of the picture is shown, from 0 to 1. A picture with a border is shown whole.</summary>
    public float Amount { get => _amount; set => Change(ref _amount, value); }

    /// <summary>Where the picture grows to as more is shown.</summary>
    public FillWay Way { get => _way; set => Change(ref _way, value); }

    /// <summary>How often the picture is repeated across and upward. A repeated picture is shown whole.</summary>
    public Vector2 Tiles { get => _tiles; set => Change(ref _tiles, value); }

    /// <summary>The picture is as large as fits in the middle of its place, rather than stretched over all of it.</summary>
    public bool KeepsShape { get => _keepsShape; set => Change(ref _keepsShape, value); }
}
