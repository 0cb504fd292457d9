/// <summary>The window that presents a character or a look.</summary>
/// <param name="charID">The look, if there is no list.</param>
/// <param name="experienceTime">For how many seconds the player has got it; 0 for good, -1 if he only looks at it.</param>
public sealed class MyPlayerNewAddedPanelContext(int charID = 0, int experienceTime = 0) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/NewPlayerPanel.prefab", ["ZanraGame_Main/POP"]), IExample
{
    /// <param name="heroes">Looks, which are presented in turn.</param>
    /// <param name="afterCall">Called when the last has been seen.</param>
    public MyPlayerNewAddedPanelContext(List<RewardData> heroes, Action? afterCall)
        : this() => (heroList, this.afterCall) = ([.. heroes], afterCall);

    public static Context Example => new MyPlayerNewAddedPanelContext(1128);

    /// <summary>What is still to be presented.</summary>
    public List<RewardData> heroList { get; } = [];

    public Action? afterCall { get; }

    public int charID { get; } = charID;

    public int experienceTime { get; } = experienceTime;

    internal override void Skip() => afterCall?.Invoke();
}
