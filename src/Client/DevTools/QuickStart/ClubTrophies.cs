using Sideline;

namespace Zanra;

/// <summary>Hands the players of a quick start a trophy each, which brings their cheerleaders along.</summary>
public sealed class ClubTrophies : Component
{
    /// <summary>Rows of the NPC list, in the order of the players.</summary>
    public List<uint> trophies = [];

    /// <summary>By now the quick start has written down who plays.</summary>
    protected override void OnLateFrame()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        foreach ((ZanraLobby2Game.CharacterInfo player, uint trophy) in match.characters.Zip(trophies))
        {
            (player.guildName, player.team_trophy) = ("Night Owls", trophy);
        }

        match.Save();
        Enabled = false;
    }
}
