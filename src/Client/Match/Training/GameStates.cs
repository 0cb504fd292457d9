namespace Zanra;

/// <summary>Forces game states by the names that lessons and steps give them.</summary>
internal static class GameStates
{
    private const string Prefix = "Zanra.";

    /// <summary>Changes to the state of this name, in any letter case; to none if no state bears it.</summary>
    public static void Force(string name)
    {
        string plain = name.Replace(Prefix, "", StringComparison.Ordinal);
        if (Enum.TryParse(plain, ignoreCase: true, out GameBehaviour.ID id))
        {
            HostController.UpdateGameBehaviour(id);
        }
    }
}
