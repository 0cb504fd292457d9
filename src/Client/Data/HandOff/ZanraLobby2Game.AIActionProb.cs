public sealed partial class ZanraLobby2Game
{
    /// <summary>How likely the AI is to choose each kind of play, in percent.</summary>
    public sealed class AIActionProb
    {
        public float screen = 100f;
        public float steal = 100f;
        public float block = 100f;
        public float threePoint = 100f;
        public float shootFake = 100f;
        public float boxout = 100f;
        public float defFaceup = 100f;
        public float defStance = 100f;
        public float defPostSpin = 100f;
        public float dodge = 100f;
        public float dribble = 100f;
        public float threeLineMoving = 100f;
        public float mark = 100f;
        public float rebound = 100f;
        public float middleShoot = 100f;
        public float insideShoot = 100f;
        public float noMark = 100f;
        public float helpTeam = 100f;
        public float idle = 100f;
        public float insideDunk = 100f;
        public float keepArea = 100f;
        public float layup = 100f;
        public float pickup = 100f;
        public float postup = 100f;
        public float passRequest = 100f;
        public float pass = 100f;
    }
}
