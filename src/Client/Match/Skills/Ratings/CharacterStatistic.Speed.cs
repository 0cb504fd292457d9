using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>How fast the character runs.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>Metres a second of a step back, whoever takes it.</summary>
    private const float StepBackSpeed = 2;

    /// <summary>What a character keeps of its speed while it defends by itself.</summary>
    private const float AutoDefenceShare = 0.9f;

    /// <summary>What is left of a computer player's speed between two attacks, when nobody is in a hurry.</summary>
    private const float StrollShare = 0.6f;

    /// <summary>Metres a second at a free run.</summary>
    public float GetRunSpeed() => LegSpeed * (1 + Modify(character, Modifier.RunCorrectionPrb));

    /// <summary>Metres a second in the present action.</summary>
    public float GetMovementSpeed()
    {
        float speed = LegSpeed;
        speed = character.state.behaviour switch
        {
            ID.Pass or ID.DirectPass => speed * basic.dribblespeed,
            ID.Dribble => (speed * basic.dribblespeed) + Modify(character, Modifier.PP_SpeedDribbleRun),
            ID.Boxout or ID.PowerBoxout => speed * (basic.boxout + Modify(character, Modifier.PP_SpeedBoxout))
                * (1 + Modify(character, Modifier.BoxoutSpeed)),
            ID.Postup => speed * (basic.postup + Modify(character, Modifier.PP_SpeedPostup)),
            ID.Defstance => speed * basic.defencespeed * (1 + Modify(character, Modifier.DefenseSpeed)),
            ID.AutoDefstance => speed * AutoDefenceShare,
            ID.VimorMovingScreen => speed * basic.vimorMovingScreenPercent,
            ID.Stepback => StepBackSpeed,
            ID.CharacterMove when character.isAI && GameManager.Current.isBetweenAttacks => speed * StrollShare,
            _ => speed,
        };

        speed *= 1 + Modify(character, Modifier.RunCorrectionPrb);
        return character.IsAttackTeam() ? speed : speed + Modify(character, Modifier.PP_SpeedDefenseRun);
    }

    private float LegSpeed => runRow.run_defspeed + (Curve(runRow, data.run) * runRow.run_speedGrowth);
}
