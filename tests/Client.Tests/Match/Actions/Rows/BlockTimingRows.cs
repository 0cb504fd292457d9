using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>A blocker who wins every roll gets the ball exactly when he presses in time.</summary>
public sealed class BlockTimingRows : ActionTable<BlockTimingRows>
{
    private const int Dunker = 23;

    protected override Row[] Rows =>
    [
        Against(ID.Shoot, "too early", 0.55f, false),
        Against(ID.Shoot, "just before the release", 0.46f, true),
        Against(ID.Shoot, "at the take-off", 0.32f, true),
        Against(ID.Shoot, "too late", 0.1f, false),
        Against(ID.VimorPhantomShot, "in time", 0.35f, true, Cast.Lantern),
        Against(ID.VimorSideStepBackJumpShot, "in time", 0.35f, true, Cast.Chalk),
        Against(ID.Layup, "too early", 0.58f, false),
        Against(ID.Layup, "early", 0.48f, true),
        Against(ID.Layup, "late", 0.39f, true),
        Against(ID.Layup, "too late", 0.2f, false),
        Against(ID.Dunk, "too early", 0.7f, false),
        Against(ID.Dunk, "in time", 0.52f, true),
        Against(ID.Dunk, "too late", 0.35f, false),
    ];

    /// <summary>The block button is pressed so many seconds before the ball leaves the shooter's hands.</summary>
    private static Row Against(ID shot, string when, float early, bool isBlocked, int shooter = Dunker)
    {
        Row row = new Row(ID.ShotBlock, $"of a {shot}, {when}").BallWith(Rival).OnlyAlone()
            .Do(play => play.User.helper.CreateRune((int)MentorBehaviour.ID.AllShotBlockAbs, 5, 0, 0));
        if (shot == ID.Shoot)
        {
            row.At(Rival, 0, 6).At(User, 0, 7.2f, 180).Press(Rival, Keys.Shoot);
        }
        else if (shooter != Dunker)
        {
            row.Is(Rival, shooter).Has(Rival, shot).At(Rival, 0, 6).Door(Rival, shot, true)
                .When(Rival, shot).Do(play => play.Place(User, play[Rival].state.shootfutureposition.OrZero(), away: -1.1f));
        }
        else
        {
            // Whether a run ends in a layup or in a dunk is rolled, so the shot goes through the door.
            row.Is(Rival, Dunker).At(Rival, 0, 8.6f).At(User, 0.3f, 12.1f, 180).Stick(Rival, Way.ToRim).Wait(0.2)
                .Door(Rival, shot, true).StickAtRest(Rival);
        }

        return row.When(Rival, "ball_out", early).Press(Keys.Shoot).Wait(0.75)
            .Do(play => Assert.Equal(
                isBlocked,
                play.Ball.state.behaviour == BallBehaviour.ID.PHYSICS && play.Ball.lastOwner == play.User));
    }
}
