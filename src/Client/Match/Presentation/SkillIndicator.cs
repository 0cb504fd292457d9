using Sideline;

namespace Zanra;

/// <summary>A mark on the floor at the rim, turned to the player, that shows him the way of his special move.</summary>
public partial class SkillIndicator : Component
{
    /// <summary>What the mark is now shown for.</summary>
    public Enum currentActionType;

    private readonly Dictionary<Enum, Element> dictionary = [];
    private Character? character;

    /// <summary>The copy of the present element's mesh.</summary>
    private SceneObject? _shape;

    /// <summary>What switches a mark: the gauge, the ball or the state of the game.</summary>
    public enum Enum
    {
        NONE = 0,
        ACTION = 1,
        BALL = 2,
        GAME = 3,
    }

    public bool isInitialized { get; private set; }

    private Element? Current => dictionary.GetValueOrDefault(currentActionType);

    /// <summary>Lets one of a character's events switch the mark; the table names it.</summary>
    public void SetDelegate(Character? source, string? function)
    {
        if (source?.skill.vimor is not { } gauge || character is null)
        {
            return;
        }

        switch (function)
        {
            case "OnVimorChanged":
                gauge.onVimorChanged -= OnVimorChanged;
                gauge.onVimorChanged += OnVimorChanged;
                break;
            case "OnVimorReady":
                gauge.onVimorReady -= OnVimorReady;
                gauge.onVimorReady += OnVimorReady;
                break;
            case "OnVimorConsumableChanged":
            case "VimorReadyDelegate" when GameModeHelper.isTeamControl:
                gauge.onVimorConsumableChanged -= OnVimorReady;
                gauge.onVimorConsumableChanged += OnVimorReady;
                OnVimorReady(gauge.consumable);
                break;
            case "VimorReadyDelegate":
                character.vimorReadyDelegate -= VimorReadyDelegate;
                character.vimorReadyDelegate += VimorReadyDelegate;
                if (GameModeHelper.singlePlay)
                {
                    VimorReadyDelegate(source, gauge.consumable);
                }

                break;
        }
    }

    public void OnVimorReady(bool value) => SetActive(Enum.ACTION, value);

    public void VimorReadyDelegate(Character source, bool value)
    {
        if (dictionary.GetValueOrDefault(Enum.ACTION)?.actionCharID == source.charID)
        {
            SetActive(Enum.ACTION, value);
        }
    }

    public void OnVimorChanged(CharacterBehaviour.ID prevCharBehavID)
    {
        if (dictionary.TryGetValue(Enum.ACTION, out Element? element))
        {
            SetActive(Enum.ACTION, IsMoveActive(element));
        }
    }

    /// <summary>Hands the mark to a cause and shows or hides it. Answers whether that cause has an element.</summary>
    public bool SetActive(Enum actionType, bool value)
    {
        if (!dictionary.TryGetValue(actionType, out Element? element))
        {
            return false;
        }

        if (actionType != currentActionType)
        {
            currentActionType = actionType;
            SetIndicator(element);
        }

        element.isOn = value;
        Refresh();
        return true;
    }

    public void OnOptionChanged() => Refresh();

    public void OnBallStateChanged(BallState ballState)
    {
        SetActive(Enum.BALL, true);
        Refresh();
    }

    public void OnGameStateChanged(GameState gameState)
    {
        if (!GameModeHelper.isNotMainMode)
        {
            SetActive(Enum.GAME, true);
            Refresh();
        }
    }

    public bool Condition(Element element)
        => GlobalConfigureManager.SHOW_BURST_SKILL_AREA && character == Viewer.Played
            && (GameModeHelper.isNotMainMode
                || (GameManager.Instance is { } match && element.gameBehavIDs.Contains(match.state.behaviour)))
            && Ball.Instance is { } ball && element.ballBehavIDs.Contains(ball.state.behaviour)
            && ball.IsOwner(element.ballOwnerCharID)
            && IsMoveActive(element);

    /// <summary>Gives the mark an element's shape and place, if it is the user's own.</summary>
    public void SetIndicator(Element element)
    {
        if (isInitialized && character is not null && character == Viewer.Played)
        {
            SetMeshStruct(element.meshStruct);
            Object.MoveUnder(element.parent.Object);
            SetPosition();
        }
    }

    public void SetMeshStruct(MeshStruct meshStruct)
    {
        _shape.OrNull()?.Destroy();
        _shape = meshStruct.mesh.Copy(Object);
        if (meshStruct.material is { } material)
        {
            _shape.Get<FloorPatch>()?.Color = material.Tint;
        }
    }

    /// <summary>Lays the mark flat, along the line from its player to its place.</summary>
    public void SetPosition()
    {
        if (isInitialized && Current is { } element && element.target != null)
        {
            float yaw = VectorEx.Yaw((element.parent.Position - element.target.Position).YZero());
            Transform.Rotation = Turn.Degrees(270, yaw, 0);
        }
    }

    protected override void OnEnabled() => SetPosition();

    protected override void OnFrame() => SetPosition();

    /// <summary>Whom the user takes over has had no mark to be seen so far.</summary>
    private void OnUserChanged(bool isTaken)
    {
        if (isTaken && Current is { } element)
        {
            SetIndicator(element);
            Refresh();
        }
        else
        {
            Object.Active = false;
        }
    }

    private bool IsMoveActive(Element element)
        => element.charBehavID == CharacterBehaviour.ID.None
            || element.charBehavID == character?.skill.vimor?.current.charBehavID;

    private void Refresh()
    {
        if (Current is { } element)
        {
            Object.Active = element.isOn && Condition(element);
        }
    }
}
