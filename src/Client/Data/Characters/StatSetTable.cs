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

    private static Row? _dunknlayup;
    private static Row? _near;
    private static Row? _middle;
    private static Row? _threepoint;
    private static Row? _steal;
    private static Row? _block;
    private static Row? _rebound;
    private static Row? _power;
    private static Row? _dribble;
    private static Row? _pass;
    private static Row? _jump;
    private static Row? _run;
    private static Row? _vimorgauge;
    private static Row? _vimorrecovery;

    public static Row? dunknlayup => _dunknlayup ??= Find_name("dunknlayup");

    public static Row? near => _near ??= Find_name("near");

    public static Row? middle => _middle ??= Find_name("middle");

    public static Row? threepoint => _threepoint ??= Find_name("threepoint");

    public static Row? steal => _steal ??= Find_name("steal");

    public static Row? block => _block ??= Find_name("block");

    public static Row? rebound => _rebound ??= Find_name("rebound");

    public static Row? power => _power ??= Find_name("power");

    public static Row? dribble => _dribble ??= Find_name("dribble");

    public static Row? pass => _pass ??= Find_name("pass");

    public static Row? jump => _jump ??= Find_name("jump");

    public static Row? run => _run ??= Find_name("run");

    public static Row? vimorgauge => _vimorgauge ??= Find_name("vimorgauge");

    public static Row? vimorrecovery => _vimorrecovery ??= Find_name("vimorrecovery");
}
