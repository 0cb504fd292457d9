/*
 * Turns the kind of pass, the receiver's angle and the flight's level into the name of the
 * passer's clip, and settles whether he turns to the receiver. GetPassData calls
 * SelectPassAnimation once type and flight are known; Forward and Backward then pick a side and
 * read m_bIsMovePass, so CheckMovePass and SelectPassType have to run first. Standing throws are
 * rolled between two clips by Either. DescribePass throws an exception for a clip without a
 * ball_out event, so a new name needs one for the passer's body shape.
 */
using Sideline;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <content>How the passer throws.</content>
public partial class Pass
{
    /// <summary>Beyond this angle he throws to the side.</summary>
    private const float SideAngle = 45;

    public string GetPassChestAnim() => Either("pass_nolook_chest", "pass_chest");

    public string GetPassChestLeftAnim() => Either("pass_nolook_chest_left", "pass_left");

    public string GetPassChestRightAnim() => Either("pass_nolook_chest_right", "pass_right");

    public string GetPassBackAnim() => Either("pass_arm_back", "pass_back");

    public string GetPassBackLeftAnim() => Either("pass_arm_back_left", "pass_back_left");

    public string GetPassBackRightAnim() => Either("pass_arm_back_right", "pass_back_right");

    /// <summary>Chooses the passer's clip.</summary>
    /// <param name="passType">The kind of pass.</param>
    /// <param name="receiverAngle">How far to the right the receiver is.</param>
    /// <param name="level">The flight's number.</param>
    /// <param name="isTurn">Whether the passer turns to the receiver.</param>
    /// <param name="character">The passer.</param>
    /// <param name="longDistance">It is a long pass.</param>
    public virtual string SelectPassAnimation(
        PassType passType, float receiverAngle, int level, ref bool isTurn, Character character, bool longDistance)
    {
        isTurn = passType is PassType.OVERHEAD or PassType.SHORTPASS or PassType.BASEBALL;
        // Comes before the switch, so even an alley-oop gets a backward clip in this range. Both
        // bounds are strict: a receiver at exactly 90 degrees goes on to the switch.
        if (!isTurn && MathF.Abs(receiverAngle) is > 90 and var angle && angle < Define.ANGLE_BOUND_PASS)
        {
            return Backward(receiverAngle);
        }

        switch (passType)
        {
            case PassType.OVERHEAD:
                return "pass_overhead";
            case PassType.ALLEYOOP:
                return "pass_alleyoop";
            case PassType.BASEBALL:
                return "pass_baseball";
            case PassType.CHEST or PassType.BOUND:
                break;
            // A SHORTPASS ends here with isTurn set: he faces the receiver, so angle 0 picks the
            // straight clip.
            default:
                return Forward(0);
        }

        // A bound pass is thrown backward to one side only within the band above ANGLE_BACK_PASS;
        // outside it the clip goes straight back.
        string clip = passType == PassType.CHEST ? Forward(receiverAngle)
            : MathF.Abs(receiverAngle) > Define.ANGLE_BACK_PASS
                && MathF.Abs(receiverAngle) <= Define.ANGLE_BACK_PASS + Define.ANGLE_DEFAULT_PASS
                    ? Backward(receiverAngle)
            : m_bIsMovePass ? "passrun_back"
            : GetPassBackAnim();
        if (level <= Define.PASS_SHORT_ANIMATION_JUDGEMENT)
        {
            // "pass_left" becomes "pass_short_left" and "pass_chest" becomes "pass_short", while
            // "passrun_chest" stays as it is.
            return passType == PassType.CHEST ? Shorten(clip) : clip;
        }

        // A far flight swaps the clip for the overhead one and makes him turn, but the pass keeps
        // its type.
        isTurn = level >= Define.PASS_OVERHEAD_ANIMATION_JUDGEMENT && longDistance;
        return isTurn ? "pass_overhead" : clip;
    }

    private static string Either(string first, string second) => Chance.Play.Range(0, 100) < 51 ? first : second;

    /// <summary>A short throw for a short way; those without a look and those on the run are short already.</summary>
    private static string Shorten(string clip)
        => clip.StartsWith("pass_nolook", StringComparison.Ordinal)
            || clip.StartsWith("passrun", StringComparison.Ordinal)
            ? clip
            : clip == "pass_chest" ? "pass_short"
            : clip.Replace("pass", "pass_short", StringComparison.Ordinal);

    private string Forward(float receiverAngle) => (receiverAngle, m_bIsMovePass) switch
    {
        ( < -SideAngle, true) => "passrun_chest_left",
        ( < -SideAngle, false) => GetPassChestLeftAnim(),
        ( > SideAngle, true) => "passrun_chest_right",
        ( > SideAngle, false) => GetPassChestRightAnim(),
        (_, true) => "passrun_chest",
        _ => GetPassChestAnim(),
    };

    /// <summary>
    /// There is no middle clip here: an angle of 0 counts as left.
    /// </summary>
    private string Backward(float receiverAngle) => (receiverAngle > 0, m_bIsMovePass) switch
    {
        (true, true) => "passrun_back_right",
        (true, false) => GetPassBackRightAnim(),
        (false, true) => "passrun_back_left",
        (false, false) => GetPassBackLeftAnim(),
    };
}
