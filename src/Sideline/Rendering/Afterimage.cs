using System.Numerics;

namespace Sideline;

/// <summary>
/// A see-through likeness of a figure, without light, outline or shadow. It follows the figure at a distance, or keeps
/// a pose and a place once it is frozen.
/// </summary>
public sealed class Afterimage(Figure figure)
{
    private bool _isShown;

    /// <summary>Whose likeness it is.</summary>
    public Figure Figure => figure;

    /// <summary>How far from the figure it is, in metres.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>The colour within; alpha makes it see-through.</summary>
    public Color Color { get; set; }

    /// <summary>The colour toward its edges.</summary>
    public Color Rim { get; set; }

    /// <summary>How much of both is seen, from 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether it is drawn. Whoever shows it also hides it.</summary>
    public bool IsShown
    {
        get => _isShown;
        set
        {
            if (value && !_isShown)
            {
                Engine.Current.Drawables.Afterimages.Add(this);
            }
            else if (!value && _isShown)
            {
                Engine.Current.Drawables.Afterimages.Remove(this);
            }

            _isShown = value;
        }
    }

    /// <summary>Where the bones were in the world when it was frozen; none while it follows.</summary>
    internal Matrix4x4[]? Bones { get; private set; }

    /// <summary>Whether its mesh has to be bent anew.</summary>
    internal bool IsFresh { get; set; }

    /// <summary>Takes the figure's pose and place of this moment, and keeps them.</summary>
    public void Freeze()
    {
        if (figure.Pose is not { } pose)
        {
            return;
        }

        pose.FillSkinMatrices();
        Bones ??= new Matrix4x4[pose.SkinMatrices.Length];
        for (int i = 0; i < Bones.Length; i++)
        {
            Bones[i] = pose.SkinMatrices[i] * figure.Transform.Matrix;
        }

        IsFresh = true;
    }
}
