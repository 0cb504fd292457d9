namespace Zanra;

/// <summary>A skill that never runs: who has it gets a buff whenever his move leaves a defender behind.</summary>
public sealed class ExDrivein : CharacterBehaviour
{
    /// <summary>A buff that depends on a skill's level has the skill's number and the level in three digits.</summary>
    private const int LevelDigits = 1000;

    public override ID charBehavID => ID.ExDrivein;

    /// <summary>The buff of the skill's level; -1 when there is none, 0 where a match server decides.</summary>
    public int buffIndex { get; set; }

    public override bool Initialize()
    {
        if (GameModeHelper.decides)
        {
            buffIndex = BuffTable.Find_index(((int)charBehavID * LevelDigits) + (int)level)?.index ?? -1;
        }

        return base.Initialize();
    }

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartExDrivein();

    public override void ProcessMultiBehaviour() => StartExDrivein();

    public void StartExDrivein()
    {
        // The skill's whole effect is in Buff.OnAnkleBreak.
    }
}
