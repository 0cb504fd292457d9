using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Finds out once a frame which players touch each other, and tells them.</summary>
[StepOrder(MatchStep.Contacts)]
public sealed partial class CharacterCollisionManager : Component
{
    /// <summary>How much more room a player takes who boxes out.</summary>
    public const float BOXOUT_COLLISION_SCALE = 1.8f;

    public const float DEFENCE_COLLISION_SCALE = 1f;
    public const float MOVE_COLLISION_SCALE = 1f;

    /// <summary>Fills every player's list of contacts. Who is about to be touched is told, too.</summary>
    public void CharacterCollision()
    {
        List<Character> all = Character.GetAll();
        for (int i = 0; i < all.Count; i++)
        {
            CharacterPosition positioner = all[i].positioner;
            (positioner.closedChars, positioner.beforeClosedChars) =
                (positioner.beforeClosedChars, positioner.closedChars);
            positioner.closedChars.Clear();
        }

        for (int i = 0; i < all.Count; i++)
        {
            Character character = all[i];
            if (FindContact(character, all) is not { } contact)
            {
                LetGo(character);
                continue;
            }

            character.m_bOnCollide = true;
            character.positioner.closedChars.Add(contact);
            contact.positioner.closedChars.Add(character);
            character.OnCharacterCollision(contact);
            contact.OnCharacterCollision(character);
        }
    }

    /// <summary>An opponent stands in the way to a point.</summary>
    /// <param name="character">Who wants to get there.</param>
    /// <param name="targetPosition">The point.</param>
    /// <param name="checkAngle">How far off the straight way an opponent still counts, in degrees.</param>
    /// <param name="withinPercent">The part of the way in which he counts, from 0 to 1.</param>
    public static bool CheckObstacleTowardToTarget(
        Character character, Vector3 targetPosition, float checkAngle, float withinPercent)
    {
        Vector3 way = (targetPosition - character.position).YZero();
        float reach = way.Length() * withinPercent;
        foreach (Character opponent in Character.GetAllByTeam(character.opponentTeam))
        {
            Vector3 offset = (opponent.position - character.position).YZero();
            if (offset.Length() < reach && VectorEx.Angle2(offset, way) < checkAngle)
            {
                return true;
            }
        }

        return false;
    }

    protected override void OnFrame()
    {
        CharacterCollision();
        MakeRoom(Character.GetAll());
    }

    private static Character? FindContact(Character character, List<Character> all)
    {
        for (int i = 0; i < all.Count; i++)
        {
            Character other = all[i];
            if (ReferenceEquals(other, character))
            {
                continue;
            }

            float own = Reach(character, other);
            float others = Reach(other, character);
            float distance = VectorEx.DistanceYZero(character.position, other.position);
            if (distance < own + others)
            {
                return other;
            }

            if (distance < (2f * own) + others)
            {
                character.OnPredictCharacterCollision(other);
            }

            if (distance < own + (2f * others))
            {
                other.OnPredictCharacterCollision(character);
            }
        }

        return null;
    }

    private static float Reach(Character character, Character other)
        => character.radius * Define.COLLISION_SCALE * ScaleOf(character.state.behaviour, other.state.behaviour);

    private static float ScaleOf(ID own, ID other)
    {
        if (own is ID.Defstance or ID.AutoDefstance or ID.StuckDefence)
        {
            return DEFENCE_COLLISION_SCALE;
        }

        if ((own == ID.CharacterMove && MeetsRunner(other)) || (other == ID.CharacterMove && MeetsRunner(own)))
        {
            return MOVE_COLLISION_SCALE;
        }

        return own == ID.Boxout ? BOXOUT_COLLISION_SCALE : 1f;
    }

    private static bool MeetsRunner(ID id)
        => id is ID.CharacterMove or ID.Defstance or ID.AutoDefstance or ID.OffenceScreen or ID.VimorMovingScreen;

    /// <summary>
    /// Nobody is in the player's way. If he was going around somebody, he heads for where he wanted to go.
    /// </summary>
    private static void LetGo(Character character)
    {
        character.m_bOnCollide = false;
        if (character.m_fBoundMoveSpeed > Define.CIRCLE_MOVE_SPEED)
        {
            return;
        }

        character.m_bOnColMove = false;
        ID id = character.state.behaviour switch
        {
            ID.CharacterMove or ID.Pass => ID.CharacterMove,
            ID.Dribble => ID.Dribble,
            ID.AutoDefstance => ID.AutoDefstance,
            _ => ID.None,
        };
        if (character.server && id != ID.None)
        {
            character.skill.ProcessZanraTransition(id, false);
        }
    }
}
