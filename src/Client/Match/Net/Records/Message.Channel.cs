namespace Zanra;

public abstract partial class Message
{
    /// <summary>The numbers to which messages are addressed: each names a role, not a machine.</summary>
    public static class Channel
    {
        /// <summary>The match server itself.</summary>
        public const uint PHYSICAL_SERVER = 0;

        /// <summary>The first character number of computer players.</summary>
        public const uint AI_CHAR_ID_OFFSET = 5000;

        public const uint ALL_GAME_CLIENTS = 10000;

        /// <summary>The authority of the match.</summary>
        public const uint GAME_SERVER = 10100;

        /// <summary>The authority of the ball.</summary>
        public const uint BALL_SERVER = 11000;

        /// <summary>The ball as every client sees it.</summary>
        public const uint BALL_CLIENT = 11100;

        private const uint CharacterServers = 20000;
        private const uint CharacterClients = 30000;

        /// <summary>This client's number in the match.</summary>
        public static uint peerID = 1;

        /// <summary>The peer that hosts the match.</summary>
        public static uint hostID = 1;

        public static bool host => peerID == hostID;

        public static uint THIS_GAME_CLIENT => peerID;

        public static uint GAME_CLIENT(uint peer) => peer;

        /// <summary>The client that simulates a character.</summary>
        public static uint CHARACTER_SERVER(uint charID) => charID + CharacterServers;

        /// <summary>Every copy of a character.</summary>
        public static uint CHARACTER_CLIENT(uint charID) => charID + CharacterClients;

        public static uint CHARACTER_SERVER_TO_CHARID(uint channel) => channel - CharacterServers;

        public static uint CHARACTER_CLIENT_TO_CHARID(uint channel) => channel - CharacterClients;

        public static bool IS_SERVER(uint channel) => channel is > CharacterServers and < 29999;

        public static bool IS_CLIENT(uint channel) => channel is > CharacterClients and < 39999;
    }
}
