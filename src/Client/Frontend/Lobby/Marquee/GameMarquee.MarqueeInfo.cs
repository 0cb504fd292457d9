public sealed partial class GameMarquee
{
    /// <summary>Something for the banner to show.</summary>
    public sealed class MarqueeInfo(int type, string msg, string name, int repeatCount)
    {
        /// <summary>The <see cref="type"/> of what the back end announces.</summary>
        public const int Notice = 1;

        /// <summary>The <see cref="type"/> of what a player says to everybody.</summary>
        public const int Horn = 2;

        public int type = type;
        public string msg = msg;

        /// <summary>Whom the line comes from.</summary>
        public string name = name;

        /// <summary>How often it is still to be shown.</summary>
        public int repeatCount = repeatCount;

        public MarqueeInfo()
            : this(0, "", "", 0)
        {
        }

        public MarqueeInfo(int type, string msg)
            : this(type, msg, "", 1)
        {
        }
    }
}
