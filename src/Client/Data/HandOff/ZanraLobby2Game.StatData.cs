public sealed partial class ZanraLobby2Game
{
    /// <summary>The fourteen ratings of a player.</summary>
    public sealed class StatData
    {
        public float dunknLayup;
        public float near;
        public float middle;
        public float threepoint;
        public float steal;
        public float block;
        public float rebound;
        public float power;
        public float dribble;
        public float pass;
        public float jump;
        public float run;
        public float vimorGauge;
        public float vimorRecovery;

        public StatData()
        {
        }

        public StatData Clone() => (StatData)MemberwiseClone();

        public StatData(
            float dunknLayup,
            float near,
            float middle,
            float threepoint,
            float steal,
            float block,
            float rebound,
            float power,
            float dribble,
            float pass,
            float jump,
            float run,
            float vimorGauge,
            float vimorRecovery)
        {
            this.dunknLayup = dunknLayup;
            this.near = near;
            this.middle = middle;
            this.threepoint = threepoint;
            this.steal = steal;
            this.block = block;
            this.rebound = rebound;
            this.power = power;
            this.dribble = dribble;
            this.pass = pass;
            this.jump = jump;
            this.run = run;
            this.vimorGauge = vimorGauge;
            this.vimorRecovery = vimorRecovery;
        }
    }
}
