/*
 * Fills three section cards from UsersDataManager.advancelist and turns a finished section into a
 * claim for its reward. GameAdvancedTrainingContext parses the back end's replies and sends the
 * two messages handled here: one redraws the cards, the other carries a section number and starts
 * a delayed claim. The claim goes back through that context, whose reply marks the section as
 * rewarded and asks for another redraw. The Lua target is told when the screen opens, reopens or
 * has new data.
 */
using System.Collections;
using Sideline;

/// <summary>
/// Shows how far the player is in the three sections of the advanced training, and hands out rewards.
/// </summary>
[NeedsTweens("GameAdvancedTrainingIn", "GameAdvancedTrainingOut")]
public sealed class GameAdvancedTraining : KoUIBehaviour
{
    private const uint Court = 6;
    private const double SecondsBeforeReward = 1.8;

    private static readonly List<string> s_messages =
        [NotiConst.AdvanceTrain_GetReward, NotiConst.AdvanceTrain_ReUpdateUI];

    public Button baseBtn = null!;
    public Button normalBtn = null!;
    public Button highBtn = null!;
    public AdvanceTrainningSlot baseTrainSlot = null!;
    public AdvanceTrainningSlot normalTrainSlot = null!;
    public AdvanceTrainningSlot highTrainSlot = null!;
    public LuaTarget luatarget = null!;

    public override void Open()
    {
        base.Open();
        luatarget.InvokeLuaAction("Open");
    }

    public override void Reopen()
    {
        base.Reopen();
        luatarget.InvokeLuaAction("ReOpen");
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("GameAdvancedTrainingIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.TweenRestartById("GameAdvancedTrainingOut");
    }

    public void InitUI() => ReUpdateUI();

    public void ReUpdateUI()
    {
        AdvanceTrainningSlot[] slots = [baseTrainSlot, normalTrainSlot, highTrainSlot];
        // Pairs by position, not by ID, and stops at the shorter side: of five sections the last
        // two are ignored, and with two the third card keeps what it showed.
        foreach ((AdvanceTrainningSlot slot, AdvanceTrainingData section) in slots.Zip(UsersDataManager.advancelist))
        {
            slot.SetData(section);
        }

        luatarget.InvokeLuaAction("PickNext");
    }

    /// <summary>Goes to the training court, in the mode that the script has set.</summary>
    public void EnterGame() => SinglePlay.StartAsPupil(ZanraLobby2Game.Instance.gameMode, Court);

    /// <summary>
    /// Messages arrive from creation until destruction, so a hidden screen still redraws, but a
    /// claim starts only while it is active in the scene.
    /// </summary>
    public override void OnMessage(FacadeMessage message)
    {
        if (message.Name == NotiConst.AdvanceTrain_ReUpdateUI)
        {
            ReUpdateUI();
        }
        else if (message.Body is int section && Object.ActiveInScene)
        {
            // A second report within the wait must not claim the same reward twice.
            StopRoutines(nameof(Claim));
            Run(Claim(section));
        }
    }

    protected override void OnCreated() => RegisterMessage(this, s_messages);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, s_messages);
    }

    private IEnumerator Claim(int section)
    {
        yield return Wait.Seconds(SecondsBeforeReward);
        // The section number is the one the message brought, counted from 1; with a context of
        // another type no request is made.
        Ask((context as GameAdvancedTrainingContext)?.GetAdvanceTrainingInfo(section));
    }
}
