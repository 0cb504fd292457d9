using Sideline;

/// <summary>Lets any thread hand over script tables that are to be told of their end on the main thread.</summary>
public static class LuaTargetReleaseQueue
{
    private static readonly MyThreadSafeQueue pushList = new();
    private static readonly List<object> releaseList = [];

    public static void PushTable(LuaTable? table)
    {
        if (table is not null)
        {
            pushList.Enqueue(table);
        }
    }

    /// <summary>
    /// Tells every table that was handed over so far. An error in one does not keep the others waiting.
    /// </summary>
    public static void Update()
    {
        pushList.DequeueAll(releaseList);
        foreach (object item in releaseList)
        {
            try
            {
                if (item is LuaTable { IsAlive: true } table && table[nameof(LuaStep.OnDestroyed)] is LuaFunction end)
                {
                    end.Call(table);
                }
            }
            catch (LuaScriptException error)
            {
                LuaTarget.Report(error.Message);
            }
        }

        releaseList.Clear();
    }
}
