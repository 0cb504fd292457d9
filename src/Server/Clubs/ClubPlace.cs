namespace BackEnd;

/// <summary>Where an account belongs, and what others see of that.</summary>
public sealed record ClubPlace(int Club, ClubPower Power, string Name, string Badge)
{
    /// <summary>He lets others in and puts them out.</summary>
    public bool IsOfficer => Power < ClubPower.Member;
}
