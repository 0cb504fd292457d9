public sealed partial class ZanraLobby2Game
{
    /// <summary>One player's statistics of a match.</summary>
    public sealed class PlayerResult
    {
        public uint uid;
        public uint model;
        public uint points;
        public uint pointstry;
        public uint threepoints;
        public uint threepointstry;
        public uint block;
        public uint steal;
        public uint intercept;
        public uint assist;
        public uint rebound;
        public uint score;
        public uint team;
        public uint highlightTurn;
        public uint dribble;
        public uint loose;
        public uint pass;
        public uint dunk;
    }
}
