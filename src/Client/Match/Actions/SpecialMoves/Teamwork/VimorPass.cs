using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <summary>The special pass that nobody intercepts, and whose catch stuns the opponents round the receiver.</summary>
public class VimorPass : SkillPass
{
    /// <summary>The effect on the receiver.</summary>
    public const string FX_RECEIVER_FILE_NAME = "fx_vimor_receive_ME009";

    private const string Clip = "vimor_vimorpass";

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = [Clip] };

    public override ID charBehavID => ID.VimorPass;

    public override ActionClips clips => s_clips;

    protected override bool tellsResistance => false;

    public override bool Initialize()
    {
        if (skill.IsVimorSkill(charBehavID))
        {
            ball.GetBallControl(BallBehaviour.ID.OWNED)?.InitializeVimor(charBehavID, 0);
        }

        return base.Initialize();
    }

    public override bool CanBehaviour() => FindsReceiverInPlay();

    public override void ProcessSingleBehaviour() => StartVimorPass(receiver);

    public override void ProcessMultiBehaviour() => StartVimorPass(receiver);

    public override Character? FindReceiver(Character passer)
        => trainedAction == charBehavID && ball.owner is { } owner && owner == Character.user
            ? InReach(training?.aiController.FindAICharacterByDefaultTeam(0), passer, Define.VIMOR_PASS_DISTANCE)
            : FindAimedReceiver(passer, Define.VIMOR_PASS_DISTANCE);

    public override PassType SelectPassType(
        Character sender, Character receiver, out float receiverAngle, out float distance)
    {
        base.SelectPassType(sender, receiver, out receiverAngle, out distance);
        return PassType.CHEST;
    }

    public override string SelectPassAnimation(
        PassType passType, float receiverAngle, int level, ref bool isTurn, Character character, bool longDistance)
    {
        isTurn = false;
        return Clip;
    }

    public override bool CheckNicePass(Character receiver) => false;

    public override bool CheckInterCept(Character receiver, out bool interceptResistPassActivated)
        => interceptResistPassActivated = false;

    public void StartVimorPass(Character? receiver) => ThrowStraight(receiver);

    protected override PassData FlightOf(CharacterState record) => BulletOf(record);
}
