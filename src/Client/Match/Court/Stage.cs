using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The court: where its lines, its rim and its bounds are, and what a spectator sees and hears round the basket.
/// Distances are measured on the floor unless said otherwise, from the point right below the rim.
/// </summary>
public sealed partial class Stage : Singleton<Stage>
{
    /// <summary>From this z on the three-point line runs straight.</summary>
    public const float ThreePointBoxBottom = 9.34f;

    public const float ThreePointBoxLeft = -6.7f;
    public const float ThreePointBoxRight = 6.7f;
    public const float ThreePointCircleRadius = 7.24f;

    /// <summary>Length of a stride on the way out of the three-point line.</summary>
    public const float ExpandingDist = 1f;

    /// <summary>How many crossings of the line that way bears.</summary>
    public const int IntersectCount = 2;

    public const float POSTZONE_RANGE = 2f;

    /// <summary>How far the search for the line reaches.</summary>
    public const float MAX_DISTANCE = 20f;

    /// <summary>From this z on the distance to the line is measured sideways.</summary>
    public const float meshRectMinZ = 9.375f;

    /// <summary>Everything that is drawn of the court.</summary>
    public SceneObject? stage;

    /// <summary>The middle of the ring; what lies before it as it looks is behind the basket.</summary>
    public Transform rim = null!;

    public Transform? rimIndicatorPos;

    /// <summary>Where characters may stand.</summary>
    public BoxCollider characterMovableArea = null!;

    /// <summary>Where the ball stays.</summary>
    public BoxCollider ballRestrictedArea = null!;

    public BoxCollider? rimCollider;
    public BoxCollider? backboardCollider;

    /// <summary>Everything within the three-point line.</summary>
    public Collider ThreePointCollideMesh = null!;

    /// <summary>Measures the three-point line's arc.</summary>
    public CapsuleCollider? threePointCapsule;

    /// <summary>Where <see cref="ThreePointCollideMesh"/> is found by rays.</summary>
    public LayerMask threePointLayerMask;

    /// <summary>The sounds of a dribbled ball on this floor; none leaves them to the ball.</summary>
    [Names(NameKind.Effect)] public string[] bounces = [];

    /// <summary>The sound of a ball that nobody holds.</summary>
    [Names(NameKind.Effect)] public string looseBounce = "bound_loose";

    /// <summary>Where the last question met the three-point line.</summary>
    public Vector3 m_vHitPoint;

    private float _nearRange = 1.5f;

    public float nearRange => _nearRange;

    public float minX => characterMovableArea.Low.X;

    public float maxX => characterMovableArea.High.X;

    public float minZ => characterMovableArea.Low.Z;

    public float maxZ => characterMovableArea.High.Z;

    public float ballMinX => ballRestrictedArea.Low.X;

    public float ballMaxX => ballRestrictedArea.High.X;

    public float ballMinZ => ballRestrictedArea.Low.Z;

    public float ballMaxZ => ballRestrictedArea.High.Z;

    public float meshMinX => ThreePointCollideMesh.Low.X;

    public float meshMaxX => ThreePointCollideMesh.High.X;

    public float meshCenterX => (meshMinX + meshMaxX) / 2;

    public float meshMinZ => ThreePointCollideMesh.Low.Z;

    public float meshMaxZ => ThreePointCollideMesh.High.Z;

    /// <summary>The floor below the rim.</summary>
    private Vector3 RimPoint => rim.Position.YZero();

    /// <summary>Takes the court's measures from the stage table.</summary>
    public void SetStageData()
    {
        StageTable.Row row = StageTable.GetRowList()[0];
        characterMovableArea.Center = new Vector3(0, 0, row.centerz);
        characterMovableArea.Size = new Vector3(row.sizex, 0.5f, row.sizey);
        _nearRange = row.near;
        if (threePointCapsule != null)
        {
            threePointCapsule.Radius = row.three;
        }
    }

    /// <summary>Lets the ball bounce off rim and board, or fly through them.</summary>
    public void SetActiveColliders(bool value)
    {
        if (rimCollider != null)
        {
            rimCollider.Object.Active = value;
        }

        if (backboardCollider != null)
        {
            backboardCollider.Object.Active = value;
        }
    }
}
