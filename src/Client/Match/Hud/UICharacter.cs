using Sideline;

namespace Zanra;

/// <summary>A player's panel in the match's interface.</summary>
public partial class UICharacter : Component
{
    public UINametagPlay? nametag;

    public bool IsChararcter(uint charID) => false;

    public bool SetAIControl(bool enable) => false;

    public void SetShowAIControlHeadup(bool enable)
    {
    }
}
