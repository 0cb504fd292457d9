using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>A drive runs into somebody: it is stopped, ends in a pivot, or the driver falls.</content>
public sealed partial class CharacterPosition
{
    /// <summary>Points of a rating beyond which a contest gets no more one-sided.</summary>
    private const float MostRating = 25;

    /// <summary>The chance in percent that a driver keeps his dribble at a plain stance, in single play.</summary>
    private const float KeepsDribblePercent = 80;

    /// <summary>Settles a drive's contact in a network match. <paramref name="bRandSuccess"/> is left alone.</summary>
    public void OnDriveInCollision(Character collider, ref bool bRandSuccess, ref Vector3 move)
    {
        if (collider.team == character.team)
        {
            move = StartCollide(collider, move, true);
        }
        else if (collider.state.behaviour is ID.CharacterMove or ID.Steal)
        {
            move = DriveInCollide(move);
        }
        else if (IsInStance(collider))
        {
            DriveIntoStance(collider, ref move);
        }
    }

    /// <summary>Settles a drive's contact in single play, and answers whether anything came of it.</summary>
    public bool ProcessDriveinCollisionForSinglePlay(Character collisionTarget, Vector3 targetPosition)
    {
        // The place itself, not the way to it: since the rim is at the far end, this stops drives toward it.
        if (!GameModeHelper.singlePlay
            || Vector3.Dot(targetPosition, collisionTarget.position - character.position) <= 0)
        {
            return false;
        }

        if (collisionTarget.team == character.team)
        {
            StartCollide(collisionTarget, targetPosition, true);
        }
        else if (IsInStance(collisionTarget))
        {
            DriveIntoStanceAlone(collisionTarget, targetPosition);
        }
        else if (collisionTarget.state.behaviour is ID.CharacterMove or ID.Steal)
        {
            DriveInCollide(targetPosition);
        }
        else
        {
            return false;
        }

        return true;
    }

    private static bool Has(Character player, ID action) => player.skill.GetZanraBehaviour(action) != null;

    private void DriveIntoStance(Character defender, ref Vector3 move)
    {
        bool isHighClass = Has(defender, ID.HighclassDefstance);
        float steadiness = character.GetApplySpecificStat(Modifier.CollisionDropballReduce, 0)
            * (isHighClass ? 100 : 1);
        if (isHighClass && RollsFall(defender, steadiness))
        {
            FallAt(defender, losesBallToHim: Has(defender, ID.DefstancePickup));
            return;
        }

        float keeps = (float)(Math.Pow(MathF.Min(character.stat.data.dribble, MostRating), 1.05f) * 0.25) + 70
            + steadiness;
        UIStatisticInfo.Text(isHighClass ? "[DriveinCollision] prob " : "CollidedByDriveIn", keeps);
        if (RandomEx.Percent(keeps))
        {
            move = DriveInCollide(move);
        }
        else
        {
            StartPivot();
            character.SendKeepMovePacket();
        }
    }

    private bool RollsFall(Character defender, float steadiness)
    {
        float lead = -PowerOver(defender);
        float gap = MathF.Min(MathF.Abs(lead), MostRating);
        double byPower = lead >= 0 ? Math.Pow(gap, 1.3f) * 0.5 : Math.Pow(gap, 1.05f) * -0.3f;
        float resist = character.helper.GetApplyBehavValue(Modifier.DriveinCollisionResist, 0);
        float percent = (float)byPower + 20 + (resist * 100) + steadiness;
        bool falls = RandomEx.Percent(Math.Clamp(percent, 0, 100));
        UIStatisticInfo.Text("[DriveInCollision] falldown ", $"{percent} Falldown? {falls}");
        if (falls)
        {
            UIStatisticInfo.Text("[DriveinCollision] prob ", percent);
        }

        return falls;
    }

    private void DriveIntoStanceAlone(Character defender, Vector3 targetPosition)
    {
        // In the lesson on the stance every stance holds.
        if (GameModeHelper.isBasicTraining
            && BasicTrainingManager.Instance?.currentTrainingBehaviour is { charBehavID: ID.Defstance })
        {
            FallAt(defender, losesBallToHim: false);
            return;
        }

        if (!Has(defender, ID.HighclassDefstance))
        {
            if (RandomEx.Percent(KeepsDribblePercent))
            {
                DriveInCollide(targetPosition);
            }
            else
            {
                StartPivot();
            }

            return;
        }

        bool isBetter = PowerOver(defender) + character.stat.data.dribble - defender.stat.data.dribble > 0;
        float stands = isBetter ? Define.DRIVEIN_COLLIDE_WITH_HIGH_DEF_PROB : Define.DRIVEIN_COLLIDE_WITH_DEF_PROB;
        if (Rolls(100 - stands))
        {
            float taken = character.GetApplySpecificStat(Modifier.DefstancePickupProb, 0) * 100;
            FallAt(defender, losesBallToHim: Has(defender, ID.DefstancePickup) && Rolls(taken));
            if (defender == Character.user)
            {
                GameManager.Current.trainingManager?.OnCharacterStateChanged(ID.HighclassDefstance);
            }
        }
        else
        {
            DriveInCollide(targetPosition);
        }

        // A training shows what the defender's skills are good for.
        static bool Rolls(float percent) => RandomEx.Percent(GameModeHelper.isTraining ? 100 : percent);
    }

    private void FallAt(Character defender, bool losesBallToHim)
    {
        Falldown? fall = character.skill.GetZanraBehaviour<Falldown>();
        if (losesBallToHim)
        {
            fall?.SetCollisionTarget(ID.DefstancePickup, defender.charID);
        }

        fall?.StartFalldown(defender.position);
    }
}
