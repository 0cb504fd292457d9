using System.Numerics;
using Sideline;

/// <summary>The column of numbered toggles beside a <see cref="ScrollViewPage"/>.</summary>
public sealed class PageMgr : Component
{
    private const float Step = 26;

    /// <summary>Holds the toggles, and has their group.</summary>
    public SceneObject grid = null!;

    /// <summary>What the toggles are copies of: it has a <see cref="PageItem"/> and a label.</summary>
    public Toggle toggle = null!;

    /// <summary>An arrow that follows the end of the column.</summary>
    public SceneObject downArrowObj = null!;

    /// <summary>The toggles that are shown.</summary>
    public List<Toggle> toggleList { get; private set; } = [];

    /// <summary>Shows so many toggles.</summary>
    public void UpdateToggle(int len)
    {
        List<Toggle> all = grid.GetAllInChildren<Toggle>(inactiveToo: true);
        while (all.Count < len)
        {
            all.Add(Template.Of(toggle.Object).Copy<Toggle>(grid, made =>
            {
                made.Transform.Reset();
                (made.IsOn, made.Group) = (false, grid.Get<ToggleGroup>());
            }));
        }

        foreach ((int index, Toggle each) in all.Index())
        {
            each.Object.Active = index < len;
            each.Transform.LocalPosition = new Vector3(12.5f, (-Step * index) - 16, 0);
            each.Object.GetAllInChildren<Label>(inactiveToo: true).ForEach(label => label.Text = $"{index + 1}");
            each.Get<PageItem>()?.index = index;
        }

        toggleList = all[..len];
        downArrowObj.Transform.LocalPosition = new Vector3(0, 142 - (Step * (len - 1)), 0);
    }

    /// <inheritdoc/>
    protected override void OnCreated() => toggle.Object.Active = false;
}
