/*
 * Keeps the ranked player it was last given in data, and has Person draw name, icon, frame, level
 * and stage.
 */
using Sideline;

/// <summary>Somebody in the ranking by coins.</summary>
public sealed class RankHeroSlot : Component
{
    public PersonView Person = null!;

    public GameRankUser? data { get; private set; }

    public void SetData(GameRankUser player)
    {
        data = player;
        Person.Show(player.name, player.iconid, player.frame, player.level, player.stage);
    }
}
