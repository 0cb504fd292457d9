using Sideline;

namespace Zanra;

/// <summary>The lines that players have said.</summary>
[StandIn("What players say is not shown.")]
public partial class UIChatView : Component
{
    /// <summary>Who a line comes from.</summary>
    public enum Type
    {
        Default = 0,
        Observer = 1,
    }

    public void AddItem(Chat chat, Type type) => Log.WarnOnce("The match has no view of its chat yet.");
}
