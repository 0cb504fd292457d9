using Sideline;

/// <summary>
/// Turns the pages of the gallery, by a click on a tab or by F1 and the keys after it. The setting GALLERY can name the
/// page to begin with, such as "court".
/// </summary>
public sealed class GalleryPages : Component
{
    /// <summary>What is clicked for each page.</summary>
    public List<Button> Tabs = [];

    /// <summary>The pages, of which one is there at a time.</summary>
    public List<SceneObject> Pages = [];

    /// <summary>Shows one page in place of the others.</summary>
    public void Open(int page)
    {
        for (int i = 0; i < Pages.Count; i++)
        {
            Pages[i].Active = i == page;
            Tabs[i].Style = i == page ? "go" : "row";
            Tabs[i].TextStyle = i == page ? "go" : "label";
        }
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        for (int i = 0; i < Tabs.Count; i++)
        {
            int page = i;
            Tabs[i].Clicked.Add(() => Open(page));
        }

        string wish = Environment.GetEnvironmentVariable(Gallery.Setting) ?? "";
        Open(Math.Max(0, Pages.FindIndex(page => page.Name.Equals(wish, StringComparison.OrdinalIgnoreCase))));
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        for (int i = 0; i < Pages.Count; i++)
        {
            if (Input.WasPressed(Key.F1 + i))
            {
                Open(i);
            }
        }
    }
}
