namespace Zanra;

/// <summary>What switches a card on. The card table holds the numbers; one that is not here never does.</summary>
public static class CardCondition
{
    public const int Always = 0;

    // Each begins three numbers: until the first, the second and the third time that anybody does it.
    public const int UntilTwoPointShots = 1;
    public const int UntilThreePointShots = 4;
    public const int UntilBlocks = 16;
    public const int UntilRebounds = 19;
    public const int UntilSteals = 23;

    /// <summary>The holder's shot would take the lead in the last seconds.</summary>
    public const int GoAheadTwo = 7;

    public const int GoAheadThree = 8;

    /// <summary>The holder dunks from under the basket, and may answer a block with a second try.</summary>
    public const int UnderBasketDunk = 9;

    public const int OwnsBall = 10;
    public const int JumpBall = 11;

    /// <summary>The holder's team has stolen or intercepted the ball, and not lost it that way since.</summary>
    public const int BallTaken = 12;

    /// <summary>An opponent has jumped at the holder's fake.</summary>
    public const int FakeBitten = 13;

    public const int ScoresLevel = 14;
    public const int Trailing = 15;
    public const int InsideArc = 22;

    /// <summary>Whoever has the ball holds it, posts up, or has been stopped.</summary>
    public const int OwnerStands = 26;

    public const int Defending = 27;
    public const int LooseBall = 28;
    public const int ShotClockLow = 34;
    public const int BallLost = 35;

    /// <summary>The holder has not jumped at an opponent's fake.</summary>
    public const int FakeResisted = 36;

    public const int Leading = 37;

    /// <summary>For the receiver of a pass that soon follows a rebound.</summary>
    public const int OutletPass = 38;

    /// <summary>For the receiver of the holder's pass.</summary>
    public const int PassArrived = 39;

    public const int AnyPass = 40;
    public const int ShotFromLeft = 41;
    public const int ShotFromRight = 42;
    public const int ExtraTime = 43;

    /// <summary>For whoever runs into the holder's screen.</summary>
    public const int Screened = 44;

    /// <summary>An opponent shoots while the holder stands on the left.</summary>
    public const int GuardsLeft = 45;

    public const int GuardsRight = 46;
    public const int Blocked = 47;
}
