/*
 * Tells a KnownFacts of the same fake and the same loss of the ball in both orders and expects the
 * same FakesLeft at the end. Each round gives the ball back to the opponent and starts with a new
 * KnownFacts; only the moment at which Lose is called differs.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Machines hear of a player and of the ball in different orders, and must know the same in the end.</summary>
public sealed class KnownFactsTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public void Dispose() => _match.Dispose();

    [Fact]
    public void Who_loses_the_ball_during_a_fake_has_all_his_fakes_again()
    {
        _match.SkipOpening();
        foreach (bool isLossFirst in (bool[])[false, true])
        {
            _match.GiveBall(_match.Opponent);
            KnownFacts facts = new(_match.Opponent);
            facts.Note(ID.Shoot, "jumpshot");
            if (isLossFirst)
            {
                Lose();
            }

            facts.Note(ID.Keep, "keep");
            // A Shoot followed by Keep costs one fake, unless the loss was noted before the Keep.
            Assert.Equal(isLossFirst ? Shoot.FAKE_COUNT : Shoot.FAKE_COUNT - 1, facts.FakesLeft);
            if (!isLossFirst)
            {
                Lose();
            }

            Assert.Equal(Shoot.FAKE_COUNT, facts.FakesLeft);

            void Lose()
            {
                _match.GiveBall(_match.User);
                facts.NoteBall(isHis: false);
            }
        }
    }
}
