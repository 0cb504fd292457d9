using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The sign on the floor under a player: a ring for the user's team, and the sector in which he is marked. The user's
/// sign also keeps the marking up to date.
/// </summary>
public partial class UICharacterMark : Component
{
    public const string INDICATOR_PATH = Character.INDICATOR_PATH;

    /// <summary>How it looks in each mode, in the modes' order.</summary>
    public MarkData[] markData = [];

    public Color arcColor = new(1, 0, 0);

    /// <summary>How far above the floor it stays, in metres.</summary>
    public float yPos = 0.01f;

    public FloorRing circleRender = null!;

    /// <summary>An arc and a second ring, which only scripts show.</summary>
    public FloorRing? arcRenderer;
    public FloorRing? mark_Cicle;

    /// <summary>The sector.</summary>
    public SceneObject new_mark_sector120 = null!;

    /// <summary>What turns toward the rim under anybody but the user.</summary>
    public SceneObject MarkObj = null!;

    /// <summary>How much of the floor the sector's face hides, from 0 to 1. Its edge is solid.</summary>
    public float sectorAlpha = 1;

    public FloorRing? sectorEdge;

    /// <summary>The kinds of action, and the single actions, out of which a holder can shoot.</summary>
    public CharacterState.ActionType[] actionTypes = [];
    public CharacterBehaviour.ID[] characterBehaviours = [];

    public Animator? animator;
    public Character? m_ownerCharacter;
    public Mode currentMode;
    public SkillIndicator? skillIndicator;
    [SetByCode] public FloorRing circularSectorMeshRenderer = null!;

    private bool _isSectorWanted;

    public enum Mode
    {
        None = 0,
        User = 1,
        TeamMate = 2,
        OpponentBallHandler = 3,
        OpponentBallHandlerMarked = 4,
    }

    public Vector3 fromCharacterToRim => Stage.Current.ToRim(m_ownerCharacter?.position ?? Transform.Position).YZero();

    private static bool IsObserving => GameManager.Current.m_bMyObserverMode;

    private bool IsUsers => Character.IsUserCharacter(m_ownerCharacter);

    /// <summary>What a player is to the one through whose eyes the match is seen.</summary>
    public static Mode ModeOf(Character player, Character viewer)
        => player == viewer ? Mode.User : player.team == viewer.team ? Mode.TeamMate : Mode.None;

    public bool Initialize(Character _character)
    {
        m_ownerCharacter = _character;
        if (VersionControl.CheckVersion(VersionControlEnum.ENABLE_SKILLINDICATOR)
            && AssetBundleLoader.LoadPrefab(INDICATOR_PATH)?.Copy() is { } made)
        {
            made.Active = false;
            skillIndicator = made.Get<SkillIndicator>();
            skillIndicator?.Initialize(_character);
        }

        return true;
    }

    /// <summary>Says whose player stands here. For an observer it only brings the sign back.</summary>
    public void Set(Mode mode)
    {
        Object.Active = true;
        if ((mode == currentMode && mode != Mode.None) || IsObserving)
        {
            return;
        }

        currentMode = mode;
        if (mode == Mode.None)
        {
            circleRender.Enabled = false;
            animator?.Enabled = false;
            return;
        }

        MarkData look = markData[(int)mode];
        Wear(look);
        if (look.hasArc)
        {
            arcRenderer?.Color = arcColor;
        }

        arcRenderer?.Object.Active = false;
    }

    /// <summary>Gives the sign the look of a mode without the mode: for an observer.</summary>
    public void SetImmediately(Mode mode)
    {
        Object.Active = mode is Mode.User or Mode.TeamMate;
        circleRender.Enabled = Object.Active;
        if (Object.Active)
        {
            Wear(markData[(int)mode]);
        }
    }

    public void InitializeObserver(Character observer)
    {
        if (IsObserving && observer.team == m_ownerCharacter?.team)
        {
            SetImmediately(observer == m_ownerCharacter ? Mode.User : Mode.TeamMate);
        }
    }

    public void SetActiveCircularSector(bool value)
    {
        _isSectorWanted = value;
        UpdateSector();
        if (value)
        {
            TurnToRim();
        }
    }

    /// <summary>Shows the sector if it is wanted, unless the options hide all or the player is left out of the picture.</summary>
    public void UpdateSector()
        => new_mark_sector120.Active = _isSectorWanted && CharacterManager.Current.isMarkEnabled
            && m_ownerCharacter is not { isDrawn: false };

    /// <summary>Red for true, which is bad news for the user, and green for false.</summary>
    public void UpdateCircularSectorColor(bool value)
    {
        Color colour = value ? CharacterManager.Current.markOffcolor : CharacterManager.Current.markOncolor;
        circularSectorMeshRenderer.Color = colour.Fade(sectorAlpha);
        sectorEdge?.Color = colour;
    }

    protected override void OnCreated()
    {
        animator = Get<Animator>();
        animator?.Enabled = false;
        arcRenderer?.Object.Active = false;
        mark_Cicle?.Object.Active = false;
        circleRender.Enabled = false;
        circularSectorMeshRenderer = new_mark_sector120.Get<FloorRing>()
            ?? throw new InvalidOperationException("The sector of a floor mark needs a floor ring.");
        UpdateCircularSectorColor(true);
        SetActiveCircularSector(false);
        shot_noMarkTableRow = MarkRangeTable.Find_name("shot_mark");
        range_noMarkTableRow = MarkRangeTable.Find_name("range_mark");
    }

    protected override void OnFrame()
    {
        if (!CharacterManager.Current.isComplete)
        {
            return;
        }

        Transform.Position = Transform.Position with { Y = yPos };
        if (IsObserving)
        {
            SetActiveCircularSector(false);
            return;
        }

        // Over the network only the server may say that the user is marked.
        if (IsUsers && IsInsideMark() is bool isMarked && (GameModeHelper.singlePlay || !isMarked))
        {
            UpdateCircularSectorColor(isMarked);
        }

        UpdateMode();
    }

    private void TurnToRim()
        => (IsUsers ? Object : MarkObj).Transform.Rotation = QuaternionEx.Euler(0, VectorEx.Yaw(fromCharacterToRim), 0);

    private void Wear(MarkData look)
    {
        circleRender.Enabled = true;
        circleRender.Color = look.color;
        circleRender.ShinesThrough = look.shinesThrough;
        animator?.Enabled = look.isAnim;
        Transform.LocalScale = new Vector3(look.scale, 1);
    }

    /// <summary>How a floor mark looks in one mode.</summary>
    [TemplateRecord]
    public sealed class MarkData
    {
        public string name = "";

        /// <summary>The ring moves.</summary>
        public bool isAnim;

        /// <summary>The sign keeps the marking up to date.</summary>
        public bool hasArc;

        /// <summary>The ring is seen through whoever stands before it.</summary>
        public bool shinesThrough;

        public Color color;
        public Vector2 scale = Vector2.One;
    }
}
