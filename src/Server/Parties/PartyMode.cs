namespace BackEnd;

/// <summary>What a party gathers for, by the client's numbers.</summary>
public enum PartyMode
{
    Ranked = 0,

    /// <summary>Both sides of a match.</summary>
    CustomRoom = 1,
    ThreeOnThree = 2,
    TwoOnTwo = 3,
    AgainstComputer = 4,
}
