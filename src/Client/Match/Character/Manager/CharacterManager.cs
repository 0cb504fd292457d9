using Sideline;

namespace Zanra;

/// <summary>
/// Owns the players of a match: makes them out of the roster, finds them, and hands them what arrives for them.
/// </summary>
public sealed partial class CharacterManager : Singleton<CharacterManager>
{
    public const float MINIMUM_LATENCY = 0.15f;

    public delegate void OnUserChanged(uint previousCharID, uint nextCharID);

    /// <summary>What every player is made from.</summary>
    public Template? characterPrefab;

    public Template? characterMarkPrefab;
    public Template? screen_Prefab;
    public UIObjectController? uiObjController;
    [Names(NameKind.TextKey)] public string titleLocalizingKey = "";
    [Names(NameKind.TextKey)] public string contentLocalizingKey = "";

    public CharacterCollisionManager? m_chCollision => Get<CharacterCollisionManager>();

    public readonly Color markOncolor = Color.Parse("#7cff00");
    public readonly Color markOffcolor = Color.Parse("#ff0005");

    /// <summary>The roster has been built.</summary>
    public bool isComplete;

    /// <summary>The marking sectors under the players are shown.</summary>
    public bool isMarkEnabled;

    /// <summary>The user can't take over another player.</summary>
    public bool m_bLockControlChange;

    public OnUserChanged? onUserChanged;
    public float lastTimeCloseSwitchAIPopup;
    public bool syncServerPos = true;

    public float m_fLastShootReceiveTime;
    public float m_fLastShootingTime;
    public float m_fStartPhysicBallTime;
    public float m_fStartStealTime;
    public float m_fStartInterCeptTime;
    public float m_fStartReceiveFailTime;
}
