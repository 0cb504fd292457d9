namespace Zanra;

/// <summary>The match clock: every time stamp of a match is compared with <see cref="local"/>. In seconds.</summary>
public static class GameTime
{
    public const float MATCH_DURATION = 180f;
    public const float EXTRA_MATCH_DURATION = 60f;
    public const float ATTACK_DURATION = 20f;

    /// <summary>The length of the current period; it keeps what the last match set until the next one starts.</summary>
    public static float matchDuration = MATCH_DURATION;

    /// <summary>The remaining match time of the last applied game state.</summary>
    public static float originMatchRemainTime;

    /// <summary>Runs with <see cref="local"/>, but no replay turns it back.</summary>
    public static float now;

    /// <summary>The match clock.</summary>
    public static float local;

    /// <summary>The match server's clock, as estimated at the last ping reply.</summary>
    public static float serverTime;

    public static float matchRemain => GameManager.Current.state.matchRemainTime;

    public static float attackRemain => GameManager.Current.state.attackRemainTime;

    /// <summary>For so many seconds the shot clock has run.</summary>
    public static float attackPlayed => ATTACK_DURATION - attackRemain;

    public static float localDiff => now - local;

    /// <summary>The remaining match time as minutes and seconds, "02:59".</summary>
    public static string ui_matchRemain
    {
        get
        {
            int seconds = (int)matchRemain;
            return $"{seconds / 60:00}:{seconds % 60:00}";
        }
    }

    public static void AcumulateTimes(float deltaTime)
    {
        now += deltaTime;
        local += deltaTime;
    }

    public static void ResetAcumulateTimes()
    {
        now = 0f;
        local = 0f;
        originMatchRemainTime = 0f;
    }
}
