using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class TutorialTests : IDisposable
{
    private readonly HeadlessMatch _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.TUTORIAL);

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_learner_goes_through_every_step_once_and_in_order()
    {
        Learner learner = new(_match);

        learner.Finish();

        Assert.Equal(
            [ID.Pickup, ID.Shoot, ID.Dunk, ID.DriveinFakeJumpShot, ID.ThreePointFreeThrow, ID.Dribble, ID.Keep],
            learner.Played);
        Assert.InRange(learner.FirstBasket, 0, 40);
    }
}
