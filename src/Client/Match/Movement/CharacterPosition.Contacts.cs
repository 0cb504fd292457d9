using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>What a contact does to the players.</content>
[StandIn("Contacts between players have no consequences: nobody is held up, stumbles, falls or marks.")]
public sealed partial class CharacterPosition
{
    private const string Unbuilt = "Contacts between players have no consequences yet: nobody stumbles, falls or steps back.";

    public static bool bUseOldCollisionMove;

    /// <summary>The place that is left of the one wanted, among the players whom he touches.</summary>
    public Vector3 ZMoveCollision(Vector3 pos, Vector3 target, List<Character> colliders, bool bPredict)
    {
        if (colliders.Count > 0)
        {
            Log.WarnOnce(Unbuilt);
        }

        return target;
    }

    /// <summary>Lets a defender choose whom he marks.</summary>
    public void SetTarget() => Log.WarnOnce(Unbuilt);

    public Vector3 CircleMoveCollision(Vector3 target, List<Character> colliders, Character? collider, bool _predictOnly)
        => Pass(target - character.position);

    public Vector3 StartBoxOutCollide(Character collider, bool _predictOnly) => Pass(Vector3.Zero);

    public Vector3 StartCollide(Character collider, Vector3 vPos, bool hasTransition) => Pass(vPos);

    public Vector3 StartDefenceCollide(Character collider) => Pass(Vector3.Zero);

    public Vector3 StartAutoDefenceCollide(Character collider) => Pass(Vector3.Zero);

    public Vector3 StartDribbleCollision(Character collider, Vector3 vPos, bool bMyWin, bool bStuck) => Pass(vPos);

    public Vector3 DriveInCollide(Vector3 vPos) => Pass(vPos);

    private static bool ProcessDriveinCollisionForSinglePlay(Character collisionTarget, Vector3 targetPosition)
    {
        Log.WarnOnce(Unbuilt);
        return false;
    }

    private static Vector3 Pass(Vector3 move)
    {
        Log.WarnOnce(Unbuilt);
        return move;
    }
}
