using System.Reflection;
using System.Xml.Linq;

namespace Sideline;

/// <summary>Sees to it that a template declares the tweens that its components restart.</summary>
internal static class TweenCheck
{
    public static void Run(ObjectNode root, MistakeList mistakes)
    {
        foreach (ObjectNode node in root.SelfAndBelow())
        {
            foreach (ComponentNode component in node.Components)
            {
                foreach (string id in component.Type.GetCustomAttribute<NeedsTweensAttribute>()?.Ids ?? [])
                {
                    int count = root.SelfAndBelow().SelectMany(below => below.Components).Count(each => Is(each, id));
                    if (count != 1)
                    {
                        mistakes.Add(
                            component.File,
                            component.Source,
                            $"{component.Type.Name} needs one <NamedTween Id=\"{id}\"/> in its template, not {count}.");
                    }
                }
            }
        }
    }

    private static bool Is(ComponentNode component, string id)
        => component.Type == typeof(NamedTween)
            && component.Settings.GetValueOrDefault(nameof(NamedTween.Id))?.Source is XAttribute written
            && written.Value == id;
}
