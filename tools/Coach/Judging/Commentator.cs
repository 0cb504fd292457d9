using Sideline;
using Zanra;

namespace Coach;

/// <summary>Tells a match in lines of text, to see what a brain does wrong.</summary>
internal static class Commentator
{
    private const int FramesALine = 30;

    public static void Tell(Brain home, Brain away, int size, ulong seed, TextWriter output)
    {
        using Bout bout = new(seed, home.IsPerson ? away.Pairings()[0] : Judge.LineUp(size, new Chance(seed)), home, away);
        bout.PlayUntil(() =>
        {
            GameState game = GameManager.Current.state;
            Ball ball = Ball.Current;
            if (Time.Frame % FramesALine == 0)
            {
                output.WriteLine(
                    $"{game.matchRemainTime:0.0} {game.scores[0]}:{game.scores[1]} {game.behaviour} "
                    + $"{ball.state.behaviour}({ball.position.X:0},{ball.position.Y:0.0},{ball.position.Z:0}) "
                    + string.Join(' ', Character.GetAll().Select(Describe)));
            }

            return game.behaviour == GameBehaviour.ID.MatchResult;
        });
    }

    private static string Describe(Character player)
        => $"{(Ball.Current.owner == player ? "*" : "")}{(player.team == 0 ? "h" : "a")}{player.heightIndex}"
            + $"({player.position.X:0.0},{player.position.Z:0.0})"
            + (player.state.behaviour == CharacterBehaviour.ID.CharacterMove ? "" : player.state.behaviour);
}
