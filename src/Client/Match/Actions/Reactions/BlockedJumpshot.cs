namespace Zanra;

/// <summary>A shooter whose jump shot has been blocked comes down. The block has sent the ball away already.</summary>
public sealed partial class BlockedJumpshot : CharacterBehaviour
{
    /// <summary>The shots out of which a block throws the shooter.</summary>
    public readonly List<ID> idList = [];

    private const string Clip = "stun_jumpshot_fail";

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };

    public override ID charBehavID => ID.BlockedJumpshot;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        idList.Clear();
        idList.AddRange(
            SkillCommonTable.GetRowList().Where(row => row.blocked_feedback == 1).Select(row => (ID)row.skill_id));
        return base.Initialize();
    }

    public override bool CanBehaviour() => state.behaviour == ID.CharacterMove
        || idList.Contains(state.behaviour)
        || CharacterBehaviourEx.IsAction(state.behaviour, CharacterState.ActionType.Defence);

    public override void ProcessSingleBehaviour() => StartBlockedJumpshot();

    public override void ProcessMultiBehaviour() => StartBlockedJumpshot();

    public void StartBlockedJumpshot()
    {
        if (!server && !GameModeHelper.isMatchServer)
        {
            return;
        }

        skill.GetZanraBehaviour<Shoot>()?.animationInventory.Reset();
        BeginReaction(yawToRim, Clip);
        state.forceAnimPlay = true;
        state.collision = false;
        if (GameModeHelper.singlePlay)
        {
            Announce();
        }
        else
        {
            AnnounceAtOnce();
        }
    }
}
