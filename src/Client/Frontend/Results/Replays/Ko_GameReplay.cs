using Quorra;
using Sideline;

/// <summary>Lists the replays that the player has kept, the newest first.</summary>
public sealed partial class Ko_GameReplay : KoUIBehaviour
{
    public static Ko_GameReplay? instance;

    /// <summary>The cell that the list is made of.</summary>
    public SceneObject? ReplaySlot;

    /// <summary>Only the first tab has a list.</summary>
    public List<TabData> tabDatas = [];
    public ScrollableAreaController scrollController = null!;
    public int tabIndex;
    public List<Ko_GameReplayData> replayDataList = [];

    public override void Refresh() => OnClickTab1();

    public void OnClickTab1()
    {
        SetTab(tabIndex = 0);
        UpdateReplayContents();
    }

    public void OnClickTab2() => ShowEmptyTab(1, "2006003");

    public void OnClickTab3() => ShowEmptyTab(2, "2006005");

    public void SetTab(int index) => TabData.Choose(tabDatas, index);

    public void UpdateReplayContents()
    {
        replayDataList = GetReplaysList();
        replayDataList.Sort(SortFun);
        scrollController.Refill(replayDataList);
    }

    /// <summary>Puts the newer first.</summary>
    public int SortFun(Ko_GameReplayData a, Ko_GameReplayData b) => b.dt.CompareTo(a.dt);

    /// <summary>Takes a replay off the list. Its file stays.</summary>
    public void OnDeleteReplay(int replayID)
    {
        SetReplaysList(GetReplaysList().FindAll(entry => entry.replayID != replayID));
        UpdateReplayContents();
    }

    /// <summary>Shows the result of a replay's match again.</summary>
    public void OnEnterGameDetail(Ko_GameReplayData entry)
    {
        KoGameResultDataLoader result = new();
        GameManager.Instance?.resultDataLoader = result;
        result.SaveHeroDataBeforGetResultData();
        (result.Herolist, result.homeScore, result.awayScore) = (entry.Herolist, entry.mainScore, entry.unMainScore);
        result.canBack = result.DataIsReady = true;
        UIContextMgr.Push(new Ko_GameResultContext(result));
    }

    public void OnReturnMain() => UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.FadeInOut);

    public void OnEnterTempReplay()
        => UISceneMgr.instance.LoadSceneAsync("tempreplay", SceneLoading.LoadingType.FadeInOut);

    /// <summary>Nothing: there is only the list.</summary>
    public void OnHideAll()
    {
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (ReferenceEquals(instance, this))
        {
            instance = null;
        }
    }

    private void ShowEmptyTab(int index, string operation)
    {
        SetTab(tabIndex = index);
        scrollController.Refill(replayDataList = []);
        SceneData.LayoutOperation = operation;
    }
}
