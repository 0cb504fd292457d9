using System.Globalization;

namespace Zanra;

/// <summary>What a sequence of buttons amounts to.</summary>
public sealed class ZanraAction
{
    /// <summary>Every change of the input, oldest first.</summary>
    public readonly List<InputCombo> CopiedSnaptShotList = [];

    /// <summary>The buttons of the last change, once the sequence has been analysed.</summary>
    public ID actionId;

    /// <summary>Sets of buttons that have a name, by their bits.</summary>
    public enum ID
    {
        NONE = 0,
        SHOOT = 1,
        PASS = 2,
        DRIBBLE = 4,
        DEFSTANCE = 8,
        DEFSTANCESHOT = 9,
        DEFSTANCEPASS = 10,
        BOXOUTREBOUND = 13,
    }

    /// <summary>Names the action and spells the sequence out, as "1 UP 2 RIGHT "; none for an empty one.</summary>
    public string? AnalizeSnapShot()
    {
        if (CopiedSnaptShotList.Count == 0)
        {
            return null;
        }

        actionId = (ID)CopiedSnaptShotList[^1].button;
        return string.Concat(CopiedSnaptShotList.Select(
            combo => string.Create(CultureInfo.InvariantCulture, $"{combo.button} {combo.direction} ")));
    }

    /// <summary>The input after one change.</summary>
    /// <param name="direction">Where the stick points.</param>
    /// <param name="button">The held buttons as bits.</param>
    /// <param name="time">Seconds since the beginning of what was analysed.</param>
    public readonly record struct InputCombo(Directions direction, int button, float time);
}
