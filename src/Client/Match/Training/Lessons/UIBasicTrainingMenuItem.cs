using Sideline;

namespace Zanra;

/// <summary>One lesson in the menu. A finger on it does not steer.</summary>
public sealed partial class UIBasicTrainingMenuItem : Component
{
    public Button button = null!;
    public Label title = null!;

    /// <summary>The lesson has been passed.</summary>
    public SceneObject complete = null!;

    /// <summary>This one should come next.</summary>
    public SceneObject arrowRoot = null!;

    /// <summary>The lesson's place in its group.</summary>
    public int index { get; private set; }

    public void CreateItem(BasicTrainingBehaviour lesson, int place)
    {
        button.Clicked.Add(lesson.OnCurrentBehaviourChanged);
        title.Text = Localization.Localize(lesson.menuItemKey);
        index = place;
        complete.Active = arrowRoot.Active = false;
    }

    public void UpdateProgress(bool isCleared) => complete.Active = isCleared;
}
