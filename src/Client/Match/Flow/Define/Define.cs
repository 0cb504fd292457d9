namespace Zanra;

/// <summary>
/// The match's tuning constants. They are variables, because the country and the scripts adjust them when a match
/// scene begins. Distances are in metres, angles in degrees, durations in seconds.
/// </summary>
public sealed partial class Define : Singleton<Define>
{
    /// <summary>Unlike every other fix this one runs after its method, so that a script has the last word.</summary>
    public static LuaFunction? m_Fix_InitializeViaLua;

    public float DEBUG_SINGLE_SHOOT_BALL_DELAY = 0f;
    public float SHOOT_SMOOTHER_STARTOFFSET = -0.2f;
    public float SHOOT_SMOOTHER_SPEED = 0.1f;
    public float SHOOT_SMOOTHER_DURATION = 1f;
    public bool SHOOT_SMOOTHER_INPTERP_USE = true;
    public float SHOOT_SMOOTHER_INPTERP_VALUE = 10f;
    public float SHOOT_SMOOTHER_INPTERP_DUR = 0.15f;

    public enum CountryCodeEnum
    {
        CHN = 0,
        KOR = 1,
        USA = 2,
        TWN = 3,
    }

    public static bool IsInNearDunkDist(float dist) => dist <= RANGE_NEAR_DUNK;

    public static bool IsInNearDunkZone(float dist) => IsInNearDunkDist(dist);

    public static bool IsInMiddleDunkDist(float dist) => dist <= RANGE_MIDDLE_DUNK;

    public static bool IsInMiddleDunkZone(float dist) => !IsInNearDunkDist(dist) && IsInMiddleDunkDist(dist);

    public static bool IsInFarDunkDist(float dist) => dist <= RANGE_FAR_DUNK;

    public static bool IsInFarDunkZone(float dist) => !IsInMiddleDunkDist(dist) && IsInFarDunkDist(dist);

    public static bool IsInLayupDist(float dist) => dist <= LAYUP_DIST_MAX;

    public static bool IsInNearLayupDist(float dist) => dist <= LAYUP_NEAR_DIST;

    /// <summary>Finds the team-mate with whom a two-player move is played.</summary>
    public static bool IsCouple(Character character, out Character? partner, uint characterID)
    {
        partner = Character.GetAllByTeam(character.team)
            .Find(mate => mate != character && mate.characterid == (int)characterID);
        return partner != null;
    }

    /// <summary>Adjusts the constants to the country, and then lets a script retune any of them.</summary>
    public void InitializeViaLua()
    {
        AdjustToCountry();
        m_Fix_InitializeViaLua?.Call(this);
    }

    protected override void OnCreated() => InitializeViaLua();

    private static void AdjustToCountry()
    {
        switch (m_CountryCode)
        {
            case CountryCodeEnum.CHN:
                SCREEN_RELEASE_TIME = 0.5f;
                CHARACTER_RADIUS_MOVE = 0.45f;
                BOXOUT_COLLIDE_ANGLE = 60f;
                EXCEPT_BEHAV_INTERCEPT.Clear();
                DRIVEIN_COLLIDE_WITH_DEF_PROB = 50f;
                VIMOR_MOVING_SCREEN_DURATION_MIN = 2f;
                VIMOR_MOVING_SCREEN_DURATION_MAX = 2.5f;
                break;
            case CountryCodeEnum.KOR:
                CHARACTER_RADIUS = 0.6f;
                CHARACTER_RADIUS_MOVE = 0.6f;
                CHARACTER_RADIUS_SCREEN = 0.5f;
                OFFENCE_SCREEN_FALLDOWN_SCALE_FACTOR = 0.9f;
                VIMOR_CHARGE_REBOUND_CHARGE_RANGE_BONUS = 0.1f;
                VIMOR_CHARGE_REBOUND_MAX_CHARGE_RANGE_BONUS = 0.3f;
                m_bShowGuildNameInNameTag = true;
                SCREEN_RELEASE_TIME = 1f;
                break;
            case CountryCodeEnum.TWN:
                m_bIngameOptimization = false;
                break;
        }
    }
}
