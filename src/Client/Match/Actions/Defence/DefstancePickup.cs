namespace Zanra;

/// <summary>A defender gathers the ball of a driver who has run into him and fallen. It is his already.</summary>
public partial class DefstancePickup : CharacterBehaviour
{
    private const string Clip = "defstance_pickup";

    public string _animationName = Clip;

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };

    public override ID charBehavID => ID.DefstancePickup;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => ProcessDefstancePickup();

    public override void ProcessMultiBehaviour() => ProcessDefstancePickup();

    public void ProcessDefstancePickup()
    {
        BeginClip(position.YZero(), character.yaw, _animationName);
        state.targetPosition = position.YZero();
        character.CharacterStopNow();
        NotifyStateChanged(true);
        if (!GameModeHelper.singlePlay)
        {
            character.SendStopPacket();
        }
    }

    public override void OnAnimEnd(string animState) => KeepOrRunOn();
}
