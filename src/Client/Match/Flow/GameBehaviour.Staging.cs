using Sideline;

namespace Zanra;

/// <content>What several states do in the same way.</content>
public abstract partial class GameBehaviour
{
    /// <summary>Locks an input until a later state unlocks it.</summary>
    protected const float UntilUnlocked = 9999f;

    /// <summary>False while the whole match is being taken down: then there is nothing left to put in order.</summary>
    protected bool IsOnScene => Object.ActiveInScene;

    protected UINotifyings? notifies => gameManager.ui.commons.notifies.OrNull();

    protected MCU announcer => gameManager.npcController.mcu;

    /// <summary>The player whose side the notices take: the user's, or the one whom he observes.</summary>
    protected Character? watched => Viewer.Watched.OrNull();

    protected static void EnableControls()
    {
        foreach (Character character in Character.GetAll())
        {
            character.input.SetControlEnable(true, true, true, true, true, true);
        }
    }

    protected static void ResetCamera() => ArcadeTargetInfo.cameraMovement?.Reset();

    /// <summary>
    /// The watched player gets his man, now that all stand in their places. Over the network they don't yet:
    /// <see cref="PacketHandler.ProcessGameResetCmd"/> puts them there.
    /// </summary>
    protected void ChooseMan()
    {
        if (GameModeHelper.singlePlay)
        {
            watched?.positioner.OrNull()?.SetTarget();
        }
    }

    /// <summary>Shows on the floor how far the ball has to be taken out.</summary>
    protected static void ShowBallClearMarker(bool visible)
        => Stage.Instance?.ballClearPrefab?.Active = visible;
}
