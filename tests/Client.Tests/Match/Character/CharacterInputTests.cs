/*
 * Checks how a CharacterInput turns what is written into it into what is read back: the move
 * vector, the button states, their enable flags and the four pressed directions. The tests put
 * players on the bare floor of Players and give them the type, AI, user or remote, on which the
 * rule in question depends. Most of them read the value straight after writing it; only the timed
 * disabling needs frames, which _players.Run supplies.
 */
using System.Numerics;
using Zanra;

public sealed class CharacterInputTests : IDisposable
{
    private readonly Players _players = new();

    public void Dispose() => _players.Dispose();

    [Fact]
    public void An_ai_moves_in_unit_steps_and_the_user_as_his_stick_says()
    {
        CharacterInput ai = _players.Add(5000, CharacterType.AI_ORIGINAL, 1, Vector3.Zero).input;
        // The height is dropped and the rest scaled to length 1, so (2, 5, 0) reads as (1, 0, 0).
        ai.move = new Vector3(2, 5, 0);
        Assert.Equal(Vector3.UnitX, ai.move);
        ai.move = new Vector3(1, 0, 0.1f);
        Assert.Equal(Vector3.UnitX, ai.move);
        // A Z of 0.1 beside an X of 1 was swallowed above, but 0.2 gets through and is scaled: 0.2
        // / sqrt(1.04) = 0.196.
        ai.move = new Vector3(1, 0, 0.2f);
        Assert.Equal(0.196f, ai.move.Z, 3);
        ai.move = Vector3.Zero;
        Assert.Equal(Vector3.Zero, ai.move);

        CharacterInput user = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero).input;
        user.move = new Vector3(0.3f, 0.2f, 0.4f);
        Assert.Equal(new Vector3(0.3f, 0.2f, 0.4f), user.move);
    }

    [Fact]
    public void A_disabled_button_is_let_go_and_cannot_be_pressed_by_an_ai()
    {
        CharacterInput user = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero).input;
        // Both buttons are down before the flags change, so it is the disabling itself that must
        // let cross go, while circle stays pressed.
        user.circle = user.cross = true;
        user.SetControlEnable(true, true, false, true, true, true);
        Assert.True(user.circle);
        Assert.False(user.cross);

        CharacterInput ai = _players.Add(5000, CharacterType.AI_ORIGINAL, 1, Vector3.Zero).input;
        ai.SetControlEnable(true, false, true, true, true, true);
        ai.circle = true;
        Assert.False(ai.circle);

        CharacterInput replica = _players.Add(2, CharacterType.USER_REMOTE, 1, Vector3.Zero).input;
        // The flags of a remote player do not follow this call.
        replica.SetControlEnable(false, false, false, false, false, false);
        Assert.True(replica.circleEnable);
    }

    [Fact]
    public void A_new_timed_disabling_replaces_the_one_that_runs()
    {
        CharacterInput input = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero).input;
        input.DisableForSeconds(2, false, false, false, false, false, false);
        _players.Run(0.5);
        Assert.False(input.moveEnable);

        input.DisableForSeconds(1, true, false, false, false, false, false);
        // The first disabling had 1.5 seconds left. The buttons come back between 0.9 and 1.1
        // seconds, so only the new duration of 1 counts.
        _players.Run(0.9);
        Assert.True(input.moveEnable);
        Assert.False(input.circleEnable);
        _players.Run(0.2);
        Assert.True(input.circleEnable);

        // A disabling without a duration must not be ended by anything left over from the timed
        // one.
        input.SetControlEnable(true, false, true, true, true, true);
        _players.Run(1);
        Assert.False(input.circleEnable);
    }

    [Theory]
    [InlineData(1, 0, "right")]
    [InlineData(-1, 0, "left")]
    [InlineData(0, 1, "up")]
    [InlineData(0, -1, "down")]
    [InlineData(1, -2, "down")]
    [InlineData(0.3, 0, "")]
    public void The_move_is_pressed_in_one_of_four_directions(float x, float z, string expected)
    {
        CharacterInput input = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero).input;
        input.move = new Vector3(x, 0, z);
        // Joining the four answers exposes a second direction: (1, -2) must give "down", its
        // larger part, and not "rightdown".
        string pressed = (input.IsLeftPressed() ? "left" : "") + (input.IsRightPressed() ? "right" : "")
            + (input.IsUpPressed() ? "up" : "") + (input.IsDownPressed() ? "down" : "");
        Assert.Equal(expected, pressed);
    }
}
