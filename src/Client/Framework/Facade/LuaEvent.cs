/// <summary>Functions of the scripts that the client calls at fixed moments.</summary>
public static class LuaEvent
{
    /// <summary>When the player enters the game.</summary>
    public const string OnGameEnter = "CSEvent.OnGameEnter";
}
