using Sideline;

/// <summary>A chapter, a stage or a reward for stars on the story's screen.</summary>
public sealed class StoryTile : Component
{
    public Label Name = null!;
    public Label Line = null!;
    public SceneObject Picked = null!;

    /// <summary>Covers what is out of reach.</summary>
    public SceneObject Lock = null!;

    /// <summary>The rival on a stage's tile.</summary>
    public CharacterFigure? Bust;

    private Action<StoryTile>? _pick;

    public void Show(string name, string line, bool isPicked, bool isLocked, Action<StoryTile> pick)
        => (Name.Text, Line.Text, Picked.Active, Lock.Active, _pick) = (name, line, isPicked, isLocked, pick);

    /// <summary>It was clicked.</summary>
    public void Pick() => _pick?.Invoke(this);
}
