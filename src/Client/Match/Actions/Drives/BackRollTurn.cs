using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The special move in which a dribbler rolls back-first to a side, and everybody who marks him falls.
/// </summary>
public sealed class BackRollTurn : Footwork
{
    /// <summary>The clips' event at which the markers fall.</summary>
    public const string EVENT_NAME = "ankleBreaker";

    private const string LeftClip = "backrollturn_left";
    private const string RightClip = "backrollturn_right";

    /// <summary>How much farther the roll reaches than the table's radius for broken ankles.</summary>
    private const float Reach = 1.2f;

    private static readonly ActionClips s_clips = new()
    {
        Events = [EVENT_NAME, CharAnimEvents.ghostOn, CharAnimEvents.ghostOff],
        ByName = [LeftClip, RightClip],
    };

    /// <summary>The defenders whom this roll has taken.</summary>
    public List<Character>? dependers;

    /// <summary>The sector on the floor, from the first roll's effect on.</summary>
    public CircularSectorMeshRenderer? circularSectorMeshRenderer;

    /// <summary>The sector's full opening, in degrees.</summary>
    public float angle;

    /// <summary>The sector's radius, in metres.</summary>
    public float radius;

    public bool isLeft = true;

    public override ID charBehavID => ID.BackRollTurn;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        angle = stat.global.anklebreakAngle;
        radius = stat.global.anklebreakRadius * Reach;
        return base.Initialize();
    }

    public override bool CanBehaviour() => ownsBall;

    public override void ProcessSingleBehaviour() => StartBackRollTurn();

    public override void ProcessMultiBehaviour() => StartBackRollTurn();

    public override void OnAnimEvent(string evt)
    {
        switch (evt)
        {
            case CharAnimEvents.ghostOn:
                character.EnableMotionGhost(ID.None);
                break;
            case CharAnimEvents.ghostOff:
                character.DisableMotionGhost();
                break;
            case EVENT_NAME:
                ShowSector();
                FellMarkers();
                break;
        }
    }

    public override void OnAnimEnd(string animState)
    {
        dependers = null;
        if (server)
        {
            DribbleOrRunOn();
        }
    }

    /// <summary>A roll that is cut short never reaches the event that ends its trail.</summary>
    protected override void OnDisabled() => character.OrNull()?.DisableMotionGhost();

    private void StartBackRollTurn()
    {
        isLeft = isStickLeft;
        BeginClip(position.YZero(), yawToRim, isLeft ? LeftClip : RightClip);
        FadeInAndCollide();
        if (circularSectorMeshRenderer is { IsDestroyed: false } sector)
        {
            sector.Object.Active = true;
            sector.Enabled = false;
            Aim(sector, GetMoveStopPosition());
        }

        if (GameModeHelper.singlePlay)
        {
            Announce();
        }
        else
        {
            AnnounceAndAwaitEcho();
        }
    }

    private void ShowSector()
    {
        SceneObject? effect = character.effect.Play("fx_backrollturn");
        if (circularSectorMeshRenderer is { IsDestroyed: false } held)
        {
            held.Enabled = true;
        }
        else if (effect?.Get<CircularSectorMeshRenderer>() is { } sector)
        {
            circularSectorMeshRenderer = sector;
            sector.degree = angle;
            sector.radius = radius;
            Aim(sector, position);
        }
    }

    /// <summary>The sector counts its degrees from the x axis, and the other way round than a yaw.</summary>
    private void Aim(CircularSectorMeshRenderer sector, Vector3 from)
        => sector.beginOffsetDegree = 90 - VectorEx.Yaw(Stage.Current.ToRim(from)) - (angle / 2);

    private void FellMarkers()
    {
        dependers = [.. stat.GetMarkingCharacters(position.YZero(), rim.Position, angle, radius)];
        foreach (Character defender in dependers)
        {
            if (defender.state.behaviour != ID.Falldown)
            {
                defender.skill.GetZanraBehaviour<Falldown>()?.StartFalldown(position, "ankle_break");
            }
        }
    }
}
