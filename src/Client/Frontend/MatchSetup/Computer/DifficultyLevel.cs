using Sideline;

/// <summary>Asks how hard the computer's team is to be, and leads on to the choice of players.</summary>
public sealed class DifficultyLevel : Component
{
    public TabDatas TabDatas = new();

    public void ShowDifficultyLevel()
    {
        TabDatas.HideAllCheck();
        Object.Active = true;
    }

    public void OnSelectLevelOne() => Select(0);

    public void OnSelectLevelTwo() => Select(1);

    public void OnSelectLevelThree() => Select(2);

    public void EnterGame()
    {
        SinglePlay.ForAnyPosition();
        UIContextMgr.Push(new Ko_GameThreeTrainingModeContext(), openAfter: OnClose);
        SceneData.LayoutOperation = "2003001";
    }

    public void OnClose() => Object.Active = false;

    private void Select(int tab)
    {
        PublicDataManager.DifficultyLevelTabIndex = tab;
        TabDatas.SetContents(tab, () =>
        {
            PublicDataManager.DifficultyLevel = tab + 1;
            EnterGame();
        });
    }
}
