using Sideline;

namespace Zanra;

/// <summary>Shows which of the user's mentors are at work.</summary>
[StandIn("Mentors at work are not shown.")]
public partial class UIMentorActivation : Component
{
    public void SetActive(int id, bool value)
    {
    }
}
