namespace Zanra;

/// <summary>The situations that a behaviour tree tells apart. "LoseBall" is a loose ball.</summary>
public enum ECharacterState
{
    E_Idle = 0,
    E_Ball = 1,
    E_BallClear = 2,
    E_Offence = 3,
    E_Offence_BallClear = 4,
    E_Defence = 5,
    E_Defence_BallClear = 6,
    E_LoseBall = 7,
    E_LoseBall_Air = 8,
    E_Jumpball = 9,
    E_MatchResult = 10,
    E_Rebound = 11,
    E_AttackReady = 12,
    E_DefenceReady = 13,
    E_Training = 14,
    E_Training_Pass = 15,
    E_Training_Move = 16,
    E_Training_Shot = 17,
}
