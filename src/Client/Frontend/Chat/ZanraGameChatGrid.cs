using System.Numerics;
using Sideline;

/// <summary>A column of rows of any height, which grows at its end.</summary>
[Patchable]
public sealed class ZanraGameChatGrid : Component
{
    /// <summary>The rows, from the top.</summary>
    public List<PlaceRect> childList = [];

    /// <summary>The last row before those that were added last; -1 if there was none.</summary>
    public int StartIndex;

    /// <summary>The lower end of the column: 0, or less the longer it is.</summary>
    public float MaxHeight;

    /// <summary>By how much the last rows have lowered it.</summary>
    public float newAddHeight;

    /// <summary>The gap above each row.</summary>
    public float space;

    public void Add(SceneObject row)
    {
        row.MoveUnder(Object);
        row.Transform.LocalPosition = new Vector3(0, MaxHeight - space, 0);
        row.Transform.LocalScale = Vector3.One;
        PlaceRect place = PlaceRect.Of(row);
        childList.Add(place);
        MaxHeight -= place.Size.Y + space;
        SetHeight(place);
    }

    public void Add(List<SceneObject> rows)
    {
        float before = MaxHeight;
        StartIndex = childList.Count - 1;
        rows.ForEach(Add);
        newAddHeight = MaxHeight - before;
    }

    /// <summary>Makes the column as long as its rows.</summary>
    public void SetHeight(PlaceRect row) => Get<Place>()?.Height = new Extent(0, -MaxHeight);

    /// <summary>Takes all rows away, for another conversation.</summary>
    public void Clear()
    {
        childList.ForEach(row => row.Object.DestroyNow());
        childList.Clear();
        MaxHeight = 0;
        Get<Place>()?.Height = default;
    }
}
