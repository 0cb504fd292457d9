using Sideline;

/// <summary>
/// What the lobby's entries ask before they lead anywhere. Where the answer is no, the player is told why.
/// </summary>
public static class LobbyGuard
{
    /// <summary>Two fingers could open two screens at once.</summary>
    public static bool IsSingleTouch => Input.Touches.Count < 2;

    /// <summary>Whether the back end has left a feature open.</summary>
    public static bool IsOpen(FunTag feature) => Passes(!CommonData.FindFunTag(feature), "TipInfo44");

    /// <summary>Whether there is a screen, a window or a scene to lead to.</summary>
    public static bool IsBuilt(string path)
    {
        bool isBuilt = AssetBundleLoader.Has(path);
        if (!isBuilt)
        {
            Log.Error($"\"{path}\" does not exist.");
        }

        return Passes(isBuilt, "TipInfo44");
    }

    /// <summary>Whether the player waits in no queue.</summary>
    public static bool IsIdle() => Passes(!CommonData.IsMathching, "fe_PopWindows_isMatching");

    /// <summary>Whether the player can leave the lobby by himself: neither a match nor a party may call him.</summary>
    public static bool CanLeave() => IsIdle() && Passes(PublicGameData.teamId == 0, "SKILLS_PARTY");

    private static bool Passes(bool holds, string otherwise)
    {
        if (!holds)
        {
            KoGameMainUIStart.Toast(otherwise);
        }

        return holds;
    }
}
