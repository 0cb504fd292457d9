/*
 * Turns what players and the ball do into calls of ShowTrail, which alone switches Emit. State
 * changes, animation events and packets begin a trail if the action has a row in the table; the
 * other handlers pass their reason to EndIf. InitializeTrailEffects has to run first, as no action
 * finds its row before. A running trail keeps its style until it ends, and the stop flags are
 * those of the row last taken.
 */
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// The ribbon behind the ball after the actions of the trail table: when it begins, and what ends it.
/// </summary>
public sealed partial class InGameBallTrail : Ribbon
{
    public const string MATERIAL_PATH = "Assets/ZanraGame/Effects/Texture/";

    /// <summary>Beyond this many seconds of latency a blocker's success is not known when the shot begins.</summary>
    private const float DoubtfulLatency = 0.035f;

    /// <summary>
    /// The stop flags hold these defaults only until TakeStyle copies a row over them.
    /// </summary>
    public bool m_StopOnRimCollision = true;
    public bool m_StopOnGoalIn = true;
    public bool m_StopOnGroundCollision = true;
    public bool m_StopOnBallEventDisappearStart = true;
    public bool m_StopIfBlocked = true;

    /// <summary>The trail ends with whoever catches the ball, unless he goes on with such a move.</summary>
    public bool m_StopOnBallOwn = true;

    /// <summary>The trail lasts while the ball does this; NONE for anything.</summary>
    public BallBehaviour.ID m_PlayBallState = BallBehaviour.ID.SHOOT;

    /// <summary>For developers: has the table read again in the next frame.</summary>
    public bool m_ReloadCSVData;

    private readonly Dictionary<int, Material> m_materialDictionary = [];
    /// <summary>
    /// Holds the index and not the row, so that RowOf reads the table as it is now.
    /// </summary>
    private readonly Dictionary<ID, int> m_TrailEffectDataByCharBehaviour = [];
    /// <summary>
    /// Stays set after a trail has ended, so the same style need not be taken twice.
    /// </summary>
    private int m_CurrentRowIndex = -1;
    private (float Tail, float Head) _ownWidth;

    public bool Emit { get; private set; }

    private Material? m_defaultMaterial => m_materialDictionary.GetValueOrDefault(0);

    public void InitializeTrailEffects()
    {
        m_TrailEffectDataByCharBehaviour.Clear();
        foreach (TrailEffectDataTable.Row row in TrailEffectDataTable.GetRowList())
        {
            foreach (ID action in row.CharacterBehaviour.Split<ID>('{', ';', '}'))
            {
                // When several rows name an action, the first one keeps it.
                m_TrailEffectDataByCharBehaviour.TryAdd(action, row.index);
            }

            if (row.material.Length > 0 && AssetBundleLoader.LoadAsset<Material>(PathOf(row.material)) is { } material)
            {
                // A row whose material is missing gets no entry here, and TakeStyle falls back to
                // that of row 0.
                m_materialDictionary.TryAdd(row.index, material);
            }
        }
    }

    /// <summary>Begins a trail in the style of a row, unless one is there; or takes it away at once.</summary>
    public void ShowTrail(bool _bShow, int _rowIndex)
    {
        if (!_bShow)
        {
            Emit = false;
            // Drops the places too; otherwise the next trail would be joined to the end of this
            // one.
            Forget();
        }
        else if (!Emit && GameEffect.ShowsDecoration && TrailEffectDataTable.Find_index(_rowIndex) is { } row
            && !(row.PlayBallState == (int)BallBehaviour.ID.SHOOT
                && Ball.Current.state.behaviour == BallBehaviour.ID.PHYSICS))
        {
            Emit = true;
            _lifeTime = row.lifeTime;
            // The life time is set at each start, the rest only when the row changes.
            if (_rowIndex != m_CurrentRowIndex)
            {
                TakeStyle(row);
            }
        }
    }

    public void OnCharacterStateChanged(ID action)
    {
        if (RowOf(action) is { StartOnStateStart: true } row)
        {
            ShowTrail(true, row.index);
        }
    }

    public void OnCharacterAnimEvent(string name, ID action)
    {
        // Takes the rows that do not start with the state, so an action begins its trail at one of
        // the two moments, not at both.
        if (name == CharAnimEvents.ballOut && RowOf(action) is { StartOnStateStart: false, ignoreBallOut: false } row)
        {
            ShowTrail(true, row.index);
        }
    }

    public void OnProcessBallPacket(BallState state)
    {
        // The rage shot's own action picks the row here, whatever the row says about its start.
        if (state.behaviour == BallBehaviour.ID.SHOOT && Ball.Current.rageShot is { IsActivated: true } rage
            && RowOf(rage.BehaviourID) is { } row)
        {
            ShowTrail(true, row.index);
        }

        EndIf(state is { behaviour: BallBehaviour.ID.OWNED, charBehaviour: ID.AlleyoopDunk });
    }

    public void OnBallAnimEvent(string name) => EndIf(name switch
    {
        BallAnimation.Event.RimCollision => m_StopOnRimCollision,
        BallAnimation.Event.GoalIn => m_StopOnGoalIn,
        BallAnimation.Event.DisappearStart or BallAnimation.Event.DisappearEnd => m_StopOnBallEventDisappearStart,
        _ => false,
    });

    public void OnBallStateChanged(BallState state)
    {
        // With SHOOT as the state to last, a caught ball ends the trail here already; the check
        // for the owner matters for rows with NONE or OWNED.
        EndIf(m_PlayBallState != BallBehaviour.ID.NONE && state.behaviour != m_PlayBallState);
        // An owner whose action has no row gives null, which differs from any index, so the trail
        // ends. It goes on only if his action leads to the current row.
        EndIf(m_StopOnBallOwn && state.behaviour == BallBehaviour.ID.OWNED
            && Character.GetByID(state.charID) is { } owner && RowOf(owner.state.behaviour)?.index != m_CurrentRowIndex);
    }

    public void OnShootBallControlEnable(BallState state, BallAnimation flight)
    {
        EndIf(flight.type == BallBehaviour.Type.JUMPBALL);
        foreach (Character character in Character.GetAll())
        {
            ID action = character.state.behaviour;
            bool blocks = CharacterBehaviourEx.GetActionType(action) == CharacterState.ActionType.Block
                && state.charBehaviour != ID.Tenacity
                && ((character.state.success && m_StopIfBlocked) || character.m_fNetworkLatency > DoubtfulLatency);
            EndIf(blocks || action == ID.Chipout);
        }
    }

    /// <summary>
    /// If the control's object is itself inactive in the scene, the trail goes on.
    /// </summary>
    public void OnShootBallControlDisable(SceneObject control) => EndIf(control.ActiveInScene);

    public void OnPhysicsBallControlEnable(BallState state)
        => EndIf(m_StopIfBlocked && state.charBehaviour != ID.Intercept && state.reservedCharBehaviour != ID.Receive);

    public void OnGroundCollision() => EndIf(m_StopOnGroundCollision);

    /// <summary>
    /// Has to be read before the first style is taken, since TakeStyle overwrites both widths.
    /// </summary>
    protected override void OnCreated() => _ownWidth = (Width, EndWidth);

    /// <summary>
    /// A bare name is looked for in the common folder, one with a slash is taken as a path: "Fire"
    /// becomes MATERIAL_PATH + "Fire.mat", while "A/Fire.mat" stays as it is.
    /// </summary>
    private static string PathOf(string material)
        => (material.Contains('/') ? "" : MATERIAL_PATH) + material
            + (material.EndsWith(".mat", StringComparison.Ordinal) ? "" : ".mat");

    private TrailEffectDataTable.Row? RowOf(ID action)
        => m_TrailEffectDataByCharBehaviour.TryGetValue(action, out int index)
            ? TrailEffectDataTable.Find_index(index)
            : null;

    private void EndIf(bool isOver)
    {
        // False changes nothing, so a handler can test several reasons in turn.
        if (isOver)
        {
            ShowTrail(false, -1);
        }
    }

    private void TakeStyle(TrailEffectDataTable.Row row)
    {
        m_CurrentRowIndex = row.index;
        Tile = row.tile;
        MinControlPointDistance = row.minControlPoint;
        MaxControlPoints = row.maxControlPoint;
        PointsBetweenControlPoints = row.PointsBetweenCP;
        m_StopOnRimCollision = row.StopOnRimCol;
        m_StopOnGoalIn = row.StopOnGoalIn;
        m_StopOnGroundCollision = row.StopOnGroundCol;
        m_StopOnBallEventDisappearStart = row.StopOnBallDisappear;
        m_PlayBallState = (BallBehaviour.ID)row.PlayBallState;
        m_StopIfBlocked = row.StopIfBlocked;
        m_StopOnBallOwn = row.StopOnBallOwn;
        (Width, EndWidth) = row.SizeOverLifetime == -1 ? _ownWidth : (row.SizeOverLifetime, row.SizeOverLifetime);
        // With no material for this row or row 0, colours and picture stay as they were.
        if ((m_materialDictionary.GetValueOrDefault(row.index) ?? m_defaultMaterial) is { } material)
        {
            (Color, EndColor) = (material.Rim, material.Tint);
            Picture = material.Picture is { } path ? AssetBundleLoader.LoadAsset<Picture>(path) : null;
        }
    }

    private void Reload()
    {
        // Cleared first, or the table would be read again in each frame.
        m_ReloadCSVData = false;
        // Makes the next trail take its style anew, even from the same row, whose values may have
        // changed.
        m_CurrentRowIndex = -1;
        ShowTrail(false, -1);
        TrailEffectDataTable.Reload();
        // InitializeTrailEffects only adds materials, so old ones would outlive the reload.
        m_materialDictionary.Clear();
        InitializeTrailEffects();
    }
}
