/*
 * Turns a request for a pop-up into one warning in the log and keeps no state, so isPopUpActive
 * stays false and CloseAll has nothing to close.
 */
using Sideline;

namespace Zanra;

/// <summary>Messages that stop the player for a moment.</summary>
[StandIn("Pop-up messages are only written to the log.")]
public partial class PopUpController : Component
{
    public bool Initialize() => true;

    public enum PopUpType
    {
        type0 = 0,
        type1 = 1,
    }

    public bool isPopUpActive => false;

    public void PopUp(PopUpType type, bool isControlRestricted, PopUpDetails? details, bool isActive)
    {
        // A call that closes, or that brings no details, logs nothing; the type and
        // isControlRestricted change nothing.
        if (isActive && details != null)
        {
            Log.Warning($"{details.textTitle}: {details.textContent}");
        }
    }

    public void CloseAll()
    {
    }
}
