using Sideline;

/// <summary>Warns of a slow network, and lets the player stay, go on, or turn to the computer.</summary>
public sealed class WeakNetNotice : Component
{
    public Label Words = null!;

    /// <summary>On when he does not want to be warned again today.</summary>
    public Toggle Silence = null!;

    private Action? _close;

    /// <summary>Takes the warning, and the way to close the window that it stands in.</summary>
    public void Show(string? words, Action close)
    {
        Words.Text = words ?? "";
        Silence.IsOn = false;
        _close = close;
    }

    /// <summary>The player stays where he is.</summary>
    public void Stay()
    {
        if (Silence.IsOn)
        {
            PublicDataManager.instance.SilenceWeakNetTipToday();
        }

        _close?.Invoke();
    }

    /// <summary>The player turns to the matches that need no network.</summary>
    public void PlayAlone()
    {
        Stay();
        ZanraGame_Main.instance?.OnClickEnterGuideGame();
    }

    /// <summary>The player goes on all the same.</summary>
    public void GoOn()
    {
        Stay();
        switch (PublicDataManager.instance.GameMode)
        {
            case PublicDataManager.GameModeBeforeWeakNet.BattleMode:
                UIContextMgr.Push(new Ko_GameRookieModeContext());
                break;
            case PublicDataManager.GameModeBeforeWeakNet.QualifyingMode:
                LuaScriptMgr.Instance?.CallLuaFunction("GameQualifyCtrl.GetRankGameUserInfo", 2);
                break;
        }
    }
}
