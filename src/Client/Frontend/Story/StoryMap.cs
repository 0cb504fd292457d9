using Sideline;

/// <summary>Holds the chapters of the map that the story's screen shows.</summary>
public sealed class StoryMap : Component
{
    public int m_MapID = 1;
    public Label? txt_sign;

    [SetByCode]
    public List<Story>? storyList;

    public bool IsEmpty => storyList is null;

    public void SetData(List<Story>? chapters) => storyList = chapters;

    /// <summary>Nothing: the screen shows the chapters.</summary>
    public void UpdateUI()
    {
    }

    /// <inheritdoc cref="UpdateUI"/>
    public void SetUINull()
    {
    }
}
