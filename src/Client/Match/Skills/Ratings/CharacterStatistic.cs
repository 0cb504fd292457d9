using Sideline;

namespace Zanra;

/// <summary>
/// A character's fourteen ratings, and every chance and measure that follows from them. Ratings go from 0 to 100;
/// chances are computed as shares of 1 and given as percent.
/// </summary>
public sealed partial class CharacterStatistic
{
    /// <summary>What beginners get in the basic training, so that the lessons can be done.</summary>
    private const float BasicTrainingDribble = 32;

    private const float BasicTrainingRun = 38;

    public Character character = null!;

    /// <summary>What a tutorial or a training does to the character's chances.</summary>
    public CharacterStatuesEffect statuesEffect = null!;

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
    public ZanraLobby2Game.StatData basedata { get; private set; } = new();

    /// <summary>The ratings as they count now.</summary>
    public Dynamic_StatData data => dynamic_data ??= new Dynamic_StatData(character);

    /// <summary>Always false: shot requests carry it, but nothing decides by it.</summary>
    public bool shootMarked => false;

    /// <summary>By how many points the user's team must lead before this AI may score; -1 for always.</summary>
    public int minScoreUserBeyondAI { get; set; } = -1;

    /// <summary>This AI's shot after a nice pass, or while marked, always goes in.</summary>
    public bool goalInAfterNicePass { get; set; }

    /// <summary>This AI's chance with every shot, in percent; 0 for what its ratings say.</summary>
    public float aiGoalInProbability { get; set; }

    /// <summary>How far the character reaches when it blocks.</summary>
    public float blockHandRadious => GetHandRadiousByStat(data.block);

    public float reboundHandRadious => GetHandRadiousByStat(data.rebound);

    public float stealArmLength => GetHandRadiousByStat(data.steal);

    public float horizontalJumpScale => Between(global.minblockVelocity, global.maxblockVelocity, data.run);

    public float verticalJumpScale => Between(global.minjumpScale, global.maxjumpScale, data.jump);

    /// <summary>
    /// Takes the ratings from what the lobby says of the character; a roster record's own ratings count more.
    /// </summary>
    public bool Load(Character character)
    {
        ZanraLobby2Game.CharacterInfo? player = Character.GetLobby2GameCharInfo(character.nickName);
        bool isTrainingDummy = player is null && GameModeHelper.isBasicTraining;
        player ??= new ZanraLobby2Game.CharacterInfo();

        FindStatuesEffect(character).Initialize(this, player);
        level = Math.Max(1, player.level);
        player.stat = character.charInfo?.stat is { } known
            ? ToBlock(known)
            : player.stat ?? new ZanraLobby2Game.StatData();
        if (isTrainingDummy)
        {
            player.stat.dribble = BasicTrainingDribble;
            player.stat.run = BasicTrainingRun;
        }

        basedata = player.stat.Clone();
        return Finish();
    }

    /// <summary>Takes the ratings from the roster record.</summary>
    public bool Load(Character character, CharacterInfo info)
    {
        FindStatuesEffect(character).Initialize(this, info);
        level = Math.Max(1, info.level);
        if (info.stat is { } stat)
        {
            if (GameModeHelper.isBasicTraining)
            {
                stat.dribble = BasicTrainingDribble;
                stat.run = BasicTrainingRun;
            }

            SetStat(stat);
        }

        return Finish();
    }

    public void SetStat(StatData data) => basedata = ToBlock(data);

    public float GetHandRadiousByStat(float stat) => Between(global.minhandRadious, global.maxhandRadious, stat);

    /// <summary>Ratings as they travel.</summary>
    public static StatData ToRecord(ZanraLobby2Game.StatData stat) => new()
    {
        dunknLayup = stat.dunknLayup,
        near_ = stat.near,
        middle = stat.middle,
        threepoint = stat.threepoint,
        steal = stat.steal,
        block = stat.block,
        rebound = stat.rebound,
        power = stat.power,
        dribble = stat.dribble,
        pass = stat.pass,
        jump = stat.jump,
        run = stat.run,
        vimorGauge = stat.vimorGauge,
        vimorRecovery = stat.vimorRecovery,
    };

    private static float Between(float lowest, float highest, float rating)
        => float.Lerp(lowest, highest, Math.Clamp(rating / Define.MAX_PERCENT, 0, 1));

    private static ZanraLobby2Game.StatData ToBlock(StatData stat) => new(
        stat.dunknLayup,
        stat.near_,
        stat.middle,
        stat.threepoint,
        stat.steal,
        stat.block,
        stat.rebound,
        stat.power,
        stat.dribble,
        stat.pass,
        stat.jump,
        stat.run,
        stat.vimorGauge,
        stat.vimorRecovery);

    private CharacterStatuesEffect FindStatuesEffect(Character character)
    {
        this.character = character;
        return statuesEffect = character.Get<CharacterStatuesEffect>()
            ?? character.Object.Add<CharacterStatuesEffect>();
    }

    private bool Finish()
    {
        dynamic_data ??= new Dynamic_StatData(character);
        return statLoaded = true;
    }
}
