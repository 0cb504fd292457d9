using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLFeature;

/// <summary>The match for the side that has the ball.</summary>
public sealed class TeamAttackExtractor(int team, int playerCount) : IExtractor(playerCount)
{
    private readonly List<Character> _players = [];

    public int Team => team;

    protected override void Describe(float energy)
    {
        Character? holder = Ball.Current.owner;
        foreach (Character attacker in Fill(_players, team))
        {
            AddBody(attacker);
            AddPosition(attacker);
            Add(attacker == holder);
            AddShotChance(attacker);
            Add(attacker.IsThreePoint());
            Add(attacker.state.behaviour == ID.OffenceScreen);
        }

        foreach (Character defender in Fill(_players, 1 - team))
        {
            AddBody(defender);
            Add(GetCanSteal(defender));
        }

        Add(holder != null && GetCannotDribble(holder));
        Add(GetAttackRemainTime() / SoloClock);
        AddBall();
        AddGameState();
        AddRandom();
    }
}
