using Sideline;

namespace Zanra;

/// <content>The pad on the stick by which a direct pass is aimed.</content>
public partial class UIJoystick
{
    public const string DIRECT_PASS_PREFAB_PATH =
        "Assets/ZanraGame/Res/UIResources/DirectPass/Prefabs/directPass_Jogpad.prefab";

    public SceneObject? directPassJogpad;
    public bool isDirectPassInitialized;

    /// <summary>The players who can aim with it; none before the first one.</summary>
    public List<uint>? charIDList;

    /// <summary>Only the pad of the player whom the user plays can be seen.</summary>
    public void OnUserChanged(uint prevCharID, uint curCharID)
    {
        if (isDirectPassInitialized)
        {
            SetActiveDirectPass(charIDList?.Contains(curCharID) == true);
        }
    }

    public void SetActiveDirectPass(bool value) => directPassJogpad.OrNull()?.Active = value;

    /// <summary>Has a player of the user's aim his passes with the pad.</summary>
    public void InitializeDirectPass(uint charID)
    {
        bool isUsers = GameModeHelper.isTeamControl
            ? Character.GetByID(charID)?.team == Character.user?.team
            : charID == Character.userCharID;
        if (!isUsers)
        {
            return;
        }

        if (!isDirectPassInitialized && AssetBundleLoader.LoadPrefab(DIRECT_PASS_PREFAB_PATH) is { } template)
        {
            directPassJogpad = template.Copy(m_obj);
            isDirectPassInitialized = true;
            SetActiveDirectPass(!GameModeHelper.isTeamControl);
        }

        (charIDList ??= []).Add(charID);
    }

    public void DestroyDirectPass()
    {
        if (isDirectPassInitialized)
        {
            isDirectPassInitialized = false;
            directPassJogpad.OrNull()?.Destroy();
            directPassJogpad = null;
            charIDList = null;
        }
    }
}
