using Sideline;

namespace Zanra;

/// <summary>For widgets that make their rows from one original.</summary>
internal static class WidgetCopies
{
    /// <summary>Copies a component's whole object, and answers the copy's component.</summary>
    public static T CopyUnder<T>(this T original, SceneObject? parent)
        where T : Component
        => original.Object.Copy(parent).Get<T>()!;
}
