/*
 * Writes the object tree of one model as XML text: animator and trunk first, then the nested
 * bones, then the body with its figure and looks.
 */
using System.Xml.Linq;

namespace Sideline.ContentBuilder;

/// <summary>
/// The scene objects of a character's model: its bones, the place of the ball, and the figure that is seen.
/// </summary>
internal static class ModelObjects
{
    /// <summary>
    /// Skeleton and figure come from mesh, name and looks from paths, so several models can share
    /// one mesh.
    /// </summary>
    public static string Write(ModelPaths paths, ModelPaths mesh, float girth)
    {
        XElement root = New(paths.Name,
            new XElement("Animator", new XAttribute("Skeleton", mesh.Skeleton), new XAttribute("Watched", "Ball")),
            new XElement("Trunk", new XAttribute("Width", MathF.Round(Trunk.UsualWidth * girth, 2))));
        foreach (string path in BoneNames.AllObjects)
        {
            XElement parent = root;
            // Walks down from the root and creates only missing objects, so paths with a common
            // beginning share their parents.
            foreach (string name in path.Split('/'))
            {
                // The name is present because every Object here is made by New.
                XElement? next = parent.Elements("Object")
                    .FirstOrDefault(child => child.Attribute("name")!.Value == name);
                if (next is null)
                {
                    next = New(name);
                    parent.Add(next);
                }

                parent = next;
            }
        }

        root.Add(New(
            "Body",
            new XElement("Figure", new XAttribute("Model", mesh.Figure), new XAttribute("Look", paths.Look("home"))),
            new XElement(
                "TeamJersey", new XAttribute("Home", paths.Look("home")), new XAttribute("Away", paths.Look("away")))));
        return root.ToString();
    }

    private static XElement New(string name, params object[] content)
        => new("Object", new XAttribute("name", name), content);
}
