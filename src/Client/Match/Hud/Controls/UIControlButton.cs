using Sideline;

namespace Zanra;

/// <summary>
/// One of the action buttons on the screen. Icon and caption say what it does in the present situation.
/// </summary>
public partial class UIControlButton : Component
{
    public const string HIGHLIGHT_PATH = "Assets/ZanraGame/Res/UIResources/Prefabs/Highlight.prefab";

    public static UIControlButton? circleButton;
    public static UIControlButton? crossButton;
    public static UIControlButton? rectangleButton;
    public static UIControlButton? triangleButton;
    public static UIControlButton? controlChangeButton;

    /// <summary>Which of the control buttons this is.</summary>
    public ID id;

    /// <summary>What the button was last good for.</summary>
    public State state;

    public Touchable? touchCollider;
    public SceneObject? highlight;
    public DrawingView? image;
    public bool isHightlightInitialized;

    /// <summary>Covers the part of a cooldown that is still to come.</summary>
    public Cooldown shadeImage = null!;

    /// <summary>How many drives are left.</summary>
    public Label? consumptionText;

    /// <summary>How far the next drive is restored.</summary>
    public Gauge? consumptionShadeImage;

    public Drawing? ownBallSprite;
    public Drawing? ownBallPressedSprite;
    public string ownBallText = "";
    public Drawing? looseBallSprite;
    public Drawing? looseBallPressedSprite;
    public string looseBallText = "";
    public Drawing? attackSprite;
    public Drawing? attackPressedSprite;
    public string attackText = "";
    public Drawing? defenceSprite;
    public Drawing? defencePressedSprite;
    public string defenceText = "";
    public Drawing? disableSprite;

    /// <summary>What the drive button shows while it throws a lob.</summary>
    public Drawing? lobSprite;
    public Drawing? lobPressedSprite;
    public string lobText = "";

    /// <summary>The moves without the ball that the captions name.</summary>
    public CharacterBehaviour.ID looseBallAction;
    public CharacterBehaviour.ID attackAction;
    public CharacterBehaviour.ID defenceAction;

    public Label? buttonText;

    /// <summary>Shows the button pressed, whoever touches it.</summary>
    public bool forceTouch;

    private const float HandBackDelay = 0.5f;

    public enum ID
    {
        CIRCLE = 0,
        CROSS = 1,
        RECTANGLE = 2,
        TRIANGLE = 3,
        CONTROLCHANGE = 4,
    }

    /// <summary>Whether the key or the pad's button that stands for this one is down.</summary>
    public bool IsPadButtonHeld => id switch
    {
        ID.CIRCLE => JoypadManager.A,
        ID.CROSS => JoypadManager.X,
        ID.RECTANGLE => JoypadManager.Y,
        ID.TRIANGLE => JoypadManager.B,
        _ => JoypadManager.L2,
    };

    private static bool HoldsPadButton
        => JoypadManager.A || JoypadManager.B || JoypadManager.X || JoypadManager.Y || JoypadManager.L2;

    private bool IsTouched => InputEx.IsTouched(touchCollider);

    /// <summary>Whether the button is held. A user whom the AI has replaced takes his player back by asking.</summary>
    public bool IsPressed()
    {
        if (Character.user is { isAI: true } user
            && GameTime.local - CharacterManager.Instance?.lastTimeCloseSwitchAIPopup > HandBackDelay)
        {
            CharacterManager.Current.TakeBack(user);
        }

        return IsTouched || forceTouch;
    }

    public void SetActiveCollider(bool value)
    {
        if (touchCollider != null)
        {
            touchCollider.Interactable = value;
        }
    }

    /// <summary>Makes what shines behind the button, once.</summary>
    public bool InitializeHighlight()
    {
        if (isHightlightInitialized)
        {
            return true;
        }

        if (AssetBundleLoader.LoadPrefab(HIGHLIGHT_PATH)?.Copy(Object) is not { } made)
        {
            return false;
        }

        made.SiblingIndex = 0;
        made.Active = false;
        highlight = made;
        isHightlightInitialized = true;
        return true;
    }

    public void SetActiveHighlight(bool value)
    {
        if (isHightlightInitialized)
        {
            highlight.OrNull()?.Active = value;
        }
    }

    /// <summary>Writes what holds the button into the stick's word for debugging.</summary>
    public void InjectDebugFlag()
    {
        if (id == ID.CONTROLCHANGE || UIJoystick.Instance is not { } joystick)
        {
            return;
        }

        bool isTouched = IsTouched;
        joystick.UpdateDebugButtonFlag(Enum.Parse<DebugButtonFlag>($"{id}_Touch", ignoreCase: true), isTouched);
        joystick.UpdateDebugButtonFlag(
            Enum.Parse<DebugButtonFlag>($"{id}_Key", ignoreCase: true), !isTouched && IsPadButtonHeld);
        joystick.UpdateDebugButtonFlag(Enum.Parse<DebugButtonFlag>($"{id}_Force", ignoreCase: true), forceTouch);
    }

    protected override void OnCreated()
    {
        image = Get<DrawingView>();
        touchCollider = Get<Touchable>();
        if (id == ID.CONTROLCHANGE && !GameModeHelper.isTeamControl)
        {
            Object.Active = false;
            return;
        }

        Register() = this;
        looseBallSprite ??= ownBallSprite;
        attackSprite ??= ownBallSprite;
        defenceSprite ??= ownBallSprite;
        looseBallPressedSprite ??= ownBallPressedSprite;
        attackPressedSprite ??= ownBallPressedSprite;
        defencePressedSprite ??= ownBallPressedSprite;
        if (consumptionText != null)
        {
            consumptionText.Object.Active = false;
            consumptionText.Text = "x1";
        }
    }

    protected override void OnFrame()
    {
        UIGame? ui = GameManager.Instance?.ui.OrNull();
        if (ui?.popUp?.SaysWhoPlays == true
            && (HoldsPadButton || JoypadManager.L1 || JoypadManager.R1 || JoypadManager.R2))
        {
            ui.popUp.TakeBack();
        }

        if (Character.user == null || ui is null || ui.popUp?.isPopUpActive == true
            || ui.plays.pauseControlUpdate)
        {
            return;
        }

        if (Character.user.isAI
            && (HoldsPadButton || Input.IsAnyDown || (JoypadManager.AxisX, JoypadManager.AxisY) != (0, 0)))
        {
            IsPressed();
        }

        ChangeButtonSprite(IsTouched || forceTouch || IsPadButtonHeld);
        UpdateCooldownShade(UpdateConsumptionText());
        Settle();
    }

    private ref UIControlButton? Register()
    {
        switch (id)
        {
            case ID.CIRCLE:
                return ref circleButton;
            case ID.CROSS:
                return ref crossButton;
            case ID.RECTANGLE:
                return ref rectangleButton;
            case ID.TRIANGLE:
                return ref triangleButton;
            default:
                return ref controlChangeButton;
        }
    }
}
