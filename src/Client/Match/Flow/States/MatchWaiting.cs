using Sideline;

namespace Zanra;

/// <summary>Everybody is there, and nothing happens yet.</summary>
public sealed class MatchWaiting : GameBehaviour
{
    public override ID gameBehavID => ID.MatchWaiting;

    protected override void OnDisabled()
    {
        if (GameManager.Instance?.state.behaviour == ID.Opening)
        {
            EnableControls();
        }
    }
}
