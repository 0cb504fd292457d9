using Sideline.ContentBuilder;

namespace Sideline.Tests;

public sealed class KneeTests
{
    [Fact]
    public void Nobody_has_his_knees_in_the_floor()
    {
        Repertoire repertoire = new("MD");
        Skeleton skeleton = repertoire.Skeleton;
        SolvedPose body = new(skeleton);
        Pose pose = new(skeleton.BoneCount);
        Assert.All(repertoire.Moves.Files.Keys, move =>
        {
            AnimationClip clip = repertoire.Controller.FindClip(move)!;
            for (float time = 0; time <= clip.Length; time += 0.05f)
            {
                clip.Sample(time, pose);
                body.Solve(pose);
                foreach (int leg in (int[])[Skeleton.LeftLeg, Skeleton.RightLeg])
                {
                    Assert.True(body.Joints[skeleton.Limbs[leg].Lower].Y > 0, $"{move} kneels in the floor at {time:0.00} s.");
                }
            }
        });
    }
}
