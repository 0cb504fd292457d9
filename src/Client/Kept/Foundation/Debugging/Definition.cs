using Sideline;

/// <summary>How this build was made.</summary>
public sealed class Definition : Component
{
    public static bool KV27_RELEASE = true;
    public static bool NDEBUG = true;
    public static bool CLOSE_LOG = true;
}
