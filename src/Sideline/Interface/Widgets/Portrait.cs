using System.Numerics;

namespace Sideline;

/// <summary>Puts the head that a drawing names into a still view below the object that shows the drawing.</summary>
internal static class Portrait
{
    /// <summary>How many metres a head alone takes.</summary>
    public const float HeadSpan = 0.46f;

    private const string Name = "Portrait";

    // From the joint at the top of the neck up to the eyes.
    private const float Rise = 0.09f;

    // Of what is shown beyond a head, a little goes above it: for caps and hair.
    private const float Drop = 0.36f;

    // Radians between a hanging arm and the upright.
    private const float ArmSpread = 0.24f;

    public static void Show(SceneObject holder, string head, float span, string pose, int outfit)
    {
        holder.Find(Name)?.DestroyNow();
        if (head.Length == 0)
        {
            return;
        }

        SceneObject portrait = new(Name, holder) { SiblingIndex = 0 };
        portrait.Add<Place>(place => (place.At, place.Width, place.Height) = (new(0, 1), new(1, 0), new(1, 0)));
        FigureView view = portrait.Add<FigureView>(made => (made.IsStill, made.Span) = (true, span));
        SceneObject? body = holder.Engine.Assets?.Load<Template>(head)?.Copy(view.Stage);
        if (body?.Get<Animator>()?.Skeleton is not { } skeleton)
        {
            Log.Error($"There is no body \"{head}\" to take a head from.");
            return;
        }

        Array.ForEach([.. body.GetAllInChildren<IDressed>(inactiveToo: true)], clothes => clothes.Wear(outfit));
        body.Transform.LocalAngles = new Vector3(0, 166, 0);
        SolvedPose? posed = pose.Length > 0 && holder.Engine.Assets?.Load<AnimationClip>(pose) is { } clip
            ? SolveMidst(clip, skeleton)
            : null;
        view.Middle = (posed?.Joints ?? skeleton.Joints)[skeleton.Head].Y + Rise - ((span - HeadSpan) * Drop);
        foreach (Figure figure in body.GetAllInChildren<Figure>(inactiveToo: true))
        {
            figure.Bones = [.. Enumerable.Repeat(Matrix4x4.Identity, figure.Model?.BoneCount ?? 1)];
            if (figure.Bones.Length < skeleton.BoneCount)
            {
                continue;
            }

            if (posed is null)
            {
                LowerArm(figure.Bones, skeleton, skeleton.Limbs[Skeleton.LeftArm]);
                LowerArm(figure.Bones, skeleton, skeleton.Limbs[Skeleton.RightArm]);
            }
            else
            {
                posed.SkinMatrices.CopyTo(figure.Bones, 0);
            }
        }
    }

    private static SolvedPose SolveMidst(AnimationClip clip, Skeleton skeleton)
    {
        Pose pose = new(skeleton.BoneCount);
        clip.Sample(clip.Length / 2, pose);
        if (skeleton.Fit != 1)
        {
            pose.FitTo(skeleton);
        }

        SolvedPose solved = new(skeleton);
        solved.Solve(pose);
        solved.FillSkinMatrices();
        return solved;
    }

    /// <summary>A body at rest holds its arms out, as nobody does for a picture.</summary>
    private static void LowerArm(Matrix4x4[] bones, Skeleton skeleton, Limb arm)
    {
        Vector3 shoulder = skeleton.Joints[arm.Upper];
        Vector3 reach = skeleton.Joints[arm.End] - shoulder;
        float spread = MathF.Atan2(reach.X, -reach.Y);
        bones[arm.Upper] = Matrix4x4.CreateRotationZ(MathF.CopySign(ArmSpread, spread) - spread, shoulder);
        for (int bone = arm.Upper + 1; bone < skeleton.BoneCount; bone++)
        {
            bones[bone] = bones[bone].IsIdentity ? bones[skeleton.Parents[bone]] : bones[bone];
        }
    }
}
