using System.Collections;
using Sideline;
using Zanra;

/// <summary>Goes along into a match, and lays the workshop's buttons over it.</summary>
public sealed class WorkshopStart : Component
{
    public Template workshop = null!;

    protected override void OnStart()
    {
        Object.Persist();
        Run(Open());
    }

    private IEnumerator Open()
    {
        yield return Wait.Until(() => GameManager.Instance?.state.behaviour == GameBehaviour.ID.Playing);
        workshop.Copy(GameManager.Current.ui.Object);
        Object.Destroy();
    }
}
