using System.Numerics;

namespace Sideline;

/// <summary>Puts the head that a drawing names into a still view below the object that shows the drawing.</summary>
internal static class Portrait
{
    /// <summary>How many metres a head alone takes.</summary>
    private const float HeadSpan = 0.46f;

    private const string Name = "Portrait";

    // From the joint at the top of the neck up to the eyes.
    private const float Rise = 0.09f;

    // From the hips up to the lower edge of a picture that shows more than the head.
    private const float Waist = 0.12f;

    private const float HandsBelow = 0.4f;

    // Metres round all that a pose reaches. What is nearer to the eye than the middle looks a little larger.
    private const float Margin = 0.1f;

    // Radians between a hanging arm and the upright.
    private const float ArmSpread = 0.24f;

    public static void Show(SceneObject holder, string head, string pose, int outfit)
    {
        holder.Find(Name)?.DestroyNow();
        if (head.Length == 0)
        {
            return;
        }

        SceneObject portrait = new(Name, holder) { SiblingIndex = 0 };
        portrait.Add<Place>(place => (place.At, place.Width, place.Height) = (new(0, 1), new(1, 0), new(1, 0)));
        FigureView view = portrait.Add<FigureView>(made => (made.IsStill, made.Span) = (true, HeadSpan));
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
        view.Middle = skeleton.Joints[skeleton.Head].Y + Rise;
        foreach (Figure figure in body.GetAllInChildren<Figure>(inactiveToo: true))
        {
            figure.Bones = [.. Enumerable.Repeat(Matrix4x4.Identity, figure.Model?.BoneCount ?? 1)];
            if (figure.Bones.Length < skeleton.BoneCount)
            {
                continue;
            }

            if (posed is null)
            {
                // High hats and hair make the picture larger. The arms are lower still.
                float top = figure.Model!.Mesh.Positions.Max(corner => corner.Y) + Margin / 4;
                float bottom = view.Middle - (view.Span / 2);
                view.Span = MathF.Max(view.Span, top - bottom);
                view.Middle = bottom + (view.Span / 2);
                LowerArm(figure.Bones, skeleton, skeleton.Limbs[Skeleton.LeftArm]);
                LowerArm(figure.Bones, skeleton, skeleton.Limbs[Skeleton.RightArm]);
            }
            else
            {
                posed.SkinMatrices.CopyTo(figure.Bones, 0);
                Fit(view, figure, posed.Joints[0].Y + Waist);
            }
        }
    }

    /// <summary>Shows a posed body from some height up, with all that it stretches out.</summary>
    private static void Fit(FigureView view, Figure figure, float bottom)
    {
        Vector3[] corners = figure.PlaceCorners();
        view.Span = corners.Max(corner => corner.Y) + Margin - bottom;
        view.Middle = bottom + (view.Span / 2);

        // Hands may hang into what a narrow picture shows below.
        view.Breadth = 2 * (corners.Max(corner => corner.Y > bottom - HandsBelow ? MathF.Abs(corner.X) : 0) + Margin);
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
