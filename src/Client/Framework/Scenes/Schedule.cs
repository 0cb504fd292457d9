using Sideline;

/// <summary>Gives the scripts their turn every frame.</summary>
public sealed class Schedule : Component
{
    private const string ScheduleName = "Schedule";
    private const string UpdateFuncName = "Update";
    private const string UpdateFuncFullName = $"{ScheduleName}.{UpdateFuncName}";

    /// <summary>The schedule has been made; it is never made again.</summary>
    private static bool everInsertChunk;

    /// <summary>The schedule has been destroyed: the game is ending, and the scripts get no further turn.</summary>
    private static bool onQuit;

    /// <summary>Makes the schedule, once in a game.</summary>
    public static void InsertScheduleChunk()
    {
        if (!everInsertChunk)
        {
            everInsertChunk = true;
            new SceneObject(ScheduleName).Add<Schedule>().Object.Persist();
        }
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!onQuit && LuaScriptMgr.Instance is { IsOpen: true } scripts)
        {
            scripts.CallLuaFunction(UpdateFuncFullName);
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => onQuit = true;
}
