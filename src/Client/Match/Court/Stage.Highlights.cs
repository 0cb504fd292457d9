using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Parts of the floor that light up to show where to go.</content>
public sealed partial class Stage
{
    private const int TwoPointZone = 4;
    private const int ThreePointZone = 5;
    private const int DunkZone = 8;
    private const int NoZone = 999;

    /// <summary>The lit parts by number.</summary>
    public SceneObject[] zone_obj = [];

    /// <summary>Pulsing parts for a court that has no numbered ones.</summary>
    public GlowingObject? zone2Point;
    public GlowingObject? zone3Point;
    public GlowingObject? zoneDunk;

    /// <summary>The timed display that is running.</summary>
    public Routine? setActiveStageObjectsCoroutine;

    /// <summary>
    /// Gives a number the part in which an action may start, unless the court has a part of that number.
    /// </summary>
    public void PrepareZone(int index, CharacterBehaviour action)
    {
        if (zone_obj is not [SceneObject blank, ..] || index <= 0)
        {
            return;
        }

        if (index >= zone_obj.Length)
        {
            zone_obj = [.. zone_obj, .. Enumerable.Repeat(blank, index + 1 - zone_obj.Length)];
        }

        if (zone_obj[index] == blank)
        {
            zone_obj[index] = AreaZone.Draw(action, Object);
        }
    }

    /// <summary>Shows one part and hides the others, or hides them all.</summary>
    public void SetActiveStageObjects(int index, bool value)
    {
        foreach (SceneObject zone in zone_obj)
        {
            zone.Active = false;
        }

        if (index >= 0 && index < zone_obj.Length)
        {
            zone_obj[index].Active = value;
        }
    }

    /// <summary>
    /// Shows one part for some seconds of played time. A display that is running goes on unless it is overridden.
    /// </summary>
    public void SetActiveStageObjects(int index, float duration, bool isOverride, bool value)
    {
        if (setActiveStageObjectsCoroutine is { IsRunning: true } running)
        {
            if (!isOverride)
            {
                return;
            }

            running.Stop();
        }

        setActiveStageObjectsCoroutine = Run(ShowForSeconds(index, duration, value));
    }

    /// <summary>Shows where two points, three points or a dunk can be made.</summary>
    [Overload(0)]
    public void SetActiveStageObjects(bool _zone2Point, bool _zone3Point, bool _zoneDunk)
    {
        if (zone_obj.Length > 0)
        {
            SetActiveStageObjects(
                _zone2Point ? TwoPointZone : _zone3Point ? ThreePointZone : _zoneDunk ? DunkZone : NoZone, true);
            return;
        }

        zone2Point.OrNull()?.Active(_zone2Point);
        zone3Point.OrNull()?.Active(_zone3Point);
        zoneDunk.OrNull()?.Active(_zoneDunk);
    }

    private IEnumerator ShowForSeconds(int index, float duration, bool value)
    {
        double end = Time.Played + duration;
        SetActiveStageObjects(index, value);
        while (Time.Played < end)
        {
            yield return null;
        }

        SetActiveStageObjects(index, !value);
        setActiveStageObjectsCoroutine = null;
    }
}
