/*
 * Holds a computer player's tuning as pairs of whole per cent, a chance and its complement, plus a
 * delay for some kinds of play. The fields start with built-in values, and TakeWeights overwrites
 * them together from one BehavTreeConfigItem. The two halves of a pair are separate public fields
 * that nothing links afterwards, so code that sets one by itself must set the other too.
 */
namespace Zanra;

/// <content>
/// How often the player chooses each kind of play in per cent, the rest up to 100, and how many seconds he hesitates
/// before it. What comes of them is up to the trees.
/// </content>
public sealed partial class BTCharacter
{
    public int m_ThreePtsShoot_probability = 100;
    /// <summary>
    /// No initial value is needed here: the default 0 is already the rest of 100. A partner whose
    /// chance starts lower has to state its own.
    /// </summary>
    public int m_100_ThreePtsShoot_probability;
    public float m_ThreePtsShoot_delay;
    public int m_Layup_probability = 100;
    public int m_100_Layup_probability;
    public float m_Layup_delay;
    /// <summary>
    /// The row has no delay column for this play, so there is no delay field either; the same goes
    /// for PostUp, ThreeLineMoving and DefStance.
    /// </summary>
    public int m_InsideDunk_probability = 100;
    public int m_100_InsideDunk_probability;
    public int m_InsideShot_probability = 100;
    public int m_100_InsideShot_probability;
    public float m_InsideShot_delay;
    public int m_MiddleShot_probability = 100;
    public int m_100_MiddleShot_probability;
    public float m_MiddleShot_delay;
    public int m_PostUp_probability = 50;
    public int m_100_PostUp_probability = 50;
    public int m_ThreeLineMoving_probability = 100;
    public int m_100_ThreeLineMoving_probability;
    public int m_Block_probability = 100;
    public int m_100_Block_probability;
    public float m_Block_delay;
    /// <summary>
    /// Starts as 10 against 90, so changing one initial value means changing the other to keep the
    /// sum at 100.
    /// </summary>
    public int m_DefStance_probability = 10;
    public int m_100_DefStance_probability = 90;
    public int m_Steal_probability = 100;
    public int m_100_Steal_probability;
    public float m_Steal_delay;
    public int m_Rebound_probability = 100;
    public int m_100_Rebound_probability;
    public float m_Rebound_delay;
    public int m_BoxOut_probability = 100;
    public int m_100_BoxOut_probability;
    public float m_BoxOut_delay;
    public int m_dunk_probability = 100;
    public int m_100_Dunk_probability;
    public float m_Dunk_delay;

    /// <summary>
    /// Replaces every weight and delay, and keeps none of the initial values. The empty row that
    /// GetAIData returns when nothing matches therefore gives chances of 0, rests of 100 and delays
    /// of 0.
    /// </summary>
    private void TakeWeights(in BehavTreeConfigItem row)
    {
        (m_ThreePtsShoot_probability, m_100_ThreePtsShoot_probability) = WithRest(row.ThreePtsShoot_probability);
        (m_Layup_probability, m_100_Layup_probability) = WithRest(row.Layup_probability);
        (m_InsideDunk_probability, m_100_InsideDunk_probability) = WithRest(row.InsideDunk_probability);
        (m_InsideShot_probability, m_100_InsideShot_probability) = WithRest(row.InsideShot_probability);
        (m_MiddleShot_probability, m_100_MiddleShot_probability) = WithRest(row.MiddleShot_probability);
        (m_PostUp_probability, m_100_PostUp_probability) = WithRest(row.PostUp_probability);
        (m_ThreeLineMoving_probability, m_100_ThreeLineMoving_probability) = WithRest(row.ThreeLineMoving_probability);
        (m_Block_probability, m_100_Block_probability) = WithRest(row.Block_probability);
        (m_DefStance_probability, m_100_DefStance_probability) = WithRest(row.DefStance_probability);
        (m_Steal_probability, m_100_Steal_probability) = WithRest(row.Steal_probability);
        (m_Rebound_probability, m_100_Rebound_probability) = WithRest(row.Rebound_probability);
        (m_BoxOut_probability, m_100_BoxOut_probability) = WithRest(row.BoxOut_probability);
        (m_dunk_probability, m_100_Dunk_probability) = WithRest(row.Dunk_probability);
        // Delays are copied as they stand, in seconds, because they have no complement to work
        // out.
        m_ThreePtsShoot_delay = row.ThreePtsShoot_delay;
        m_Layup_delay = row.Layup_delay;
        m_InsideShot_delay = row.InsideShot_delay;
        m_MiddleShot_delay = row.MiddleShot_delay;
        m_Block_delay = row.Block_delay;
        m_Steal_delay = row.Steal_delay;
        m_Rebound_delay = row.Rebound_delay;
        m_BoxOut_delay = row.BoxOut_delay;
        m_Dunk_delay = row.Dunk_delay;

        // The sum is 100 for any input: 70 gives (70, 30) and 0 gives (0, 100). The percentage is
        // not clamped, so the rest stays within 0 to 100 only if the table's value does.
        static (int, int) WithRest(int percent) => (percent, 100 - percent);
    }
}
