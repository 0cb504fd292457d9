using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// The filmed openings and endings. There are none yet: the game's own camera shows the court for a moment, and
/// players and ball stay where they are.
/// </summary>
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
    }

    /// <summary>Plays what was prepared.</summary>
    /// <returns>Its length in seconds, 0 when there is nothing to play.</returns>
    public float Play() => 0f;
}
