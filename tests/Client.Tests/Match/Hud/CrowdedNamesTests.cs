using Zanra;

/// <summary>A name that would lie on another player gives way until he has gone.</summary>
public sealed class CrowdedNamesTests
{
    [Fact]
    public void A_name_gives_way_to_whoever_stands_before_its_player()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2);
        match.SkipOpening();
        match.Bench(match.User, -6, 6);
        Character behind = Character.GetAllByTeam(match.User.team)[1];
        (Character before, Character far) = (match.Opponent, Character.GetAllByTeam(match.User.opponentTeam)[1]);
        match.Bench(far, 6, 6);
        match.Bench(behind, 0, 9);

        match.Bench(before, -0.2f, 7.8f);
        match.Play(0.5);
        Assert.Equal((0, 1, 1), (NameOf(behind), NameOf(before), NameOf(far)));

        match.Bench(before, 2.5f, 7.8f);
        match.Play(0.5);
        Assert.Equal((1, 1, 1), (NameOf(behind), NameOf(before), NameOf(far)));
    }

    [Fact]
    public void The_users_own_name_moves_below_whoever_covers_it_but_not_to_his_feet()
    {
        using HeadlessMatch match = new();
        match.SkipOpening();
        match.Bench(match.User, 0, 9);
        match.Bench(match.Opponent, 5, 9);
        match.Play(0.5);
        Assert.Equal((1, 0), (NameOf(match.User), DropOf(match.User)));

        match.Bench(match.Opponent, -0.1f, 8.2f);
        match.Play(0.5);

        Assert.Equal(1, NameOf(match.User));
        Assert.InRange(DropOf(match.User), 5, 40);

        match.Bench(match.Opponent, -0.1f, 7);
        match.Play(0.5);
        Assert.Equal(0, NameOf(match.User));
    }

    private static float DropOf(Character player) => player.ui!.nametag!.Get<Sideline.Place>()!.Shift.Y;

    private static float NameOf(Character player) => player.ui!.nametag!.Get<Sideline.Place>()!.Opacity;
}
