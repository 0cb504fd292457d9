using Tables;

/// <summary>How statistics turn into chances, reaches, times and speeds: a row for each statistic.</summary>
[Table("assets/zanragame/res/tables/statset.csv")]
public static partial class StatSetTable
{
    public sealed class Row
    {
        public int StatID; // read by nothing
        [Key]
        [Needs("dunknlayup", "near", "middle", "threepoint", "steal", "block", "rebound")]
        [Needs("power", "dribble", "pass", "jump", "run", "vimorgauge", "vimorrecovery")]
        public string name = "";
        public float min; // the value of a statistic of 0
        public float max; // read by nothing
        public float growthPerOne; // what each point adds to it

        // Shots: which statistics of shooter and blocker weigh the same.
        public float needShootStat;
        public float needBlockStat;

        // Steals: the chance between equals, and how much the value of either side counts.
        public float steal_defProb;
        public float steal_probRevision;

        // Blocks: metres of reach and seconds of time for each point, or for each centimetre of greater height.
        public float block_rangeGrowth;
        public float block_timeGrowth;

        public float block_probGrowth; // read by nothing

        // Rebounds: percent of the height that counts, and metres of reach added to it.
        public float char_height_Multi;
        public float char_height_add;
        public float rebound_RangeGrowth;

        // Passes: the chance that a long one fails, from how many metres on, for each metre more, and what skill saves.
        public float pass_defFailProb;
        public float pass_setLongPass;
        public float pass_failPerMeter;
        public float pass_resFail;

        // The chance of an interception, and how much skill counts.
        public float pass_defInterceptProb;
        public float intercept_probGrowth;

        public float pass_defRangeGrowth; // metres by which skill makes a pass shorter

        // A nice pass: metres without a defender, seconds that it helps, what it adds to a shot, and what skill adds to
        // each.
        public float nicepass_defInvokeRange;
        public float nicepass_defRemainTime;
        public float nicepass_defShootProb;
        public float nicepass_rangeDecrease;
        public float nicepass_remainTimeGrowth;
        public float nicepass_shootProbGrowth;

        // Read by nothing.
        public float nicepass_minDis;
        public float nicepass_maxDis;

        // Metres a second, and for each unit of the value.
        public float run_defspeed;
        public float run_speedGrowth;

        // The chance that a timely block fails, the most that statistics change it, and the lead that makes half of
        // that.
        public float defBlockResistProb;
        public float maxBlockResistProb;
        public float blockResistRevision;

        // The same for who takes a rebound.
        public float maxReboundProb;
        public float reboundRevision;

        // Read by nothing.
        public float defDunkBlockResistProb;
        public float maxBlockResistProb_3pt;
        public float DunkBlockResistByPower;
        public float char_height_Multi_TC;
        public float rebound_RangeGrowth_TC;
        public float maxBlockResistProb_TC;
        public float maxBlockResistProb_3pt_TC;

        public float Vivod_vimor_prob_add; // added to a shot after a killer pass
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
