/*
 * Scores a basket in a headless 3v3 match, films the scorer with one camera shot and checks frame
 * by frame that he can be seen. Each place in s_places gets a match of its own, while the theory
 * supplies the shot. Hides answers whether another player's body blocks the line from the camera
 * to a point on him. A second theory leaves a team mate out of the picture and brings him back, to
 * see which of his effects return.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>How a scorer is shown while he celebrates.</summary>
public sealed class CelebrationTests
{
    /// <summary>
    /// Serves two purposes: the highest point of the scorer that must be in the picture, and the
    /// height below which another body blocks the view.
    /// </summary>
    private const float Tall = 1.9f;
    private const float Thick = 0.25f;

    private static readonly (float X, float Z)[] s_places = [(2, 4), (-7, 5), (0, 10.4f)];

    public static TheoryData<AutoCam.Shot> Shots => [.. Enum.GetValues<AutoCam.Shot>()];

    [Theory]
    [MemberData(nameof(Shots))]
    public void The_scorer_is_seen_throughout_every_shot(AutoCam.Shot shot)
    {
        foreach ((float x, float z) in s_places)
        {
            using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
            match.SkipOpening();
            CameraManager cameras = CameraManager.Current;
            match.Begin(match.User);
            match.Place(match.User, x, z);
            match.Throw(
                match.User,
                goalIn: true,
                match.User.IsThreePoint() ? CharacterBehaviour.ID.Shoot : CharacterBehaviour.ID.Dunk);
            match.PlayUntil(() => match.User.state.behaviour == CharacterBehaviour.ID.Ceremony, 5);
            cameras.StartChangeCamera(true, $"{shot}", match.User.Transform, 4);
            match.Play(0);

            int frames = 0;
            // Runs until the camera itself stops filming the scorer, at 60 steps a second. If
            // filming never began, no check inside would run, which is why the count must exceed
            // 60 afterwards, that is, more than a second.
            for (; cameras.IsFilmingScorer; frames++)
            {
                string where = $"{frames} frames after his basket from ({x}, {z})";
                Assert.Equal($"{shot}", cameras.autoCam!.m_animator!.CurrentState().Name);
                foreach (float height in new[] { 0.1f, 1, Tall })
                {
                    Vector3 part = match.User.position + new Vector3(0, height, 0);
                    Vector3 seen = Camera.Main!.ToViewport(part);
                    // A positive Z means in front of the camera. The feet, at 0.1 m, need only be
                    // in the picture; the points at 1 m and 1.9 m must also be unobstructed.
                    Assert.True(
                        seen.Z > 0 && seen.X is > 0.15f and < 0.85f && seen.Y is > 0 and < 1,
                        $"What is {height} m above his feet is out of the picture, at {seen}, {where}.");
                    Assert.False(
                        height >= 1 && Character.GetAll().Exists(other => other != match.User && Hides(other, part)),
                        $"Somebody stands before him {where}.");
                }

                match.Play(1 / 60.0);
            }

            Assert.True(frames > 60, $"He is shown for {frames} frames.");
            Assert.True(Stage.Current.basketballNet!.Get<Figure>()!.Enabled);
        }
    }

    /// <summary>One that is worn all match, one that lasts, and one that is over in a moment.</summary>
    [Theory]
    [InlineData("fx_item_stars", true)]
    [InlineData("fx_vimor_guard", true)]
    [InlineData("fx_steal", false)]
    public void Who_is_left_out_of_the_picture_takes_his_effects_along(string effect, bool lasts)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3);
        match.Begin(match.User);
        Character left = match.Mate;
        CameraManager.Current.LeaveOut(left, false);
        left.effect.Play(effect);
        Assert.True(left.effect.IsPlaying(effect));

        CameraManager.Current.LeaveOut(left, true);
        Assert.False(left.effect.IsPlaying(effect));
        // Asked for again during his absence, the effect must stay off; on his return only a
        // lasting one is playing.
        left.effect.Play(effect);
        Assert.False(left.effect.IsPlaying(effect));

        CameraManager.Current.LeaveOut(left, false);
        Assert.Equal(lasts, left.effect.IsPlaying(effect));
    }

    /// <summary>Whether a player who is drawn stands between the camera and a point.</summary>
    private static bool Hides(Character player, Vector3 point)
    {
        Vector3 eye = Camera.Main!.Transform.Position;
        // Samples the line of sight every 2 percent, leaving out both ends. From 10 m away the
        // samples lie 0.2 m apart, finer than the 0.5 m width of a body. A player who isn't drawn
        // ends the loop at once and hides nothing.
        for (float share = 0.02f; share < 1 && player.isDrawn; share += 0.02f)
        {
            Vector3 way = Vector3.Lerp(eye, point, share) - player.position;
            // The offset is measured from the player's feet, so he counts as an upright cylinder
            // 1.9 m high with a radius of 0.25 m.
            if (way.Y < Tall && way.YZero().Length() < Thick)
            {
                return true;
            }
        }

        return false;
    }
}
