using System.Globalization;
using Sideline;
using Calendar = Sideline.Calendar;

/// <content>Whether the network is too slow for a match, and whether to say so.</content>
public sealed partial class PublicDataManager
{
    /// <summary>The milliseconds from which an answer counts as slow.</summary>
    public const int ValueIsWeakNet = 100;

    /// <summary>The share of slow answers that makes a network weak.</summary>
    public const float WeakNetRatio = 0.4f;

    /// <summary>How many answers are judged.</summary>
    public const int MaxPingLength = 10;

    public static bool IsShowWeakNetTipThisRun;

    /// <summary>How many milliseconds the latest answers took; none before the first.</summary>
    public List<float>? WeakNetList;

    /// <summary>Where the player was going when he was warned.</summary>
    public GameModeBeforeWeakNet GameMode;

    public enum GameModeBeforeWeakNet
    {
        None = 0,
        BattleMode = 1,
        QualifyingMode = 2,
    }

    /// <summary>Against its name: the player has asked not to be warned again today.</summary>
    public bool IsShowWeakNetTipToday => Preferences.Current.Get(CommonData.IsShowWeakNetTipToday, 0) == 1;

    /// <summary>Notes how many milliseconds an answer took, in place of the oldest.</summary>
    public void AddLatency(float milliseconds)
    {
        WeakNetList ??= [];
        if (WeakNetList.Count >= MaxPingLength)
        {
            WeakNetList.RemoveAt(0);
        }

        WeakNetList.Add(milliseconds);
    }

    public bool IsWeakNet() => WeakNetList is { Count: >= MaxPingLength } times
        && (float)times.Count(time => time >= ValueIsWeakNet) / times.Count >= WeakNetRatio;

    /// <summary>Against its name: true to go on WITHOUT a warning. It is false once in a run at most.</summary>
    public bool IsShowWeakNetTip()
    {
        CheckTodyOrYesterday();
        if (IsShowWeakNetTipToday || IsShowWeakNetTipThisRun || !IsWeakNet())
        {
            return true;
        }

        IsShowWeakNetTipThisRun = true;
        return false;
    }

    /// <summary>Keeps the warning away for the rest of the day.</summary>
    public void SilenceWeakNetTipToday()
    {
        Preferences.Current.Set(CommonData.IsShowWeakNetTipToday, 1);
        Preferences.Current.Set(CommonData.SetWeakNetTime, Calendar.Now.ToString(CultureInfo.CurrentCulture));
    }

    /// <summary>Lets the warning come again on another day than the one on which it was silenced.</summary>
    public void CheckTodyOrYesterday()
    {
        DateTime now = Calendar.Now;
        string stored = Preferences.Current.Get(CommonData.SetWeakNetTime, "");
        if (DateTime.TryParse(stored, CultureInfo.CurrentCulture, out DateTime then)
            && (now.Year > then.Year || now.Month > then.Month || now.Day > then.Day))
        {
            Preferences.Current.Set(CommonData.IsShowWeakNetTipToday, 0);
        }
    }
}
