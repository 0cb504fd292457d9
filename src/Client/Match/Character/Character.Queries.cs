using System.Numerics;

namespace Zanra;

/// <content>Finding players: by ID, by team, by side.</content>
public sealed partial class Character
{
    /// <summary>The user's player on this client; while watching, the one that is watched.</summary>
    public static Character? user => _user == null ? _user = GetByID(userCharID) : _user;

    public static Character? GetByID(uint charID) => throw new NotImplementedException();

    public static List<Character> GetAll() => throw new NotImplementedException();

    public static List<Character> GetAllByTeam(int team) => throw new NotImplementedException();

    public static Character? GetByTeam(int team) => throw new NotImplementedException();

    public static Character? GetByAttackTeam() => throw new NotImplementedException();

    public static Character? GetByDefenceTeam() => throw new NotImplementedException();

    public static List<Character> GetAllByAttackTeam() => throw new NotImplementedException();

    public static List<Character> GetAllByDefenceTeam() => throw new NotImplementedException();

    public static int OpponentTeam(int team) => team == 0 ? 1 : 0;

    public static List<Character> GetHomeTeam() => throw new NotImplementedException();

    public static List<Character> GetAwayTeam() => throw new NotImplementedException();

    public static List<Character> GetHomeTeamExceptMyself() => throw new NotImplementedException();

    public static Character? GetByNickName(string nickName) => throw new NotImplementedException();

    public static Character? GetByTempID(uint tempID) => throw new NotImplementedException();

    public static Character? GetByUserID(uint userID) => throw new NotImplementedException();

    public static Character? GetByTableCharacterID(int characterid) => throw new NotImplementedException();

    /// <summary>The attacker who has the ball.</summary>
    public static Character? GetAttacker() => throw new NotImplementedException();

    public static bool IsUserCharacter(Character? character) => character != null && character.charID == userCharID;

    public bool IsAttackTeam() => throw new NotImplementedException();

    /// <summary>He stands outside the three-point line.</summary>
    public bool IsThreePoint() => throw new NotImplementedException();

    public bool CheckTreePointLine(Vector3 point) => throw new NotImplementedException();

    /// <summary>He may push others away: he boxes out or posts up.</summary>
    public bool CanPush() => throw new NotImplementedException();

    /// <summary>A value after the player's modifiers for it.</summary>
    public float GetApplySpecificStat(MentorBehaviour.ID id, float value) => throw new NotImplementedException();
}
