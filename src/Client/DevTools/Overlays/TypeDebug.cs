using Sideline;
using Zanra;

/// <summary>
/// A log for developers, sorted by what the lines are about. It keeps quiet unless the tuning switches it on.
/// </summary>
[StandIn("The typed log has only its errors, and writes no file.")]
public static partial class TypeDebug
{
    [Flags]
    public enum LogType
    {
        None = 1,
        All = 2,
        Exception = 4,
        PacketReceive = 8,
        PacketSend = 16,
        Skill = 32,
        Bundle = 64,
        Sound = 128,
        Animation = 256,
        FSM = 512,
        Input = 1024,
        Camera = 2048,
        Probability = 4096,
        Block = 8192,
    }

    public static void err(LogType type, params ReadOnlySpan<object?> a)
    {
        if (Define.IN_TYPE_DEBUG && Define.OUT_TYPE_DEBUG)
        {
            Log.Error($"{type}: {string.Concat(a.ToArray())}");
        }
    }
}
