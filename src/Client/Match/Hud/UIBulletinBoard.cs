using Sideline;

namespace Zanra;

/// <summary>Holds the windows in which a player looks up everybody's scores and skills.</summary>
public sealed partial class UIBulletinBoard : Component
{
    public UIObserverPopupScore? popUpScore;
    public UIObserverPopupSkill? popUpSkill;

    /// <summary>What opens the windows. It stands outside the board, which a bad connection hides.</summary>
    public SceneObject? buttons;

    public bool isInitialized { get; private set; }

    public void Initialize()
    {
        if (GameManager.Current.m_bMyObserverMode)
        {
            Object.Active = false;
            return;
        }

        popUpScore?.Initialize();
        popUpSkill?.Initialize();
        popUpSkill?.InitializeToolTip();
        buttons?.Active = true;
        isInitialized = true;
    }

    public void OpenScore() => Open(popUpScore);

    public void OpenSkills() => Open(popUpSkill);

    private void Open(UIObserverPopup? window)
    {
        if (!Object.Active)
        {
            popUpScore?.Close();
            popUpSkill?.Close();
            Object.Active = true;
        }

        window?.Open();
    }
}
