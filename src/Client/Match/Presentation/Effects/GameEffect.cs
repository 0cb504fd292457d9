using Sideline;

namespace Zanra;

/// <summary>The templates of all effects of a match, by the names of their first objects.</summary>
public sealed partial class GameEffect
{
    public const string ROOT = "Assets/ZanraGame/Res/Effects";

    /// <summary>The folder of the signs that stand over players.</summary>
    public const string ROOT_UIState = "Assets/ZanraGame/Res/Effects/UI_State";

    private const int Fewer = 2;
    private const int None = 3;

    private readonly OrderedDictionary<string, Template> _templates = [];
    private readonly HashSet<string> _signs = [];

    /// <summary>The parent of all effects that stay where they began.</summary>
    public Transform? worldEffectRoot { get; private set; }

    public IEnumerable<string> names => _templates.Keys;

    public bool Initialize()
    {
        GlobalConfigureManager.SettleEffects();
        foreach (Template template in AssetBundleLoader.LoadAllAsset<Template>(ROOT) ?? [])
        {
            _templates.TryAdd(template.Name, template);
        }

        foreach (Template template in AssetBundleLoader.LoadAllAsset<Template>(ROOT_UIState) ?? [])
        {
            if (_templates.TryAdd(template.Name, template))
            {
                _signs.Add(template.Name);
            }
        }

        worldEffectRoot = GameManager.Current.Find("WorldEffectRoot")?.Transform;
        return true;
    }

    public Template? Get(string name) => _templates.GetValueOrDefault(name);

    /// <summary>Whether an effect is one of the signs over players, which highlights leave out.</summary>
    public bool IsUIState(string name) => _signs.Contains(name);

    /// <summary>Whether the player wants to see what only decorates, such as the ribbon behind a shot.</summary>
    public static bool ShowsDecoration => GlobalConfigureManager.IN_GAME_EFFECT is not (Fewer or None);

    /// <summary>Whether the player's setting lets an effect be shown; one that no table lists always is.</summary>
    public static bool IsWanted(string name) => FXTable.Find_fileName(name) is not { } row
        || ShowsDecoration || (row.alwaysOn && GlobalConfigureManager.IN_GAME_EFFECT == Fewer);
}
