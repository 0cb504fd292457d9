using System.Numerics;
using Sideline;
using Zanra;
using Zanra.RLFeature;

namespace Coach;

/// <summary>
/// Knows what a good player does without the ball, where that is plain: to which spot he runs, and when he reaches for
/// the ball. He sees more than a network does, which has to learn from him with what it sees.
/// </summary>
internal static class Tutor
{
    private static readonly string[] s_directions =
        ["Forward", "Forward_Right", "Right", "Back_Right", "Back", "Back_Left", "Left", "Forward_Left"];

    /// <summary>Places near the ring for big men, seen from the point below it.</summary>
    private static readonly Vector3[] s_inside =
        [new(-2.2f, 0, -0.8f), new(2.2f, 0, -0.8f), new(-2.8f, 0, -3.5f), new(2.8f, 0, -3.5f), new(0, 0, -4.5f)];

    /// <summary>Places behind the arc.</summary>
    private static readonly Vector3[] s_outside =
        [new(-7.2f, 0, -0.5f), new(7.2f, 0, -0.5f), new(-5.8f, 0, -5.2f), new(5.8f, 0, -5.2f), new(0, 0, -7.8f)];

    private static Vector3 Rim => AIControlUtil.Rim;

    /// <summary>The name of the action that he advises; none where he has no opinion.</summary>
    public static string? Advise(Character player, string state) => state switch
    {
        RLNames.Defense => Guard(player),
        RLNames.Freeball => Crash(player),
        RLNames.Assist => GetOpen(player),
        _ => null,
    };

    /// <summary>
    /// Keeps between his man and the ring: near enough to mark a shot, and far enough ahead not to be outrun.
    /// </summary>
    private static string? Guard(Character player)
    {
        if (IExtractor.GetMatchOpponent(player) is not { } man)
        {
            return null;
        }

        Character? holder = Ball.Current.owner;
        float left = AIControlUtil.GetRimCharacterDistance(man);
        if (man == holder)
        {
            // Who reaches for the ball in vain is driven past, so he does it only to a man who has held it for long.
            bool isDawdling = IExtractor.GetCannotDribble(man) || IExtractor.GetAttackRemainTime() < 10;
            if (isDawdling && IExtractor.GetCanSteal(player)
                && player.skill.CanZanraBehaviour(CharacterBehaviour.ID.Steal))
            {
                return "Steal";
            }

            bool mayShootThree = left is > 6.5f and < 8.6f;
            Vector3 spot = Toward(man.position, Rim, mayShootThree ? 1.3f : MathF.Min(1.8f, left / 2));
            return Run(player, spot, isInStance: VectorEx.DistanceYZero(man.position, player.position) < 2.5f);
        }

        float open = holder is null ? 0 : AIControlUtil.GetRimCharacterDistance(holder);
        bool mustHelp = open is > 0 and < 6 && AIControlUtil.GetRimCharacterDistance(player) < open
            && !Character.GetAllByTeam(player.team).Exists(mate => mate != player
                && IExtractor.GetMatchOpponent(mate) != holder
                && AIControlUtil.GetDistance(mate, holder!) < AIControlUtil.GetDistance(player, holder!));
        return Run(player, mustHelp ? Toward(holder!.position, Rim, MathF.Min(open, MathF.Min(1.8f, open / 2) + 1.5f))
            : left > 8.7f ? Toward(Rim, man.position, 7)
            : Toward(Toward(man.position, Rim, MathF.Min(1.6f, left / 2)), Ball.Current.position, 0.5f));
    }

    private static string? Crash(Character player)
    {
        Ball ball = Ball.Current;
        Vector3 spot = ball.position.YZero();
        if (ball.state.behaviour == BallBehaviour.ID.SHOOT)
        {
            if (BallAnimation.Find(ball.state.animation) is not { goalIn: false, ReboundEvent: { } rebound })
            {
                return null;
            }

            float catching = MathF.Max(GameTime.local, ball.state.time + rebound.time) + 0.2f;
            spot = ball.PredictPosition(catching, false).YZero();
        }

        int nearer = Character.GetAllByTeam(player.team).Count(
            mate => VectorEx.DistanceYZero(mate.position, spot) < VectorEx.DistanceYZero(player.position, spot));
        return Run(player, nearer < 2 ? spot : Toward(Rim, player.position, 6));
    }

    /// <summary>Big men work near the ring, shooters around the arc, and nobody stands in another's way.</summary>
    private static string? GetOpen(Character player)
    {
        bool isBig = player.gamePosition is Character.GamePosition.C or Character.GamePosition.PF;
        Vector3 best = player.position;
        float most = float.MinValue;
        foreach (Vector3 place in isBig ? s_inside : s_outside)
        {
            Vector3 spot = Rim + place;
            float worth = -0.3f * VectorEx.DistanceYZero(player.position, spot);
            foreach (Character other in Character.GetAll())
            {
                float gap = VectorEx.DistanceYZero(other.position, spot);
                worth -= other == player ? 0
                    : other.team == player.team ? MathF.Max(0, 4 - gap) * 1.2f
                    : MathF.Max(0, 2.5f - gap) * 0.5f;
            }

            (best, most) = worth > most ? (spot, worth) : (best, most);
        }

        return Run(player, best);
    }

    private static Vector3 Toward(Vector3 from, Vector3 to, float metres)
        => (to - from).YZero() is Vector3 way && way.Length() > 0.01f
            ? from.YZero() + (Vector3.Normalize(way) * metres)
            : from.YZero();

    private static string Run(Character player, Vector3 spot, bool isInStance = false)
    {
        Vector3 way = (spot - player.position).YZero();
        string direction = way.Length() < (player.input.isMoving ? 0.3f : 0.6f)
            ? "Stand"
            : s_directions[(int)MathF.Round((VectorEx.Yaw(way) / 45) + 8) % 8];
        return $"{(isInStance ? "Defstance" : "CharacterMove")}_{direction}";
    }
}
