namespace Sideline.ContentBuilder;

/// <summary>A spectator: a body of few triangles that knows how to sit and how to cheer.</summary>
internal sealed class Fan
{
    private const float Detail = 0.17f;

    public Fan(Body body, MoveFolder moves)
    {
        Skeleton = new HumanSkeleton(body);
        Mesh = new CharacterMesher(Skeleton).Build(Detail)[0];
        Sit = Bake("sit", moves);
        Cheer = Bake("cheer", moves);
    }

    public HumanSkeleton Skeleton { get; }

    public MeshData Mesh { get; }

    public AnimationClip Sit { get; }

    public AnimationClip Cheer { get; }

    private AnimationClip Bake(string move, MoveFolder moves)
        => MoveBaker.Bake(Skeleton, MoveReader.Read(moves.Files[move], moves), move).Clip;
}
