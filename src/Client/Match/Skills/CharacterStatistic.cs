namespace Zanra;

/// <summary>
/// A character's fourteen ratings, and every chance and measure that follows from them. Ratings go from 0 to 100;
/// chances are computed as shares of 1 and given as percent.
/// </summary>
public sealed partial class CharacterStatistic
{
    public Character character = null!;

    /// <summary>What a tutorial or a training does to the character's chances.</summary>
    public CharacterStatuesEffect? statuesEffect;

    /// <summary>The last <see cref="Load(Character)"/> got through.</summary>
    public bool statLoaded;

    private Dynamic_StatData? dynamic_data;

    /// <summary>Rates a character where this client decides everything.</summary>
    public CharacterStatistic(Character character)
    {
        Load(character);
    }

    /// <summary>Rates a character as the match server describes it.</summary>
    public CharacterStatistic(Character character, CharacterInfo info)
    {
        Load(character, info);
    }

    public uint level { get; private set; } = 1;

    /// <summary>The ratings as the character brought them.</summary>
    public ZanraLobby2Game.StatData basedata { get; } = new();

    /// <summary>The ratings as they count now.</summary>
    public Dynamic_StatData data => dynamic_data ??= new Dynamic_StatData(character);

    public bool shootMarked => false;

    /// <summary>By how many points the user's team must lead before this AI may score; -1 for always.</summary>
    public int minScoreUserBeyondAI { get; set; } = -1;

    /// <summary>This AI's shot after a nice pass, or while marked, always goes in.</summary>
    public bool goalInAfterNicePass { get; set; }

    /// <summary>This AI's chance with every shot, in percent; 0 for what its ratings say.</summary>
    public float aiGoalInProbability { get; set; }

    public BasicStatTable.Row basic => throw new NotImplementedException();

    public GlobalTable.Row global => throw new NotImplementedException();

    /// <summary>How far the character reaches when it blocks.</summary>
    public float blockHandRadious => throw new NotImplementedException();

    public float reboundHandRadious => throw new NotImplementedException();

    public float stealArmLength => throw new NotImplementedException();

    public float horizontalJumpScale => throw new NotImplementedException();

    public float verticalJumpScale => throw new NotImplementedException();

    public bool Load(Character character) => throw new NotImplementedException();

    public bool Load(Character character, CharacterInfo info) => throw new NotImplementedException();

    public void SetStat(StatData data) => throw new NotImplementedException();

    public float GetHandRadiousByStat(float stat) => throw new NotImplementedException();
}
