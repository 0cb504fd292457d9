using Sideline;

namespace Zanra;

/// <summary>The list of ready phrases.</summary>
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
