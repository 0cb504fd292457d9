using Sideline;

/// <summary>Moves parts of the interface about.</summary>
public static class GameUtility
{
    /// <summary>Gives a part another parent, in which it has the same place and size as in the old one.</summary>
    public static void AddChildToParent(Transform parent, Transform child) => child.Object.MoveUnder(parent.Object);
}
