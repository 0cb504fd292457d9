using System.Numerics;

namespace Sideline;

/// <summary>Shows a body in the pose of its object's animator, or a thing that does not bend, such as a ball.</summary>
public sealed class Figure : Component
{
    private static readonly Matrix4x4[] s_stiff = [Matrix4x4.Identity];

    private Animator? _animator;
    private List<Figure>? _cast;

    /// <summary>The figure's shape.</summary>
    public FigureModel? Model { get; set; }

    /// <summary>The colours and prints that the figure wears.</summary>
    public FigureLook? Look { get; set; }

    /// <summary>How dark the soft spots under it are, from 0 to 1.</summary>
    public float ShadowStrength { get; set; } = 0.6f;

    /// <summary>Whether lines are drawn round the figure. They would bury what is as thin as a cord.</summary>
    public bool HasOutline { get; set; } = true;

    /// <summary>
    /// Whether the figure may be shown as a kept picture while it is far away. Of all such pictures one is painted
    /// anew in a frame, so they cost little and move in steps.
    /// </summary>
    public bool IsBystander { get; set; }

    /// <summary>A colour laid over the whole figure, as strong as its alpha: a flash, a ghost, a highlight.</summary>
    public Color Tint { get; set; }

    /// <summary>How far from its object the figure is drawn, in metres along the world's axes.</summary>
    public Vector3 Shift { get; set; }

    /// <summary>How much of its own colours the figure has lost, from 0 to 1.</summary>
    public float Grey { get; set; }

    /// <summary>The animator that bends the figure; found on its object, above or below it when not set.</summary>
    public Animator? Animator
    {
        get => _animator.OrNull() ?? (_animator = Object.GetInParents<Animator>() ?? Object.GetInChildren<Animator>());
        set => _animator = value;
    }

    /// <summary>
    /// Where every part is, as its change from the model's own space, for what bends without an animator: a net, a
    /// flag.
    /// </summary>
    public Matrix4x4[]? Bones { get; set; }

    /// <summary>The pose for this frame; none while its animator plays nothing.</summary>
    internal SolvedPose? Pose => Bones is null && Model is { BoneCount: > 1 } ? Animator?.PoseForDrawing() : null;

    /// <summary>From the model's own space to where it is drawn.</summary>
    internal Matrix4x4 Matrix => Transform.Matrix
        * Matrix4x4.CreateTranslation(Shift + (Object.Parent?.Transform.Poser?.DrawnAside ?? Vector3.Zero));

    internal static ReadOnlySpan<Matrix4x4> Stiff => s_stiff;

    /// <summary>Where the corners of its mesh are while it is bent by <see cref="Bones"/>.</summary>
    public Vector3[] PlaceCorners()
    {
        Matrix4x4[] bones = Bones ?? s_stiff;
        MeshData mesh = Model!.Mesh;
        return
        [
            .. mesh.Positions.Zip(mesh.Skin, (place, skin) => Vector3.Transform(
                place,
                ((bones[skin.Bone0] * skin.Weight0) + (bones[skin.Bone1] * skin.Weight1)
                    + (bones[skin.Bone2] * skin.Weight2) + (bones[skin.Bone3] * skin.Weight3)) * Matrix)),
        ];
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        _cast = Object.GetInParents<FigureStage>()?.Figures ?? Engine.Drawables.Figures;
        _cast.Add(this);
        Engine.Drawables.Expect(Look?.Decals);
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => _cast?.Remove(this);
}
