using Sideline;

namespace Zanra;

/// <summary>A window with a row for every player, the two teams side by side.</summary>
public abstract partial class UIObserverPopup : Component, IBackButtonEventHandler
{
    /// <summary>What the rows of team 0 are made from; gone once they are.</summary>
    public SceneObject? home;

    public SceneObject homeParent = null!;

    /// <summary>What the other team's rows are made from; gone once they are.</summary>
    public SceneObject? away;

    public SceneObject awayParent = null!;

    private Button? closeButton;

    public void Initialize()
    {
        if (CharacterManager.Instance != null)
        {
            CreateElements(0, home, homeParent);
            CreateElements(1, away, awayParent);
        }
    }

    public void Open() => Object.Active = true;

    public void Close() => Object.Active = false;

    public bool OnBackButtonEvent()
    {
        closeButton ??= Find("TouchCollider")?.Get<Button>();
        closeButton?.Click();
        return closeButton is not null;
    }

    protected override void OnEnabled() => InputManager.Instance.AddBackButtonEventHandler(this);

    protected override void OnDisabled() => InputManager.Existing?.PopBackButtonEventHandler();

    protected abstract void CreateElements(int team, SceneObject? original, SceneObject parent);
}
