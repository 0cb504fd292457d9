/*
 * Checks in a two-against-two match that a strength shifts the figure it is meant for. The
 * constructor sets up the players and gives User the ball. Compare then takes a figure through
 * Measure, adds the strength as a potential and takes it again. Measure arranges the scene that
 * its figure needs, so both readings come from the same scene. Two further tests look at a worn
 * style's worth and at a defender's breadth.
 */
using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What the story says a team is good at, it is.</summary>
public sealed class StrengthTests : IDisposable
{
    /// <summary>
    /// The style that the lobby puts on the first character, and by which his state is recognised
    /// once it shows.
    /// </summary>
    private const int Songbird = 10002;

    private readonly HeadlessMatch _match = new(
        mode: QuickStart.GameMode._2v2, lobby: match => match.characters[0].vimorStyles = [Songbird]);

    public StrengthTests()
    {
        _match.SkipOpening();
        foreach (Character player in Character.GetAll())
        {
            // The teams wait on opposite sides, with User and Rival in a different row from their
            // mates.
            _match.Bench(player, player.team == User.team ? -6 : 6, player == User || player == Rival ? 3 : 1);
        }

        _match.GiveBall(User);
    }

    private Character User => _match.User;

    private Character Rival => _match.Opponent;

    public void Dispose() => _match.Dispose();

    /// <summary>A figure that must rise for who has the strength, or fall where he wants that.</summary>
    [Theory]
    [InlineData(30402, "two from afar", true)]
    [InlineData(30405, "marked shot", true)]
    [InlineData(30423, "three from afar", true)]
    [InlineData(30404, "open shot", true)]
    [InlineData(30406, "seconds of a nice pass", true)]
    [InlineData(30407, "worth of a nice pass", true)]
    [InlineData(30408, "stolen passes", false)]
    [InlineData(30412, "blocked dunks", false)]
    [InlineData(30420, "blocked shots", false)]
    [InlineData(30422, "speed", true, ID.Dribble)]
    public void An_attacker_has_more_of_what_is_good_for_him(int strength, string what, bool more, ID action = ID.Keep)
        => Compare(User, strength, what, more, action);

    /// <summary>
    /// All of these are the defender's own figures and must rise, so the direction isn't a
    /// parameter. The action matters where a strength is tied to what he is doing, as with the
    /// speed of a box-out.
    /// </summary>
    [Theory]
    [InlineData(30403, "blocked shots")]
    [InlineData(30414, "speed", ID.Boxout)]
    [InlineData(30415, "speed", ID.CharacterMove)]
    [InlineData(30416, "balls kept")]
    public void A_defender_has_more_of_what_is_good_for_him(int strength, string what, ID action = ID.CharacterMove)
        => Compare(Rival, strength, what, more: true, action);

    [Fact]
    public void A_worn_style_helps_the_shot_that_it_changes()
    {
        // It is one of two looks of this shot, which take turns.
        _match.Place(User, 0, 8);
        // Shots are forced until the wanted look has its turn; the limit of nine keeps the loop
        // from running on if it never comes, and the assertion after it tells the two apart.
        for (int shot = 0; shot < 9 && User.state.vimorStyle != Songbird; shot++)
        {
            Assert.True(User.skill.ProcessZanraTransition(ID.Shoot, true));
        }

        Assert.Equal(Songbird, (int)User.state.vimorStyle);
        float worn = User.stat.GetShootPercent(ID.Shoot, 0, 0);
        // Only the style is taken off, so the difference between the two chances is its worth
        // alone: about one point, with half a point of room either way.
        User.state.vimorStyle = 0;
        Assert.InRange(worn - User.stat.GetShootPercent(ID.Shoot, 0, 0), 0.5f, 1.5f);
    }

    [Fact]
    public void An_expert_defender_is_as_much_broader_in_a_dash_as_in_his_stance()
    {
        _match.Place(Rival, 2, 8);
        // The stick is tilted before the stance and stays so for the dash, so both radii are read
        // under the same input.
        Rival.input.move = Vector3.UnitX;
        Assert.True(Rival.skill.ProcessZanraTransition(ID.Defstance, true));
        float stance = Rival.radius;
        Assert.True(stance > Rival.defaultRadius);
        Assert.True(Rival.skill.ProcessZanraTransition(ID.DefenseDash, true));
        // The action is compared along with the radius, since a dash that hadn't begun would leave
        // the stance's radius and look right.
        Assert.Equal((ID.DefenseDash, stance), (Rival.currentBehaviour!.charBehavID, Rival.radius));
    }

    /// <summary>
    /// Sets the action on the state directly, without a transition. The potential isn't cleared,
    /// because each case has a match of its own. An unchanged figure fails in either direction.
    /// </summary>
    private void Compare(Character player, int strength, string what, bool more, ID action)
    {
        player.state.behaviour = action;
        float before = Measure(player, what);
        Assert.True(player.helper.CreatePotential([(uint)strength]));
        float after = Measure(player, what);
        Assert.True(more ? after > before : after < before, $"{what}: {after} instead of {before}");
    }

    /// <summary>
    /// Picks the scene by the wording in the test data. Unlisted wording ends in the default
    /// branch, which reads a nice pass, so a new figure needs a case here.
    /// </summary>
    private float Measure(Character player, string what)
    {
        switch (what)
        {
            case "two from afar":
                return player.stat.ApplyShootPenalties(1, ID.Shoot, new Vector3(0, 0, 6.5f), false, true);
            case "three from afar":
                return player.stat.ApplyShootPenalties(1, ID.Shoot, new Vector3(0, 0, 4), true, true);
            case "marked shot":
                // Puts the defender 0.8 m from the shooter, near enough to mark him.
                _match.Place(Rival, User.position.X, User.position.Z + 0.8f);
                return player.stat.ApplyShootPenalties(1, ID.Shoot, new Vector3(0, 0, 8.5f), false, true);
            case "open shot":
                _match.Place(User, 0, 8);
                return player.stat.GetShootPercent(ID.Shoot, 0, 0);
            case "speed":
                return player.stat.GetMovementSpeed();
            case "blocked shots" or "blocked dunks":
                // User is the one being blocked and Rival the one who blocks, whoever has the
                // strength. That is why the same figure rises for a defender and falls for an
                // attacker.
                User.state.behaviour = what == "blocked dunks" ? ID.Dunk : ID.Shoot;
                ShotBlock block = Rival.skill.GetZanraBehaviour<ShotBlock>()!;
                block.EarnsGauge();
                return block.GetPercent(ShotBlock.Mode.Middle, 0, 0, 0, 0);
            case "balls kept":
                Steal steal = Rival.skill.GetZanraBehaviour<Steal>()!;
                // Counts a chance by repetition, and only steals that also end with the ball
                // caught. Over 3000 tries such a count scatters with a standard deviation of at
                // most about 27.
                return Enumerable.Range(0, 3000)
                    .Count(_ => steal.DetermineModeAndSuccess(Steal.Mode.Steal) && steal.mode == Steal.Mode.StealAndCatch);
            case "stolen passes":
                // The pass runs from 3 m to 9 m on one line, with the defender halfway and 0.2 m
                // beside it.
                _match.Place(User, 0, 3);
                _match.Place(_match.Mate, 0, 9);
                _match.Place(Rival, 0.2f, 6);
                Pass pass = User.skill.GetZanraBehaviour<Pass>()!;
                return Enumerable.Range(0, 3000).Count(_ => pass.CheckInterCept(_match.Mate, out bool _));
            default:
                // One call yields both figures of a nice pass; the first word of the wording tells
                // which one is wanted.
                User.skill.GetZanraBehaviour<Pass>()!.SendNicePass(out _, out float percent, out float duration);
                return what.StartsWith("seconds") ? duration : percent;
        }
    }
}
