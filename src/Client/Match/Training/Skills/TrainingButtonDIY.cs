using System.Collections;
using Sideline;
using Zanra;

/// <summary>Opens the editor of the on-screen controls in the middle of a training.</summary>
public sealed class TrainingButtonDIY : Component
{
    private CompositionSystem? system;

    /// <summary>Seconds for which the editor may be late.</summary>
    private float toleranceTimer = 10;

    public void OnPress() => system?.Show();

    protected override void OnStart()
    {
        Object.Active = GameModeHelper.isTraining;
        if (Object.Active)
        {
            Run(FindEditor());
        }
    }

    private IEnumerator FindEditor()
    {
        while ((system = Scene.Find<CompositionSystem>()) == null && toleranceTimer > 0)
        {
            toleranceTimer -= Time.Delta;
            yield return null;
        }

        system?.Hide();
    }
}
