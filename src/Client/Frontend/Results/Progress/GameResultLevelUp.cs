/*
 * Fills a popup from three values: the level before, the new level and a division stage. They come
 * from the window's context on opening, or straight from a caller, and are stored before the one
 * shared redraw reads them. The redraw writes the texts, then shows the division and the reward
 * independently of each other.
 */
using System.Numerics;
using Sideline;

/// <summary>Tells of the account's new level and what comes with it.</summary>
public sealed class GameResultLevelUp : KoWINUIBehaviour
{
    private const float Aside = 136;
    private const float Below = -16;

    public GameResultLevelUpContext? wcontext;
    public Label resultTip = null!;
    public SceneObject divisionObj = null!;
    public DrawingView divisionIcon = null!;
    public SceneObject resultRewardObj = null!;
    public RewardItem rewardReward = null!;

    /// <summary>Says what the level has brought, and who can be a mentor from now on.</summary>
    public Label News = null!;
    public int level;

    /// <summary>The division that was reached, or 0.</summary>
    public int stage;

    private int _before;

    public override void Open()
    {
        base.Open();
        // A context of another type gives null, so all three values become 0 and UpdateUI leaves
        // both panels hidden.
        wcontext = context as GameResultLevelUpContext;
        (_before, level, stage) = (wcontext?.Before ?? 0, wcontext?.level ?? 0, wcontext?.stage ?? 0);
        UpdateUI();
    }

    public void ShowResultLevelUpInfo(int level, int stage)
    {
        Object.Active = true;
        (_before, this.level, this.stage) = (level - 1, level, stage);
        UpdateUI();
    }

    public void UpdateUI()
    {
        resultTip.Text = string.Format(Localization.Localize("GAMERESULTINFO1"), level);
        News.Text = LevelNews.Since(_before, level);
        News.Object.Active = News.Text.Length > 0;
        // Hidden first, because each panel is only switched on again below, and a second call
        // could otherwise keep the last one's.
        divisionObj.Active = resultRewardObj.Active = false;
        if (level == 0)
        {
            return;
        }

        if (stage != 0)
        {
            divisionObj.Active = true;
            divisionObj.Transform.LocalPosition = new Vector3(-Aside, Below, 0);
            AssetBundleLoader.LoadSprite(
                $"assets/zanralobby/res/unpackedimags/gamerank/Rankmatch_Step_{stage}.png", divisionIcon);
        }

        // Without a division the reward sits in the middle at x = 0; with stage 20 they stand at
        // -136 and 136.
        resultRewardObj.Transform.LocalPosition = new Vector3(stage == 0 ? 0 : Aside, Below, 0);
        if (ExpDataManager.instance.GetLevelUpRewardByLevel(level) is { } reward)
        {
            resultRewardObj.Active = true;
            rewardReward.SetData(reward);
        }
    }

    public void OnClose() => KoPOPWINMgr.ClosePOPWIN(new GameResultLevelUpContext());
}
