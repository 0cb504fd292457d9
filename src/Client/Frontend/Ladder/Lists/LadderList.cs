using Sideline;

/// <summary>A screen behind the ladder that lists what the ladder has fetched. Its script has it filled.</summary>
public abstract class LadderList : KoUIBehaviour
{
    public Place uiGrid = null!;

    /// <summary>Says that there is nothing to list.</summary>
    public SceneObject tipObj = null!;
    public LuaTarget luatarget = null!;

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        RestartTweens("In");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        RestartTweens("Out");
    }

    protected void Fill<T, TRow>(TRow template, List<T> items, Action<T, TRow> show)
        where TRow : Component
    {
        Show();
        tipObj.Active = items is [];
        Utile.AddChild(uiGrid.Transform, template, items, show);
    }

    /// <summary>The tweens are named after the screen's class.</summary>
    private void RestartTweens(string way)
        => CommonFunc.RestartTweenPair($"{GetType().Name}List{way}", $"{GetType().Name}Top{way}");
}
