namespace Zanra;

/// <content>The numbers by which ball states, flights and passes travel in messages and tables.</content>
public abstract partial class BallBehaviour
{
    /// <summary>What moves the ball.</summary>
    public enum ID
    {
        /// <summary>The referee holds the ball before the jump ball.</summary>
        MANUAL = 0,

        /// <summary>The ball is free and flies by itself.</summary>
        PHYSICS = 1,

        /// <summary>The ball follows a recorded flight: a shot, a dunk, a chip-out, the jump ball's toss.</summary>
        SHOOT = 2,

        /// <summary>A character holds the ball.</summary>
        OWNED = 3,

        /// <summary>The ball is on its way from a passer to a receiver.</summary>
        PASS = 4,

        /// <summary>Nothing: such a state is ignored.</summary>
        NONE = 5,
    }

    /// <summary>What a recorded flight is for.</summary>
    public enum Type
    {
        RANGE_SHOOT = 0,
        DUNK = 1,
        LAYUP = 2,
        JUMPBALL = 3,
        PASS_CHEST = 4,
        PASS_BOUND = 5,
        PASS_OVERHEAD = 6,
        PASS_ALLEYOOP = 7,
        PASS_SHORT = 8,
        PASS_BASEBALL = 9,
        HIGH_SHOT = 10,
        ALLEYOOP_SHOT = 11,
        CHIPOUT = 12,
        VIMORCHIPOUT = 13,
        VimorManualThreepointshot = 14,
        VIMORWELCOMETOVIMORCITY = 15,
        TOLLANDRILL = 16,
        NEAR_SHOT = 17,
        FADEAWAY = 18,
        BACKBOARD_AREA = 19,
        LAYUP_NEAR = 20,
        SHOTBLOCK = 21,
        PHANTOMSHOT = 22,
        METEORJAM = 23,
        PASS_NONSTOP = 24,
        TWINS_SHOT = 25,
    }

    /// <summary>How a pass is thrown.</summary>
    public enum PassType
    {
        CHEST = 0,
        BOUND = 1,
        OVERHEAD = 2,
        BACKBOUNDPASS = 3,
        ALLEYOOP = 4,
        SHORTPASS = 5,
        BASEBALL = 6,
        NONSTOPPASS = 7,
    }
}
