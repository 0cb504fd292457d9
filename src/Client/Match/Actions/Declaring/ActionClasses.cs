namespace Zanra;

/// <summary>Finds classes by the names that actions give them, whatever the letter case.</summary>
/// <typeparam name="T">What the class must derive from.</typeparam>
internal static class ActionClasses<T>
{
    private static readonly Dictionary<string, Type> s_classes = typeof(T).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract && type.Namespace == nameof(Zanra))
        .ToDictionary(type => type.Name, StringComparer.OrdinalIgnoreCase);

    public static Type? Find(string name) => s_classes.GetValueOrDefault(name);
}
