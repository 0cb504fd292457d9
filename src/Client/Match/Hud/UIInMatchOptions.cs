using Sideline;

namespace Zanra;

/// <summary>
/// The options that can be changed during a match, and the way to give it up. A match without other people waits below.
/// </summary>
public partial class UIInMatchOptions : Component, IBackButtonEventHandler
{
    public const string PLAYERPREFS_SET_MARK_UI = "SetMarkUI";

    /// <summary>The step of the three-on-three tutorial that must be played to its end.</summary>
    private const int CompulsoryGroup = 30;

    public Button giveUpButton = null!;
    public Button closeButton = null!;

    /// <summary>The style of the give-up button while nobody may give up.</summary>
    public string buton_inteactive = "button";

    /// <summary>On while the music plays.</summary>
    public Toggle backgroundMuteToggle = null!;

    /// <summary>On while sound effects play.</summary>
    public Toggle sfxMuteToggle = null!;

    public Toggle vibrationToggle = null!;
    public Label? vibrationText;
    public Toggle grayScaleToggle = null!;
    public Label? grayScaleText;

    /// <summary>On while the floor shows where a special move can be made.</summary>
    public Toggle vimorToggle = null!;

    public Label? vimorText;

    /// <summary>On while the stick floats to where the finger lands.</summary>
    public Toggle joystickToggle = null!;

    public Label? joystickText;
    public Color disabledTextColor = new(0.5f, 0.5f, 0.5f);
    public Toggle? hideAccessoryToggle;
    public Toggle? markToggle;
    public Label? markText;

    /// <summary>Shown while giving up is not possible.</summary>
    public SceneObject giveMulti = null!;

    /// <summary>Shown while giving up is possible.</summary>
    public SceneObject giveSingle = null!;

    /// <summary>Says whether the match goes on meanwhile.</summary>
    public Label courseText = null!;

    public Label cameraModeText = null!;

    /// <summary>The line with the camera button, which a match without a camera switch does not show.</summary>
    public SceneObject cameraLine = null!;

    [SetByCode]
    public Button? chatListButton;

    [SetByCode]
    public SceneObject? chatView;

    [SetByCode]
    public CameraDirectSwitch? cameraDirectSwith;

    /// <summary>What a spectator cannot change.</summary>
    public ToggleGroup[] toggleGroups = [];

    public OnOptionChangedDelegate? onOptionChangedDelegate;

    private bool _hasMatch;
    private bool _hasAsked;
    private string? _giveUpStyle;

    public delegate void OnOptionChangedDelegate();

    private static bool IsObserving => GameManager.Current.m_bMyObserverMode;

    public void Initialize(UIGame game)
    {
        _hasMatch = true;
        chatListButton = game.chatList.OrNull()?.GetInChildren<Button>();
        (chatView, cameraDirectSwith) = (game.chatView, game.cameraDirectSwitch.OrNull());
        SetToggle();
        EnableGiveUp(GameModeHelper.singlePlay && EventCenterManager.current_group != CompulsoryGroup);
        if (IsObserving)
        {
            SetObserverMode();
        }

        cameraLine.Active = cameraDirectSwith is not null;
    }

    public void SetToggle()
    {
        backgroundMuteToggle.IsOn = GlobalConfigureManager.OPEN_BACKGROUND_MUSIC;
        sfxMuteToggle.IsOn = GlobalConfigureManager.OPEN_ENVIRONMENT_MUSIC;
        vibrationToggle.IsOn = GlobalConfigureManager.OPEN_VIBRATION;
        vimorToggle.IsOn = GlobalConfigureManager.SHOW_BURST_SKILL_AREA;
        grayScaleToggle.IsOn = GlobalConfigureManager.SET_OPPONENT_GRAY;
        joystickToggle.IsOn = !GlobalConfigureManager.SET_JOYSTICK;
        markToggle?.IsOn = GlobalConfigureManager.SHOW_MARKS;
    }

    public void EnableGiveUp(bool value)
    {
        _giveUpStyle ??= giveUpButton.Style;
        giveUpButton.Style = value ? _giveUpStyle : buton_inteactive;
        giveUpButton.Interactable = value;
        giveUpButton.IsGrey = !value;
        (giveSingle.Active, giveMulti.Active) = (value, !value);
    }

    public void SetObserverMode()
    {
        foreach (ToggleGroup group in toggleGroups)
        {
            group.toggle?.IsOn = false;
            group.toggle?.Get<Touchable>()?.Interactable = false;
            group.text?.Tint = disabledTextColor;
        }

        EnableGiveUp(true);
        (giveUpButton.Key, closeButton.Key) = ("OPTIONS_LEAVE", "OPTIONS_WATCH_ON");
    }

    public void SetCameraModeText(int index) => cameraModeText.Text = Localization.Localize($"ingame_camera_{index}");

    public void OnInMatchOptionOpen() => Object.Active = true;

    public void OnInMatchOptionClose()
    {
        Object.Active = false;
        InputManager.Instance.PopBackButtonEventHandler();
    }

    /// <summary>The first press only has the button ask; a spectator has nothing to lose.</summary>
    public void OnGiveUpPressed()
    {
        if (IsObserving || _hasAsked)
        {
            OnInMatchOptionGiveUp();
            return;
        }

        _hasAsked = true;
        giveUpButton.Text = Localization.Localize(
            PublicGameData.RegularEnemyId != 0 && UsersDataManager.regularLevel > 1
                ? "OPTIONS_GIVE_UP_SEASON"
                : "OPTIONS_GIVE_UP_SURE");
    }

    public void OnInMatchOptionGiveUp()
    {
        OnInMatchOptionClose();
        UIGame.OnQuitGame();
    }

    public bool OnBackButtonEvent()
    {
        OnInMatchOptionClose();
        return true;
    }

    public void OnBackgroundMuteToggleValueChanged(bool isOn)
    {
        SoundManager.Instance?.bgm?.IsMuted = !isOn;
        GlobalConfigureManager.OPEN_BACKGROUND_MUSIC = isOn;
        onOptionChangedDelegate?.Invoke();
    }

    public void OnSFXMuteToggleValueChanged(bool isOn)
    {
        SoundManager.Instance?.isSFXMuted = !isOn;
        GlobalConfigureManager.OPEN_ENVIRONMENT_MUSIC = isOn;
        onOptionChangedDelegate?.Invoke();
    }

    public void OnVibrationValueChanged(bool isOn)
        => ChangeForPlayer(() => GlobalConfigureManager.OPEN_VIBRATION = isOn);

    public void OnVimorToggleValueChanged(bool isOn) => ChangeForPlayer(() =>
    {
        GameManager.Current.isVimorZoneEnabled = GlobalConfigureManager.SHOW_BURST_SKILL_AREA = isOn;
        Character.user?.skill.vimor?.SetActiveVimorZone(isOn);
    });

    public void OnJoyStickToggleValueChanged(bool isOn) => ChangeForPlayer(() =>
    {
        GlobalConfigureManager.SET_JOYSTICK = !isOn;
        Preferences.Current.Save();
    });

    public void OnGrayScaleToggleValueChanged(bool isOn) => ChangeForPlayer(() =>
    {
        GlobalConfigureManager.SET_OPPONENT_GRAY = isOn;
        if (isOn)
        {
            CharacterManager.Instance?.ApplyShader(Character.GetAwayTeam(), CharacterManager.Current.grayScale);
        }
        else
        {
            CharacterManager.Instance?.ApplyDefaultShader(Character.GetAwayTeam());
        }
    });

    public void OnMarkToggleValueChanged(bool isOn) => ChangeForPlayer(() =>
    {
        CharacterManager.Instance?.isMarkEnabled = isOn;
        Character.GetAll().ForEach(player => player.mark.OrNull()?.UpdateSector());
        GlobalConfigureManager.SHOW_MARKS = isOn;
    });

    /// <summary>Does nothing: no roster gives a player anything to wear.</summary>
    public void OnHideAccessoryToggled(bool isOn)
    {
    }

    public void OnCameraModeChanged()
    {
        if (cameraDirectSwith is { } camera)
        {
            SetCameraModeText((int)camera.nextSequence);
            camera.Swith();
        }

        onOptionChangedDelegate?.Invoke();
    }

    protected override void OnEnabled()
    {
        _hasAsked = false;

        // A fresh copy shows for a moment, until the interface hides it.
        if (_hasMatch)
        {
            InputManager.Instance.AddBackButtonEventHandler(this);
            SetCameraModeText((int)(cameraDirectSwith?.currentSequence ?? default));
            ShowWatchLine();
            courseText.Key = Sideline.Engine.Current.RunsUnseen ? "OPTIONS_GOES_ON" : "OPTIONS_WAITS";
        }
    }

    private void ChangeForPlayer(Action change)
    {
        if (!IsObserving)
        {
            change();
        }

        onOptionChangedDelegate?.Invoke();
    }

    /// <summary>A toggle with its label.</summary>
    [TemplateRecord]
    public sealed class ToggleGroup
    {
        public Toggle? toggle;
        public Label? text;
    }
}
