using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The filmed openings and endings of a match.</summary>
[StandIn("No opening or ending is filmed: the game's camera shows the teams ready for the jump ball.")]
public partial class CinematicController : Component
{
    /// <summary>The length of the opening, in seconds.</summary>
    public float openingDuration => 2f;

    public IEnumerator Initialize()
    {
        yield break;
    }

    public IEnumerator SetOpeningCinema()
    {
        yield break;
    }

    public IEnumerator SetEndCinema(bool isUerWin)
    {
        yield break;
    }

    public void SetupConfigurationForCinematic(bool isOn)
    {
        if (!isOn)
        {
            return;
        }

        GameManager.Current.GetBehaviour<Jumpball>()?.PositionCharacters();
        foreach (Character character in Character.GetAll())
        {
            character.input.DisableForSeconds(openingDuration, false, false, false, false, false, false);
        }

        CameraManager.Instance?.ResetCameraPosition();
    }

    /// <summary>Shows or hides the scene in which the films are shot.</summary>
    public void SetActiveCinematicScene(bool active)
    {
    }

    /// <summary>Plays what was prepared.</summary>
    /// <returns>Its length in seconds, 0 when there is nothing to play.</returns>
    public float Play() => 0f;
}
