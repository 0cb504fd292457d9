namespace Zanra;

/// <content>A log of how chances came about, for scripts and developers.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>The log takes only what is forced on it.</summary>
    public static bool m_ignorePercentLog = true;

    /// <summary>Adds a line to the match's statistics, where this client decides everything.</summary>
    public void PercentLog(string key, string value, bool force)
    {
        bool isWanted = !m_ignorePercentLog && (!character.isAI || Define.ENABLE_NEW_PERCENT_AI_LOG);
        if (GameModeHelper.singlePlay && (force || isWanted))
        {
            UIStatisticInfo.Text(key, value);
        }
    }

    /// <summary>Kept for scripts; lines without a key are not shown.</summary>
    public void PercentLog(string text, bool force)
    {
    }

    /// <summary>Sets <see cref="m_ignorePercentLog"/> for as long as it lasts.</summary>
    public readonly struct IgnorePercentLog : IDisposable
    {
        private readonly bool m_prevFlag;

        public IgnorePercentLog(bool flag)
        {
            m_prevFlag = m_ignorePercentLog;
            m_ignorePercentLog = flag;
        }

        public void Dispose() => m_ignorePercentLog = m_prevFlag;
    }
}
