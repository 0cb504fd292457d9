/// <summary>Where the scripts leave how far the tutorial has come.</summary>
public sealed class EventCenterManager : SingletonMono<EventCenterManager>
{
    /// <summary>The group of steps that the tutorial is in.</summary>
    public static int current_group;
}
