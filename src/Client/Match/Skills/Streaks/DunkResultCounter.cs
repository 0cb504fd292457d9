namespace Zanra;

/// <summary>After a missed dunk the next one is certain, as is the first dunk of a match.</summary>
public sealed class DunkResultCounter : ResultCounter
{
    public override float ApplyPercent(CharacterStatistic stat, float percent, bool ignoreLog)
    {
        GameAnalyzer analyzer = GameManager.Current.analyzer;
        if (analyzer.isfirstDunk)
        {
            analyzer.isfirstDunk = false;
            return 1;
        }

        return bActivated && resultCount > 0 ? 1 : percent;
    }
}
