using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>What follows a player across the screen: his name, and a sign while the AI plays him.</summary>
public partial class UICharacter : Component
{
    /// <summary>How far from the player's feet it floats.</summary>
    public Vector3 offset;

    public Character? character;
    public UINametagPlay? nametag { get => field.OrNull(); set; }
    public Label? aiControlText;
    public bool isShowAIControlHeadup = true;

    public void SetCharacter(Character character)
    {
        this.character = character;
        nametag?.SetCharacter(character);
        SetAIControl(false);
    }

    /// <summary>Shows or hides the sign of the AI.</summary>
    /// <returns>False when there is no such sign.</returns>
    public bool SetAIControl(bool enable)
    {
        if (!isShowAIControlHeadup)
        {
            return true;
        }

        if (aiControlText == null)
        {
            return false;
        }

        aiControlText.Object.Active = enable;
        return true;
    }

    public void SetShowAIControlHeadup(bool enable) => isShowAIControlHeadup = enable;

    public bool IsChararcter(uint charID) => character != null && character.charID == charID;

    // Not in the fixed steps: there it would tremble beside a player who moves in every frame.
    protected override void OnLateFrame()
    {
        if (character == null)
        {
            Object.Active = false;
            return;
        }

        Transform.Position = character.position + offset;
    }
}
