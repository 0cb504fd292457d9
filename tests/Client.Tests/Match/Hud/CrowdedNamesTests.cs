using System.Numerics;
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
    public void The_users_own_name_moves_out_from_behind_others_but_not_so_far_that_it_would_be_theirs()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.SkipOpening();
        match.Bench(match.User, 0, 9);
        Character[] others = [.. Character.GetAll().Where(player => player != match.User)];
        Stand(z: 12);
        Assert.Equal((1, Vector2.Zero), (NameOf(match.User), ShiftOf(match.User)));

        match.Bench(others[2], -0.1f, 8.4f);
        match.Play(0.5);
        Assert.Equal(1, NameOf(match.User));
        Assert.InRange(ShiftOf(match.User).Y, 5, 40);

        match.Bench(others[2], -0.1f, 7);
        match.Play(0.5);
        Assert.Equal(1, NameOf(match.User));
        Assert.InRange(MathF.Abs(ShiftOf(match.User).X), 5, 80);

        Stand(z: 7);
        Assert.Equal(0, NameOf(match.User));

        void Stand(float z)
        {
            foreach ((int place, Character other) in others.Index())
            {
                match.Bench(other, place - 2, z);
            }

            match.Play(0.5);
        }
    }

    [Fact]
    public void Who_is_left_out_of_a_picture_leaves_no_name_on_the_floor()
    {
        using HeadlessMatch match = new();
        match.SkipOpening();
        match.Bench(match.User, -6, 6);
        match.Bench(match.Opponent, 6, 6);
        match.Play(0.5);
        Assert.Equal(1, NameOf(match.Opponent));

        CameraManager.Current.LeaveOut(match.Opponent, true);
        match.Play(1 / 60.0);
        Assert.Equal(0, NameOf(match.Opponent));
    }

    private static Vector2 ShiftOf(Character player) => player.ui!.nametag!.Get<Sideline.Place>()!.Shift;

    private static float NameOf(Character player) => player.ui!.nametag!.Get<Sideline.Place>()!.Opacity;
}
