using System.Collections;
using Sideline;
using Zanra;

/// <summary>Goes along into the match, and lays the workshop's buttons over it each time that it is played.</summary>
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
        SceneObject? open = null;
        while (true)
        {
            yield return Wait.Until(
                () => open == null && GameManager.Instance?.state.behaviour == GameBehaviour.ID.Playing);
            open = workshop.Copy(GameManager.Current.ui.Object);
        }
    }
}
