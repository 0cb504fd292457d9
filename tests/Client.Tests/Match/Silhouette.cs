using System.Numerics;
using Sideline;

/// <summary>A body in the midst of a clip, as somebody sees it who looks from one side.</summary>
internal static class Silhouette
{
    private const float Cell = 0.01f;
    private const int Cells = 720;

    /// <summary>Square centimetres in which a surface shows its inner side: there the body is open.</summary>
    public static int CountInsides(Animator player, AnimationClip clip, float yaw)
    {
        Pose pose = new(player.Skeleton!.BoneCount);
        clip.Sample(clip.Length / 2, pose);
        pose.FitTo(player.Skeleton);
        SolvedPose solved = new(player.Skeleton);
        solved.Solve(pose);
        solved.FillSkinMatrices();
        player.Transform.LocalAngles = new Vector3(0, yaw, 0);
        Figure figure = player.Object.GetInChildren<Figure>()!;
        figure.Bones = solved.SkinMatrices;
        Vector3[] corners = figure.PlaceCorners();
        List<int> triangles = figure.Model!.Mesh.Triangles;
        (float Depth, bool IsInside)[] seen = [.. Enumerable.Repeat((float.MaxValue, false), Cells * Cells)];
        for (int i = 0; i < triangles.Count; i += 3)
        {
            Draw(corners[triangles[i]], corners[triangles[i + 1]], corners[triangles[i + 2]], seen);
        }

        return seen.Count(cell => cell.IsInside);
    }

    /// <summary>Fills the cells of a triangle, seen against the z axis, where nothing lies before it.</summary>
    private static void Draw(Vector3 a, Vector3 b, Vector3 c, (float Depth, bool IsInside)[] seen)
    {
        float area = ((b.X - a.X) * (c.Y - a.Y)) - ((b.Y - a.Y) * (c.X - a.X));
        Vector3 low = Vector3.Min(a, Vector3.Min(b, c)) / Cell;
        Vector3 high = Vector3.Max(a, Vector3.Max(b, c)) / Cell;
        for (int y = (int)MathF.Ceiling(low.Y); area != 0 && y <= high.Y; y++)
        {
            for (int x = (int)MathF.Ceiling(low.X); x <= high.X; x++)
            {
                Vector2 p = new Vector2(x, y) * Cell;
                float ofB = (((p.X - a.X) * (c.Y - a.Y)) - ((p.Y - a.Y) * (c.X - a.X))) / area;
                float ofC = (((b.X - a.X) * (p.Y - a.Y)) - ((b.Y - a.Y) * (p.X - a.X))) / area;
                float depth = -(a.Z + (ofB * (b.Z - a.Z)) + (ofC * (c.Z - a.Z)));
                int cell = ((y + (Cells / 2)) * Cells) + x + (Cells / 2);
                if (ofB >= 0 && ofC >= 0 && ofB + ofC <= 1 && depth < seen[cell].Depth)
                {
                    seen[cell] = (depth, area < 0);
                }
            }
        }
    }
}
