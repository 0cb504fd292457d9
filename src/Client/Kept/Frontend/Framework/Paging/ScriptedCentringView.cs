using Sideline;

/// <summary>A centring view that a script fills. Its children are copies of one object, numbered from 0.</summary>
public abstract class ScriptedCentringView : CentringView
{
    /// <summary>How many children are shown.</summary>
    public int totalPage { get; private set; }

    /// <summary>Brings a child to the middle, gliding or at once.</summary>
    public abstract void ChangePage(int page, bool anim);

    public void OnNextPage()
    {
        if (currentPage < totalPage - 1)
        {
            ChangePage(currentPage + 1, anim: true);
        }
    }

    public void OnPrePage()
    {
        if (currentPage > 0)
        {
            ChangePage(currentPage - 1, anim: true);
        }
    }

    /// <summary>Shows so many children and answers them. Missing ones are made, those left over rest.</summary>
    protected SceneObject[] Provide(int count, SceneObject childItem)
    {
        totalPage = count;
        while (content.Object.Children.Length < count)
        {
            childItem.Copy(content.Object);
        }

        SceneObject[] children = Children;
        foreach ((int place, SceneObject child) in children.Index())
        {
            child.Active = place < count;
        }

        return children[..count];
    }
}
