using Sideline;

namespace Zanra;

/// <content>The player's signs: his panel, what floats above him, the mark under his feet.</content>
public sealed partial class Character
{
    public UICharacter? ui { get => field.OrNull(); set; }
    public UIObject? uiObject { get => field.OrNull(); set; }

    private UICharacterMark? _mark;

    /// <summary>The sign on the floor under the player's feet; not the opponent whom he marks.</summary>
    public UICharacterMark mark => _mark!;

    /// <summary>Shows how far the player's skills reach.</summary>
    public SkillIndicator? skillIndicator { get; set; }

    internal static CheerLeaderManager? Cheerleaders => GameManager.Instance?.cheerLeaderManager.OrNull();

    private static UIGame? Hud => GameManager.Instance?.ui.OrNull();

    /// <summary>Puts the mark under the player's feet, and beside it the sign of a screen, hidden until used.</summary>
    public bool InstantiateCharacterMark()
    {
        if (Manager?.screen_Prefab is { } screen)
        {
            screen.Copy(Object).Active = false;
        }

        _mark = Manager?.characterMarkPrefab?.Copy(Object).Get<UICharacterMark>();
        return _mark != null;
    }

    public bool InitializeSkillIndicator()
    {
        if (AssetBundleLoader.LoadPrefab(INDICATOR_PATH) is not { } template)
        {
            return false;
        }

        SceneObject indicator = template.Copy();
        indicator.Active = false;
        skillIndicator = indicator.Get<SkillIndicator>();
        return skillIndicator != null && skillIndicator.Initialize(this);
    }

    protected override void OnEnabled() => ShowPanel(true);

    protected override void OnDisabled() => ShowPanel(false);

    private void ShowPanel(bool isShown)
    {
        if (ui != null)
        {
            ui.Object.Active = isShown;
        }
    }
}
