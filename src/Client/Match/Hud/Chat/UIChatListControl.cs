using Sideline;

namespace Zanra;

/// <summary>The list of ready phrases.</summary>
[StandIn("There is no list of ready phrases to choose from.")]
public partial class UIChatListControl : Component
{
    public void Initialize()
    {
    }

    /// <summary>Opens the list.</summary>
    public SceneObject? popUpButton;

    public void OffChatList()
    {
    }
}
