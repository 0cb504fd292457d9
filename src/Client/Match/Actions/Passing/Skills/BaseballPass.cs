using System.Numerics;

namespace Zanra;

/// <summary>The one-handed throw that takes the place of a long pass, too fast for an ordinary interception.</summary>
public class BaseballPass : SkillPass
{
    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = ["pass_baseball"] };

    public override ID charBehavID => ID.BaseballPass;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
    {
        receiver = aimedPass is { } aimed ? aimed.FindReceiverInGroup(character) : FindReceiver(character);
        return IsRangeAvailable() && base.CanBehaviour();
    }

    public override void ProcessSingleBehaviour() => StartBaseballPass(receiver);

    public override void ProcessMultiBehaviour() => StartBaseballPass(receiver);

    public bool IsRangeAvailable()
    {
        if (receiver == null)
        {
            return false;
        }

        float distance = Vector3.Distance(receiver.position, position);
        float bonus = character.GetApplySpecificStat(MentorBehaviour.ID.BaseballPassRange, 0);
        return distance >= Define.BASEBALL_PASS_MIN_RANGE && distance <= Define.BASEBALL_PASS_MAX_RANGE + bonus;
    }

    public void StartBaseballPass(Character? receiver)
    {
        if (!server || receiver == null)
        {
            return;
        }

        animationInventory.SetCategory(charBehavID.ToString());
        PassData pass = GetPassData(receiver);
        BeginThrow(pass, receiver, YawTo(receiver.position), animationInventory.name);
        Throw(pass, receiver);
    }

    protected override PassData FlightOf(CharacterState record) => BulletOf(record);
}
