using Sideline;

namespace Zanra;

/// <summary>Shows which of the user's mentors are at work. There is no such display yet.</summary>
public partial class UIMentorActivation : Component
{
    public void SetActive(int id, bool value)
    {
    }
}
