namespace Zanra;

/// <summary>A special move: the ball handler rolls to the rim, and a defender far around him stumbles.</summary>
public class VimorBackRollTurn : BuffDrive
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events =
        [
            CharAnimEvents.ankleBreakEnabled, CharAnimEvents.ankleBreakDisabled, CharAnimEvents.freezeEnabled,
            CharAnimEvents.freezeDisabled, CharAnimEvents.startle,
        ],
        Items = ["vimor_back_roll_turn"],
    };

    public override ID charBehavID => ID.VimorBackRollTurn;

    public override ActionClips clips => s_clips;

    public override CharacterBuff.ID buffID => CharacterBuff.ID.VimorBackRollTurn;

    public override bool Initialize()
    {
        onExitDelegate -= OnExit;
        onExitDelegate += OnExit;
        return base.Initialize();
    }

    public override bool CanBehaviour() => mayDrive;

    public override void ProcessSingleBehaviour() => StartVimorBackRollTurn();

    public override void ProcessMultiBehaviour() => StartVimorBackRollTurn();

    public override void Resolve(CharacterState record) => ankleBreaker?.OpenWindows();

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.startle)
        {
            ankleBreaker?.Startle(isReversed: false);
        }
    }

    private void StartVimorBackRollTurn()
    {
        animationInventory.SetCategory(nameof(ID.VimorBackRollTurn), stickSector == StickSector.Left);
        Drive(success: true);
    }

    private void OnExit(ID nextBehaviour)
    {
        if (!animator.loop)
        {
            ankleBreaker?.StopBreakingAnkles();
        }
    }
}
