using Sideline;

namespace Zanra;

/// <summary>
/// Shows what the match computes: values on the screen and beside things, and spheres, lines and sectors on the court.
/// The match calls it all the time; without it, as in every player's match, nothing happens.
/// </summary>
public sealed partial class DebugUI : Component
{
    public const string BEHAVIOUR_CONTROLLER_PATH = "Assets/ZanraGame/Prefabs/Character/BehaviourController.prefab";

    /// <summary>The panel that has players do anything; none without its template.</summary>
    public BehaviourController? behaviourController;

    public List<Character> characterList = [];

    /// <summary>Whether the range is shown in which a shooter is wide open.</summary>
    public bool wideopenRangeDisplay;

    /// <summary>What <see cref="effectShow"/> plays.</summary>
    public string fxname = "";

    /// <summary>The values on the screen.</summary>
    public KeyValueDebugText screen = null!;

    /// <summary>Shows the user's gauge as the match server counts it.</summary>
    public SceneObject? vimorGageText;

    public Template componentDebugText = null!;
    public Template sphere = null!;
    public Template line = null!;
    public Template circularSector = null!;

    public static DebugUI? Instance { get => field.OrNull(); private set; }

    public static bool isOn => Instance is { Object.ActiveInScene: true };

    public static Label? debugVimorGageText => Instance?.vimorGageText.OrNull()?.Get<Label>();

    /// <summary>Shows a value on the screen.</summary>
    public static void Text(string key, object? val, bool ignoreActiveInHierarchy)
    {
        if (ignoreActiveInHierarchy || isOn)
        {
            Instance?.screen.Add(key, val);
        }
    }

    /// <summary>Shows a value beside a thing.</summary>
    public static void Text(Transform component, string key, object? value)
    {
        if (isOn)
        {
            Instance?.GetComponentDebugText(component)?.Value(key, value);
        }
    }

    /// <summary>Shows a word beside a thing.</summary>
    public static void Text(Transform component, string key) => Text(component, key, "");

    public static void RemoveText(Transform component, string key)
        => Instance?.GetComponentDebugText(component)?.Remove(key);

    public static void ClearText(Transform component) => Instance?.GetComponentDebugText(component)?.Clear();

    /// <summary>Plays the effect of the scene's choice on the user's player.</summary>
    public static void effectShow()
    {
        if (Instance is { } overlay)
        {
            Character.user?.effect.Play(overlay.fxname);
        }
    }

    public void OnEffectButton() => effectShow();

    /// <summary>Opens the overlay, or closes it. What was drawn stays.</summary>
    public void OnDebugButton()
    {
        bool isOpen = !Object.ActiveInScene;
        Object.Active = isOpen;
        vimorGageText?.Active = isOpen;
        ServerPlaces.Show(isOpen);
        PrintCurrentClientName();
        PrintCurrentServerName();
    }

    public void PrintCurrentClientName() => Text("CurrentClientName", "Zanra", false);

    public void PrintCurrentServerName()
    {
        if (PublicGameData.currentServer is { } server)
        {
            Text("CurrentServerName", server.name, false);
        }
    }

    /// <summary>Brings up the panel that has players do anything. It is open or closed by itself.</summary>
    public bool Initialize()
    {
        SceneObject hud = GameManager.Current.ui.Object;
        behaviourController
            = AssetBundleLoader.LoadPrefab(BEHAVIOUR_CONTROLLER_PATH)?.Copy(hud).Get<BehaviourController>();

        // What covers the tools, such as the loading screen, covers the panel too.
        behaviourController?.Object.SiblingIndex = hud.GetInChildren<DeveloperTools>()?.Object.SiblingIndex + 1 ?? 0;
        return behaviourController != null;
    }

    protected override void OnCreated()
    {
        Instance = this;
        Initialize();
    }

    private ComponentDebugText? GetComponentDebugText(Transform component)
        => ComponentDebugText.Beside(component, Object, componentDebugText);
}
