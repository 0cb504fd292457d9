using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>What one action leaves behind for the next.</content>
public sealed partial class Character
{
    /// <summary>No action starts; an action's failure and the next received state thaw him.</summary>
    public bool m_bIsFreeze;

    public bool m_bDribbleSet;

    /// <summary>Whether the player calls for the ball.</summary>
    public bool giveMeTheBall_Pass;

    /// <summary>What decides his shots until the ball leaves him; none before the first.</summary>
    public float? shotDie;

    /// <summary>
    /// He has kept the ball where nobody can steal it for longer than any game does, so whatever he does, a steal reaches it. Only
    /// a match server knows.
    /// </summary>
    public bool hidesBall;

    public bool m_bOwner;
    public bool m_bReceiveFail;

    /// <summary>How the pass that comes to him flies on if he drops it. His state may be another by then.</summary>
    public Vector3 slip;

    public bool m_bIsBlock;
    public bool m_bIsRebound;
    public bool m_Steal;
    public bool m_MoveSteal;
    public bool m_StealCatch;

    /// <summary>A rebound has turned into a tip-in or a tab dunk.</summary>
    public bool Cancellation;

    /// <summary>The clip has brought him back to the floor.</summary>
    public bool downToGround;

    public bool m_drivein_coolTime;
    public bool m_serverDrivein_coolTime;
    public bool vimor_start;
    public bool m_vimordashblock;
    public float m_vimorActionGageRecoveryValue;
    public float m_vimorGageRecoveryValue;
    public float m_fFowardMove;
    public uint m_nAutoDefenceTargetID;
    public uint m_nReceiverID;

    /// <summary>The opponent whom the player is to mark, or 0.</summary>
    public uint m_uDefenceTargetID;
    public uint m_uScreenTargetID = Define.DEFAULT_SCREEN_TARGET_UID;

    /// <summary>
    /// The opponent whose screen the player has met online, for as long as that one stands there. Only his own machine
    /// finds out whom he runs into, and only it asks.
    /// </summary>
    public Character? screener
    {
        get => _screener.OrNull()?.Known.Actions == _screen ? _screener : null;
        set => (_screener, _screen) = (value, value?.Known.Actions ?? 0);
    }

    public bool m_jumpballstart;
    public bool m_bNicePass;
    public float m_fNicePassDuration;

    private bool _isFreeze;
    private Character? _screener;
    private int _screen;

    /// <summary>Freezing takes every control away; thawing gives all of them back.</summary>
    public bool isFreeze
    {
        get => _isFreeze;
        set
        {
            _isFreeze = value;
            input.SetControlEnable(!value, !value, !value, !value, !value, !value);
        }
    }
}
