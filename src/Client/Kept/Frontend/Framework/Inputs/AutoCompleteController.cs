using Sideline;

/// <summary>Lists the actions whose names hold what a developer has typed into a field.</summary>
public sealed class AutoCompleteController : Component
{
    public InputField? inputField;

    /// <summary>What the suggestions stand in.</summary>
    public Place? parent;

    /// <summary>What is copied for each suggestion.</summary>
    public SceneObject? prefab;

    /// <summary>What is seen while there are suggestions.</summary>
    public SceneObject? scrollView;

    public void OnInputValueChanged(string str)
    {
        Clear();
        Add(Find(str));
    }

    public void Clear()
    {
        while (parent != null && parent.Object.Children is [.., { } entry])
        {
            // Hidden first: it lives to the end of the frame, and may be the one whose click is being handled.
            entry.Active = false;
            entry.MoveUnder(null);
            entry.Destroy();
        }
    }

    /// <summary>The names of the actions that hold a text, in the order of their numbers.</summary>
    public new List<string> Find(string str)
        => [.. Enum.GetNames<Zanra.CharacterBehaviour.ID>()
            .Where(name => name.Contains(str, StringComparison.Ordinal))];

    public void Add(List<string> names)
    {
        if (inputField != null && scrollView != null)
        {
            scrollView.Active = names.Count > 0 && inputField.Text.Length > 0;
        }

        if (prefab == null)
        {
            return;
        }

        foreach (string name in names)
        {
            SceneObject entry = prefab.Copy(parent.OrNull()?.Object);
            entry.Active = true;
            entry.GetInChildren<Label>(inactiveToo: true)?.Text = name;
        }
    }

    protected override void OnCreated() => inputField?.Changed.Add(OnInputValueChanged);
}
