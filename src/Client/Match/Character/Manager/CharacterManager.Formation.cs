/*
 * Fills a full team of three with one center, one forward and one guard by giving each member a
 * virtualGamePosition. SetVirtualPosition reduces every gamePosition to a Build, and Spread looks
 * up the three builds slot by slot. A null in its answer means that the member plays his own
 * gamePosition, which stays unchanged here.
 */
using static Zanra.Character.GamePosition;

namespace Zanra;

/// <content>
/// Which place each member of a full team plays when it is left to the AI, so that no place stays empty.
/// </content>
public sealed partial class CharacterManager
{
    private enum Build
    {
        Center,
        Forward,
        Guard,
    }

    /// <summary>
    /// Reads slots 0 to 2, so the list needs three members; SetAICharacteristic checks that. For
    /// example, SF, PF, PG are Forward, Forward, Guard, which Spread answers with (C, null, null):
    /// the places become C, PF, PG.
    /// </summary>
    private static void SetVirtualPosition(List<Character> team)
    {
        (Character.GamePosition? first, Character.GamePosition? second, Character.GamePosition? third) = Spread(
            BuildOf(team[0]), BuildOf(team[1]), BuildOf(team[2]));
        team[0].virtualGamePosition = first ?? team[0].gamePosition;
        team[1].virtualGamePosition = second ?? team[1].gamePosition;
        team[2].virtualGamePosition = third ?? team[2].gamePosition;
    }

    /// <summary>
    /// Whatever is not C, PF or SF counts as a guard, even a value outside the five places.
    /// </summary>
    private static Build BuildOf(Character character) => character.gamePosition switch
    {
        C => Build.Center,
        PF or SF => Build.Forward,
        _ => Build.Guard,
    };

    /// <summary>The places of three members; none where a member keeps his own.</summary>
    private static (Character.GamePosition?, Character.GamePosition?, Character.GamePosition?) Spread(
        Build first, Build second, Build third) => (first, second, third) switch
        {
            (Build.Forward, Build.Forward, Build.Forward) => (null, C, PG),
            (Build.Guard, Build.Guard, Build.Guard) => (null, C, SF),
            (Build.Center, Build.Center, _) => (C, PF, PG),
            (Build.Center, _, Build.Center) => (C, PG, PF),
            (_, Build.Center, Build.Center) => (PG, C, PF),
            (Build.Forward, Build.Forward, Build.Center) => (null, PG, C),
            (Build.Forward, Build.Forward, Build.Guard) => (C, null, null),
            (Build.Forward, Build.Center, Build.Forward) or (Build.Center, Build.Forward, Build.Forward)
                => (null, null, PG),
            (Build.Forward, Build.Guard, Build.Forward) or (Build.Guard, Build.Forward, Build.Forward)
                => (null, null, C),
            (Build.Guard, Build.Guard, _) => (null, SF, C),
            (Build.Guard, _, Build.Guard) => (null, C, SF),
            (_, Build.Guard, Build.Guard) => (C, null, SF),
            _ => (null, null, null),
        };
}
