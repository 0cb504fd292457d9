using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// The ball handler's side: the windows of his move in which defenders between him and the rim fall for it.
/// </content>
public sealed partial class AnkleBreaker
{
    /// <summary>A defender steps aside while he moves between these degrees off his way to the rim.</summary>
    public const float MIN_ANGLE = 45;
    public const float MAX_ANGLE = 135;

    // The sectors toward the rim, in metres and degrees of full width.
    public float ankleBreakRadius = 2;
    public float ankleBreakAngle = 120;
    public float startlingRadius = 2;
    public float startlingAngle = 120;
    public float freezingRadius = 2;
    public float freezingAngle = 120;

    /// <summary>
    /// The defenders who stood in the sector when the last window was opened, and haven't fallen for it yet.
    /// </summary>
    public List<Character> ankleBreakerCharacterList = [];

    public Routine? breakAnklesRoutine;
    public Routine? freezeAnklesRoutine;

    /// <summary>How many victims the overlay marks.</summary>
    private int _marked;

    /// <summary>A window of this kind has taken this defender, even if he is immune.</summary>
    public event Action<Type, Character>? onBreakAnkle;

    public void SetSector(float radius, float angle)
    {
        ankleBreakRadius = startlingRadius = freezingRadius = radius;
        ankleBreakAngle = startlingAngle = freezingAngle = angle;
    }

    /// <summary>Opens a window in which a defender who steps to the side of the move stumbles.</summary>
    /// <param name="startTime">Seconds from now until it opens.</param>
    /// <param name="endTime">Seconds from now until it closes.</param>
    /// <param name="isReversed">The move goes to the other side than its clip's name says.</param>
    /// <param name="selectClosest">The first victim closes the window.</param>
    public void BreakAnkles(float startTime, float endTime, bool isReversed, bool selectClosest)
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        bool isBackRoll = state.behaviour == ID.VimorBackRollTurn;
        if (GatherVictims(isBackRoll ? Define.ANKLE_BREAK_VIMOR_BACKROLL_TURN_ANGLE : ankleBreakAngle))
        {
            breakAnklesRoutine?.Stop();
            breakAnklesRoutine = Run(Window(Type.AnkleBreak, startTime, endTime, isReversed, selectClosest));
        }
    }

    /// <summary>
    /// As <see cref="BreakAnkles"/>, for a defender who stands still. The first victim always closes it.
    /// </summary>
    public void Freeze(float startTime, float endTime, bool isReversed, bool selectClosest)
    {
        if (GameModeHelper.decides && (startTime != 0 || endTime != 0) && GatherVictims(ankleBreakAngle))
        {
            freezeAnklesRoutine?.Stop();
            freezeAnklesRoutine = Run(Window(Type.Freeze, startTime, endTime, isReversed, selectClosest: true));
        }
    }

    /// <summary>Opens both windows, for one victim, at the times that the events of the state's clip mark.</summary>
    public void OpenWindows(bool isReversed = false)
    {
        BreakAnkles(
            CurrAnimEventTime(CharAnimEvents.ankleBreakEnabled),
            CurrAnimEventTime(CharAnimEvents.ankleBreakDisabled),
            isReversed,
            selectClosest: true);
        Freeze(
            CurrAnimEventTime(CharAnimEvents.freezeEnabled),
            CurrAnimEventTime(CharAnimEvents.freezeDisabled),
            isReversed,
            selectClosest: true);
    }

    /// <summary>Has every defender in the sector who is in the automatic stance flinch now.</summary>
    public void Startle(bool isReversed)
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        SetSector(SectorRadius(), ankleBreakAngle);
        List<Character> startled
            = FindInSector(startlingRadius, startlingAngle, static id => id == ID.AutoDefstance);
        ShowVictims("startling", startled);
        foreach (Character defender in startled)
        {
            React(defender, Type.Startled, GoesLeft(isReversed));
        }
    }

    /// <summary>Closes both windows and forgets the victims.</summary>
    public void StopBreakingAnkles()
    {
        breakAnklesRoutine?.Stop();
        freezeAnklesRoutine?.Stop();
        breakAnklesRoutine = null;
        freezeAnklesRoutine = null;
        ankleBreakerCharacterList.Clear();
        RemoveDebugUI();
    }

    /// <summary>Takes the sector and all marks of its victims off the overlay, also of those who have fallen.</summary>
    public void RemoveDebugUI()
    {
        for (; _marked > 0; _marked--)
        {
            DebugUI.RemoveSphere($"ankleBreaker{_marked - 1}");
        }

        DebugUI.RemoveCircularSector("ankleBreakerSector");
    }

    private static bool CanFall(ID id)
        => id is ID.CharacterMove or ID.Steal or ID.Defstance or ID.AutoDefstance or ID.MoveSteal;

    /// <summary>What a victim does in a window of a kind; none while he doesn't fall for it.</summary>
    private static Type? ReactionOf(Character victim, Type window, bool isLeft)
    {
        Vector3 velocity = victim.state.velocity.OrZero();
        if (!CanFall(victim.state.behaviour))
        {
            return null;
        }

        if (window == Type.Freeze)
        {
            return velocity == Vector3.Zero ? Type.AnkleBreak : null;
        }

        if (victim.state.behaviour == ID.AutoDefstance)
        {
            return Type.Startled;
        }

        float angle = VectorEx.SignedAngle(Stage.Current.ToRim(victim.position), VectorEx.Normalize(velocity));
        return velocity != Vector3.Zero && (isLeft ? angle : -angle) is > MIN_ANGLE and < MAX_ANGLE
            ? Type.AnkleBreak
            : null;
    }

    private bool GoesLeft(bool isReversed) => state.charanim.Contains("left", StringComparison.Ordinal) != isReversed;

    private float SectorRadius() => state.behaviour switch
    {
        ID.VimorBackRollTurn => Define.ANKLE_BREAK_VIMOR_BACKROLL_TURN_RADIUS,
        ID.VimorNewbieDrivein => Define.ANKLE_BREAK_NEWBIE_DRIVE_IN_RADIUS,
        _ => Define.ANKLE_BREAK_DEFAULT_RADIUS,
    };

    private bool GatherVictims(float angle)
    {
        SetSector(SectorRadius(), angle);
        ankleBreakerCharacterList = FindInSector(ankleBreakRadius, ankleBreakAngle, CanFall);
        RemoveDebugUI();
        ShowVictims("ankleBreaker", ankleBreakerCharacterList);
        _marked = DebugUI.isOn ? ankleBreakerCharacterList.Count : 0;
        return ankleBreakerCharacterList.Count > 0;
    }

    private List<Character> FindInSector(float radius, float angle, Predicate<ID> isIn)
        => Character.GetAllByDefenceTeam().FindAll(defender => isIn(defender.state.behaviour)
            && VectorEx.PointInArc(position.YZero(), radius, angle, yawToRim, defender.position.YZero()));

    private void ShowVictims(string key, List<Character> victims)
    {
        if (!DebugUI.isOn)
        {
            return;
        }

        DebugUI.CircularSector($"{key}Sector", position.YZero(), ankleBreakRadius, ankleBreakAngle, yawToRim);
        foreach ((int number, Character victim) in victims.Index())
        {
            DebugUI.Sphere($"{key}{number}", victim.position, 0.1f, new Color(1, 0, 1));
        }
    }

    private void React(Character defender, Type reaction, bool isLeft)
        => defender.skill.GetZanraBehaviour<AnkleBreaker>()?.StartBreakingAnkle(position, reaction, isLeft);

    /// <summary>The farthest victim comes first, and holds the others up while he is out of reach.</summary>
    private Character? NextVictim()
    {
        Character? farthest = null;
        float greatest = -1;
        foreach (Character victim in ankleBreakerCharacterList)
        {
            float distance = VectorEx.DistanceYZero(victim.position, position);
            if (DebugUI.isOn)
            {
                DebugUI.Text("AnkleBreakVictims", $"{victim.nickName} : {distance}m", false);
            }

            if (distance > greatest)
            {
                farthest = victim;
                greatest = distance;
            }
        }

        return greatest <= Define.ANKLE_BREAK_DISTANCE_MIN ? farthest : null;
    }

    private IEnumerator Window(Type type, float startTime, float endTime, bool isReversed, bool selectClosest)
    {
        ID move = state.behaviour;
        bool isLeft = GoesLeft(isReversed);
        if (currentAnimation is null)
        {
            yield break;
        }

        if (startTime > 0)
        {
            yield return Wait.PlayedSeconds(startTime);
        }

        double closing = Time.Played + (endTime - startTime);
        while (Time.Played < closing && state.behaviour == move && ankleBreakerCharacterList.Count > 0)
        {
            if (NextVictim() is { } victim && ReactionOf(victim, type, isLeft) is { } reaction)
            {
                React(victim, reaction, isLeft);
                onBreakAnkle?.Invoke(type, victim);
                ankleBreakerCharacterList.Remove(victim);
                if (selectClosest)
                {
                    break;
                }
            }

            yield return Wait.EndOfFrame;
        }

        StopBreakingAnkles();
    }
}
