using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class TutorialStepTests : IDisposable
{
    private readonly HeadlessMatch _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.TUTORIAL);

    private static TutorialManager Tutorial => GameManager.Current.tutorialManager!;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_learner_dunks_and_is_free_again()
    {
        Assert.Equal(ID.None, Tutorial.current!.charBehavID);
        Tutorial.UpdateCurrentBehaviour(ID.Dunk);

        new Pupil(_match).Practise(ID.Dunk, () => Tutorial.current!.charBehavID == ID.None, 40);

        Assert.False(Character.user!.input.moveEnable);
    }
}
