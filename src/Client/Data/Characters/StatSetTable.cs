using Tables;

/// <summary>How statistics turn into chances, reaches, times and speeds: a row for each statistic.</summary>
[Table("assets/zanragame/res/tables/statset.csv")]
public static partial class StatSetTable
{
    public sealed class Row
    {
        public int StatID;
        public string name = "";
        public float min;
        public float max;
        public float growthPerOne;
        public float needShootStat;
        public float needBlockStat;
        public float steal_defProb;
        public float steal_probRevision;
        public float block_rangeGrowth;
        public float block_timeGrowth;
        public float block_probGrowth;
        public float char_height_Multi;
        public float char_height_add;
        public float rebound_RangeGrowth;
        public float pass_defFailProb;
        public float pass_setLongPass;
        public float pass_failPerMeter;
        public float pass_resFail;
        public float pass_defInterceptProb;
        public float intercept_probGrowth;
        public float pass_defRangeGrowth;
        public float nicepass_defInvokeRange;
        public float nicepass_defRemainTime;
        public float nicepass_defShootProb;
        public float nicepass_rangeDecrease;
        public float nicepass_remainTimeGrowth;
        public float nicepass_shootProbGrowth;
        public float nicepass_minDis;
        public float nicepass_maxDis;
        public float run_defspeed;
        public float run_speedGrowth;
        public float defBlockResistProb;
        public float maxBlockResistProb;
        public float blockResistRevision;
        public float maxReboundProb;
        public float reboundRevision;
        public float defDunkBlockResistProb;
        public float maxBlockResistProb_3pt;
        public float DunkBlockResistByPower;
        public float char_height_Multi_TC;
        public float rebound_RangeGrowth_TC;
        public float maxBlockResistProb_TC;
        public float maxBlockResistProb_3pt_TC;
        public float Vivod_vimor_prob_add;
    }
}
