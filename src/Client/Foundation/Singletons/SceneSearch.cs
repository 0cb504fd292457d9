using Sideline;

/// <summary>Where the scenes keep their managers.</summary>
internal static class SceneSearch
{
    /// <summary>
    /// The first active component of a type; else one that rests under the object that holds the managers, the one
    /// that holds the screens, or the first canvas.
    /// </summary>
    public static T? Find<T>()
        where T : Component
        => Scene.Find<T>() ?? FindBelow<T>("GameManager") ?? FindBelow<T>("UI")
            ?? Scene.Find<Canvas>()?.Object.GetInChildren<T>(inactiveToo: true);

    private static T? FindBelow<T>(string name)
        where T : Component
        => Scene.Find(name)?.GetInChildren<T>(inactiveToo: true);
}
