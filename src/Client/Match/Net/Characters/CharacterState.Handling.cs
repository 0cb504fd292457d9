using Zanra.Network;

namespace Zanra;

public sealed partial class CharacterState
{
    /// <summary>Deep clones are copied member by member; otherwise through the wire form.</summary>
    public static bool cloneUseHelperFunction = true;

    /// <summary>
    /// The record is handled a second time, after a delay that its action asked for. Does not travel.
    /// </summary>
    public bool resended;

    /// <summary>The <see cref="time"/> with which the record arrived. Does not travel.</summary>
    public float serverTime;

    /// <summary>A sub-state of the action.</summary>
    public enum StateID
    {
        None = 0,
        Move = 1,
        Stop = 2,
        Collide = 3,
    }

    /// <summary>The phase of an action.</summary>
    public enum ActionMode
    {
        Normal = 0,

        /// <summary>Ready or charging, before the action proper.</summary>
        Prepare = 1,

        /// <summary>The action proper of a move that announces its start.</summary>
        Start = 2,

        /// <summary>Made from a movement message while the move goes on.</summary>
        Continue = 3,
    }

    /// <summary>A kind of action.</summary>
    public enum ActionType
    {
        Default = 0,
        Dunk = 1,
        Jumpshot = 2,
        Postupshot = 3,
        Layup = 4,
        Pass = 5,
        Dribble = 6,
        CrowdControl = 7,
        Block = 8,
        Rebound = 9,
        Intercept = 10,
        Steal = 11,
        Defence = 12,
        Penetration = 13,
        ChipOut = 14,
    }

    /// <summary>Called for a character's first record, so that scripts can have their say.</summary>
    public bool Initialize() => true;

    /// <summary>Clears what must not leak from one action into the next.</summary>
    public bool Reset()
    {
        autoMove = false;
        actiontype = ActionType.Default;
        actionmode = ActionMode.Normal;
        return false;
    }

    public CharacterState DeepClone() => cloneUseHelperFunction ? Clone() : WireForm.Copy(this);
}
