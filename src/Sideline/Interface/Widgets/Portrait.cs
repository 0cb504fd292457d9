using System.Numerics;

namespace Sideline;

/// <summary>Puts the head that a drawing names into a still view below the object that shows the drawing.</summary>
internal static class Portrait
{
    private const string Name = "Portrait";
    private const float Span = 0.46f;

    // From the joint at the top of the neck up to the eyes.
    private const float Rise = 0.09f;

    public static void Show(SceneObject holder, string head)
    {
        holder.Find(Name)?.DestroyNow();
        if (head.Length == 0)
        {
            return;
        }

        SceneObject portrait = new(Name, holder) { SiblingIndex = 0 };
        portrait.Add<Place>(place => (place.At, place.Width, place.Height) = (new(0, 1), new(1, 0), new(1, 0)));
        FigureView view = portrait.Add<FigureView>(made => (made.IsStill, made.Span) = (true, Span));
        SceneObject? body = holder.Engine.Assets?.Load<Template>(head)?.Copy(view.Stage);
        if (body?.Get<Animator>()?.Skeleton is not { } skeleton)
        {
            Log.Error($"There is no body \"{head}\" to take a head from.");
            return;
        }

        body.Transform.LocalAngles = new Vector3(0, 166, 0);
        view.Middle = skeleton.Joints[skeleton.Head].Y + Rise;
        foreach (Figure figure in body.GetAllInChildren<Figure>(inactiveToo: true))
        {
            figure.Bones = [.. Enumerable.Repeat(Matrix4x4.Identity, figure.Model?.BoneCount ?? 1)];
        }
    }
}
