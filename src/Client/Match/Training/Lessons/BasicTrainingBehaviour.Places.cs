/*
 * Holds a lesson's setup: who takes part, on which side, with which look, and where each player
 * and the ball start. The overloads without arguments use these start values, and ResetPositions
 * calls them to restore the court between attempts. All player placement ends in
 * SetCharacterPosition, while the ball is placed through the host. DressHelpers places and dresses
 * just those borrowed players whom the lesson needs.
 */
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Who takes part, and where everybody stands.</content>
public abstract partial class BasicTrainingBehaviour
{
    /// <summary>
    /// Every start place begins at the same spot, so a lesson that uses several players has to set
    /// them apart itself.
    /// </summary>
    public Vector3 startUserPosition = s_usualPlace;
    public float startUserYaw;
    public Vector3 startHelperPosition = s_usualPlace;
    public float startHelperYaw;
    public Vector3 startSupporterPosition = s_usualPlace;
    public float startSupporterYaw;
    public Vector3 startHealerPosition = s_usualPlace;
    public float startHealerYaw;
    public Vector3 startBallPosition = s_usualPlace;

    /// <summary>How far from the middle the ball may be dropped.</summary>
    public float randomRadius = 2;

    /// <summary>
    /// These flags decide whom DressHelpers places and dresses.
    /// </summary>
    public bool needAHelper;
    public bool needASupporter;
    public bool needAHealer;

    /// <summary>Whether the helper plays for the user's team.</summary>
    public bool isHelperTheSame;
    /// <summary>
    /// Like isHelperTheSame, read by SortTeams whenever somebody picks up the ball, so a change
    /// takes effect at the next pickup.
    /// </summary>
    public bool isSupporterTheSame;
    public bool isHealerTheSame;

    /// <summary>How the helper looks; 0 for the usual one.</summary>
    public int helperModelIndex;
    public int supporterModelIndex;
    public int healerModelIndex;

    public HelperMode helperMode;
    public HelperMode supporterMode;
    public HelperMode healerMode;

    private static readonly Vector3 s_usualPlace = new(0, 0, 6.75f);
    /// <summary>
    /// Centre of the area for random ball drops; with the usual radius of 2 the ball lands within
    /// two metres of it.
    /// </summary>
    private static readonly Vector3 s_middle = new(0, 0, 11);

    public void SetUserPosition() => SetUserPosition(startUserPosition, startUserYaw);

    /// <summary>
    /// Without a yaw the user is turned by rimYaw, not by startUserYaw; the borrowed players keep
    /// their start yaw in the same overload.
    /// </summary>
    public void SetUserPosition(Vector3 position) => SetUserPosition(position, rimYaw);

    public void SetUserPosition(Vector3 position, float yaw) => SetCharacterPosition(user, position, yaw);

    public void SetHelperPosition() => SetHelperPosition(startHelperPosition);

    public void SetHelperPosition(Vector3 position) => SetHelperPosition(position, startHelperYaw);

    public void SetHelperPosition(Vector3 position, float yaw) => SetCharacterPosition(helper, position, yaw);

    public void SetSupporterPosition() => SetSupporterPosition(startSupporterPosition);

    public void SetSupporterPosition(Vector3 position) => SetSupporterPosition(position, startSupporterYaw);

    public void SetSupporterPosition(Vector3 position, float yaw) => SetCharacterPosition(supporter, position, yaw);

    public void SetHealerPosition() => SetHealerPosition(startHealerPosition);

    public void SetHealerPosition(Vector3 position) => SetHealerPosition(position, startHealerYaw);

    public void SetHealerPosition(Vector3 position, float yaw) => SetCharacterPosition(healer, position, yaw);

    /// <summary>Puts somebody somewhere who takes part.</summary>
    public void SetCharacterPosition(Character? character, Vector3 position, float yaw)
    {
        // Somebody missing or inactive in the scene is passed over, so callers can place all roles
        // without checking who takes part.
        if (character is { Object.ActiveInScene: true })
        {
            character.Reset(position, yaw);
        }
    }

    public void SetBallPosition() => SetBallPosition(startBallPosition);

    /// <summary>
    /// The host resets the ball, stamped with the local game time. Without a host the call does
    /// nothing.
    /// </summary>
    public void SetBallPosition(Vector3 position)
        => HostController.Instance?.host?.ResetBallPosition(position, GameTime.local);

    /// <summary>Drops the ball somewhere near the basket, unless the task is done.</summary>
    public void SetBallPositionRandomly(int taskIndex)
    {
        // The index must be one of the current objectives. During a break the list is empty and
        // this lookup would throw.
        if (!isCompleteTask(taskIndex))
        {
            SetBallPosition(Stage.GetRandomPosition(s_middle, randomRadius, true, false));
        }
    }

    /// <summary>Has a borrowed player wear the colours of the user's side or of the other, and his name with him.</summary>
    internal static void ShowSide(Character? character, bool isOurs) => character?.DressFor(isOurs ? 0 : 1);

    private void DressHelpers()
    {
        if (needAHelper)
        {
            SetHelperPosition();
            Dress(helper, helperModelIndex, Define.BASIC_TRAINING_HELPER_CHARACTER_ID);
        }

        if (needASupporter)
        {
            SetSupporterPosition();
            Dress(supporter, supporterModelIndex, Define.BASIC_TRAINING_SUPPORTER_CHARACTER_ID);
        }

        if (needAHealer)
        {
            SetHealerPosition();
            Dress(healer, healerModelIndex, Define.BASIC_TRAINING_HEALER_CHARACTER_ID);
        }
    }

    private static void Dress(Character? character, int model, int usual)
    {
        if (character is not null)
        {
            // Any model above 0 replaces the usual one: 0 gives the role's default character, 5
            // gives model 5.
            Character.ApplyModelToCharacter(character, model > 0 ? model : usual);
        }
    }
}
