using Sideline;

namespace Zanra;

/// <summary>Announces who leads in points, rebounds and so on.</summary>
[StandIn("Nobody is announced as the leader in points, rebounds and the like.")]
public partial class UILeadingPlayer : Component
{
    public bool Initialize(List<Character> characters) => true;

    public void Show(GameAnalyzer.LeadPlayerData? data)
    {
    }

    public void Stop()
    {
    }
}
