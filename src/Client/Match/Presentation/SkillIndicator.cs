using Sideline;

namespace Zanra;

/// <summary>Shows on the floor how far a player's skills reach.</summary>
[StandIn("The reach of skills is not shown on the floor.")]
public partial class SkillIndicator : Component
{
    public bool Initialize(Character character) => false;
}
