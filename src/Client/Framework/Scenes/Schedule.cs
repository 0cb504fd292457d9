using Sideline;

/// <summary>Gives the scripts their turn every frame.</summary>
public sealed class Schedule : Component
{
    private const string ScheduleName = "Schedule";
    private const string UpdateFuncName = "Update";
    private const string UpdateFuncFullName = $"{ScheduleName}.{UpdateFuncName}";

    private static Schedule? s_current;

    /// <summary>Begins, once for each engine.</summary>
    public static void InsertScheduleChunk()
    {
        if (s_current is null || s_current.IsDestroyed)
        {
            s_current = new SceneObject(ScheduleName).Add<Schedule>();
            s_current.Object.Persist();
        }
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (LuaScriptMgr.Instance is { IsOpen: true } scripts)
        {
            scripts.CallLuaFunction(UpdateFuncFullName);
        }
    }
}
