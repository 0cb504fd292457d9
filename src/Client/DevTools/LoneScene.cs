/// <summary>What a scene needs that is opened by itself: nobody has logged in, and no lobby has read its tables.</summary>
internal static class LoneScene
{
    /// <summary>
    /// Reads the tables, starts the scripts, so that a hot fix can be tried, and makes an account of this machine alone,
    /// which owns everybody. Whoever comes from the lobby keeps his own.
    /// </summary>
    public static void Prepare()
    {
        AppFacade.Instance.StartUp();
        LuaScriptMgr.Current.Start();
        HeroDataManager.LoadWithoutLobby();

        // The match finds a player's skills by his name: the account's must be unlike every character's.
        if (UsersDataManager.instance.playUserData is { uid: 0 } nobody)
        {
            (nobody.uid, nobody.userName, nobody.level) = (1, Localization.Localize("SETUP_YOU"), 1);
            UsersDataManager.instance.playerList.AddRange(CharacterDataManager.characterList);
        }
    }

    /// <summary>Leaves it for the lobby, or without a login for the title.</summary>
    public static void Leave()
    {
        LoadingUI.Instance?.DestroySelf();
        if (!ZanraTempJumpTitle.GoWithoutLogin())
        {
            UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.FadeInOut);
        }
    }
}
