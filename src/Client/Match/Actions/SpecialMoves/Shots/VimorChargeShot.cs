using System.Globalization;

namespace Zanra;

/// <summary>
/// A special move: a jump shot that is charged for as long as its button is held. Let go at the right moment, it has a
/// better chance. With the stick it begins with a hop to the side, which a defender may fall for.
/// </summary>
public partial class VimorChargeShot : CharacterBehaviour
{
    /// <summary>The event of the clips at which gauge and caption go away.</summary>
    public const string EVENT_NAME = "chargeui_off";

    /// <summary>The sound of the start, by the grade of the charge before.</summary>
    public const string FILE_NAME_FORMAT = "se_charge_{0}";

    private static readonly string[] s_shotEvents = [CharAnimEvents.ballOut, EVENT_NAME];

    private static readonly string[] s_hopEvents =
        [.. s_shotEvents, CharAnimEvents.ankleBreakEnabled, CharAnimEvents.ankleBreakDisabled];

    private static readonly ActionClips s_clips = new()
    {
        Items =
        [
            new("vimor_charge_shot_ready", nameof(Type.Ready)),
            new("vimor_charge_shot_shoot", nameof(Type.Shoot)) { Events = s_shotEvents },
            new("vimor_charge_shot_left", nameof(Type.ShootLeft)) { Events = s_hopEvents },
            new("vimor_charge_shot_right", nameof(Type.ShootRight)) { Events = s_hopEvents },
        ],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Feet)
    {
        HasCancelTime = false,
    };

    /// <summary>The variant of the latest start.</summary>
    public Type type;

    /// <summary>The variants, which are the animations' categories too.</summary>
    public enum Type
    {
        Ready = 0,
        Shoot = 1,
        ShootLeft = 2,
        ShootRight = 3,
    }

    public override ID charBehavID => ID.VimorChargeShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool Initialize()
    {
        InitializeUI();
        onExitDelegate -= OnExitBehaviour;
        onExitDelegate += OnExitBehaviour;
        return base.Initialize();
    }

    public override bool CanBehaviour()
        => ownsBall && gameManager.state.behaviour != GameBehaviour.ID.BallClear && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartVimorChargeShot();

    public override void ProcessMultiBehaviour() => StartVimorChargeShot();

    /// <summary>A match server gets a record at the start and at the release, and times the charge itself.</summary>
    public override void Resolve(CharacterState record)
    {
        if (record.actionmode == CharacterState.ActionMode.Start)
        {
            StopCharge();
            return;
        }

        base.Resolve(record);
        if (!server)
        {
            StartCharge();
        }
    }

    public override void StartAction()
    {
        if (Enum.TryParse(state.category, ignoreCase: true, out Type played) && played >= Type.ShootLeft)
        {
            OpenWindow();
        }
    }

    public override void OnBegun()
        => SoundManager.Instance?.PlaySFX(string.Format(CultureInfo.InvariantCulture, FILE_NAME_FORMAT, (int)step));

    public override float CalculateProbability()
    {
        float bonus = GetAdditionalPercent();
        if (DebugUI.isOn)
        {
            DebugUI.Text("vimorChargeShotpercent", bonus, false);
        }

        return stat.GetShootPercent(charBehavID, 0, bonus);
    }

    public override void OnAnimEvent(string evt)
    {
        if (evt == EVENT_NAME)
        {
            HideUI();
        }
        else if (evt == CharAnimEvents.ballOut)
        {
            ReportSkill(charBehavID);
        }
    }

    private void StartVimorChargeShot()
    {
        type = moveInput == default ? Type.Shoot : stickAngle > 0 ? Type.ShootRight : Type.ShootLeft;
        animationInventory.SetCategory(type.ToString());
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));
        state.collision = false;
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            state.isLongPass = character.IsThreePoint();
            DescribeShot(PointOf(state, ShotPoint.Hand), PointOf(state, ShotPoint.Jump));
            character.CharacterStopNow();
            character.m_fBallOutTime = animationInventory.ballOutTime;
            state.actionmode = CharacterState.ActionMode.Prepare;
        }

        OpenWindow();
        Announce();
        StartCharge();
    }

    private void OpenWindow()
        => ankleBreaker?.BreakAnkles(
            SecondsTo(state, CharAnimEvents.ankleBreakEnabled),
            SecondsTo(state, CharAnimEvents.ankleBreakDisabled),
            isReversed: false,
            selectClosest: true);

    /// <summary>A charge that went on would mark and send the record of another action.</summary>
    private void OnExitBehaviour(ID next)
    {
        StopCharge();
        HideUI();
    }
}
