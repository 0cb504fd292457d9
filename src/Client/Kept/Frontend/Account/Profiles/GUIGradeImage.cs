using System.Numerics;
using Sideline;

/// <summary>Shows so many of its images in a row.</summary>
public sealed class GUIGradeImage : Component
{
    /// <summary>The row begins at its object, else it lies around it.</summary>
    public bool isLeft;

    /// <summary>The gap between two images.</summary>
    public float offset = 10;

    /// <summary>How many are shown at first.</summary>
    public int dCount;

    public List<Widget> imageList { get; } = [];

    public void Collect()
    {
        if (imageList.Count == 0)
        {
            imageList.AddRange(Object.GetAllInChildren<Widget>(inactiveToo: true));
            SetCount(0);
        }
    }

    /// <summary>An image is as wide as its scale says.</summary>
    public void SetCount(int count)
    {
        Collect();
        float width = imageList.FirstOrDefault()?.Transform.LocalScale.X ?? 0;
        float total = (count * width) + (Math.Max(count - 1, 0) * offset);
        float x = isLeft ? 0 : (width / 2) - (total / 2);
        foreach ((int place, Widget image) in imageList.Index())
        {
            image.Object.Active = place < count;
            image.Transform.LocalPosition = new Vector3(x, 0, 0);
            x += width + offset;
        }
    }

    protected override void OnCreated()
    {
        Collect();
        if (dCount != 0)
        {
            SetCount(dCount);
        }
    }
}
