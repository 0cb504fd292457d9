using Sideline;

/// <summary>Puts the court that was chosen around the basket.</summary>
public sealed class CourtChooser : Component
{
    private SceneObject? _court;

    /// <summary>Names the courts as their templates are named.</summary>
    public DropDown Choice = null!;

    /// <summary>What the court is put into.</summary>
    public SceneObject Parent = null!;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        Choice.Changed.Add(Build);
        Build(Choice.Value);
    }

    private void Build(int choice)
    {
        _court?.Destroy();
        string path = $"Assets/ZanraGame/Res/Courts/{Choice.Options[choice]}.template";
        _court = Gallery.Library.Load<Template>(path)!.Copy(Parent);
    }
}
