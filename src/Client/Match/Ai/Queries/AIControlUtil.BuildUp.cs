using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// Working for a shot. Between two attacks everybody waits for some seconds, so that sides which took their first chance
/// would have a person wait for longer than he plays.
/// </content>
public static partial class AIControlUtil
{
    /// <summary>Nearer to the ring than this, in metres, nobody waits for a better chance.</summary>
    private const float Inside = 5;

    /// <summary>Whoever is farther away than this waits out of the play.</summary>
    private const float OutOfPlay = 9;

    /// <summary>So much room in metres somebody has who is passed the ball outside, and who passes it straight back.</summary>
    private const float RoomToCatch = 2.5f;
    private const float RoomToReturn = 3;

    /// <summary>
    /// So near to the ring, and with so much room in metres, somebody can get under a lob in time. It is caught so far before
    /// the ring.
    /// </summary>
    private const float AtRing = 4;
    private const float RoomToJump = 0.6f;
    private const float BeforeRing = 0.6f;

    /// <summary>In so many cases of a hundred a lob is thrown, and to a person who runs in for one.</summary>
    private const int LobsSeldom = 3;
    private const int LobsToRunner = 30;

    /// <summary>
    /// For so many seconds of the shot clock a side looks for its opening. Each attack has its own measure, which all
    /// players of a side must agree on.
    /// </summary>
    public static float BuildUpSeconds()
    {
        const uint Spread = 0x9E3779B9;
        float share = (GameManager.Current.state.turn * Spread >> 16) / 65536f;
        return Is1On1 ? 2 + (3.5f * share) : 3 + (5 * share);
    }

    /// <summary>
    /// Who has the ball outside looks for an opening, and does not go for the ring yet. A special pass has made him one.
    /// </summary>
    public static bool IsBuildingUp(Character holder)
        => GameManager.Current.state.behaviour == GameBehaviour.ID.Playing && GetRimCharacterDistance(holder) > Inside
            && GameTime.attackPlayed < BuildUpSeconds()
            && Ball.Current.state.charBehaviour is not (CharacterBehaviour.ID.KillerPass or CharacterBehaviour.ID.VimorPass);

    /// <summary>No opponent stands where he could get a hand on a pass between the two.</summary>
    public static bool HasWay(Character passer, Character mate)
    {
        Vector3 start = passer.position.YZero();
        foreach (Character opponent in Character.GetAllByTeam(passer.opponentTeam))
        {
            Vector3 place = opponent.position.YZero();
            if (Vector3.Distance(start, place) > Pass.ShortestWay
                && FootOnWay(start, mate.position.YZero(), place) is { } foot
                && Vector3.Distance(foot, place) <= Intercept.interceptRadius)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Nobody gives the ball straight back, unless that player has room by now.</summary>
    public static bool MayPassTo(Character mate)
        => !Ball.Current.HasJustPassed(mate) || GetMinEnemyDistnace(mate) > RoomToReturn;

    /// <summary>
    /// How likely it is, in percent, that somebody lobs the ball to the ring now: only from outside, and for a big team-mate who
    /// can throw it down.
    /// </summary>
    public static int LobPercent(Character passer)
    {
        if (GetRimCharacterDistance(passer) <= Inside)
        {
            return 0;
        }

        int percent = 0;
        foreach (Character mate in Character.GetAllByTeam(passer.team))
        {
            if (mate != passer && mate.gamePosition is Character.GamePosition.C or Character.GamePosition.PF
                && GetRimCharacterDistance(mate) < AtRing && GetMinEnemyDistnace(mate) > RoomToJump && IsInputPossible(mate))
            {
                bool runsIn = Vector3.Dot(ToRim(mate), VectorEx.Normalize(mate.input.move)) > 0.7f;
                percent = Math.Max(percent, !mate.isAI && runsIn ? LobsToRunner : LobsSeldom);
            }
        }

        return percent;
    }

    /// <summary>Where the lob is caught best: so close to the ring, in metres, on the side that it comes from.</summary>
    public static Vector3 UnderLob
        => Character.GetByID(Ball.Current.state.charID) is { } passer
            ? Approach.Straight(Rim, passer.position.YZero(), BeforeRing)
            : Rim;

    /// <summary>A team-mate's lob is in the air, and the player is one of those who can throw it down.</summary>
    public static bool IsLobbedTo(Character character)
        => Ball.Current.state is { behaviour: BallBehaviour.ID.SHOOT } lob && LobTimes.Of(lob) is { } times
            && GameTime.local < times.Rim && character.IsAttackTeam() && lob.charID != character.charID
            && character.gamePosition is Character.GamePosition.C or Character.GamePosition.PF;

    /// <summary>
    /// The team-mate to pass to meanwhile: in every second attack a person before all others, whom a pass needs only to
    /// reach; else who has most room.
    /// </summary>
    public static Character? MateOutside(Character holder)
    {
        bool isPersonsAttack = GameManager.Current.state.turn / 2 % 2 == 0;
        Character? best = null;
        foreach (Character mate in Character.GetAllByTeam(holder.team))
        {
            bool comesFirst = isPersonsAttack && !mate.isAI;
            if (mate == holder || GetRimCharacterDistance(mate) is <= Inside or >= OutOfPlay || !MayPassTo(mate)
                || !(GetMinEnemyDistnace(mate) > RoomToCatch || (comesFirst && HasWay(holder, mate))))
            {
                continue;
            }

            if (comesFirst)
            {
                return mate;
            }

            best = best is null || GetMinEnemyDistnace(mate) > GetMinEnemyDistnace(best) ? mate : best;
        }

        return best;
    }
}
