using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// A developer's help: a box that stands where the authority sees the player, and another that shows his facing.
/// </content>
public sealed partial class Character
{
    private SceneObject? _serverCharPos;

    public SceneObject serverCharPos
    {
        get
        {
            if (_serverCharPos == null)
            {
                _serverCharPos = CreateServerCharPos();
            }

            return _serverCharPos;
        }
    }

    public SceneObject CreateServerCharPos()
    {
        Color colour = charID switch
        {
            1 => new Color(0, 1, 0),
            2 => new Color(0, 0, 1),
            3 => new Color(1, 0, 0),
            4 => new Color(1, 0.92156863f, 0.015686275f),
            5 => new Color(1, 1, 1),
            6 => new Color(0.5f, 0.5f, 0.5f),
            _ => new Color(0, 0, 0),
        };
        SceneObject marker = new(Object.Name + "_serverCharPos", Object.Parent);
        marker.Transform.Position = position;
        marker.Transform.LocalRotation = Transform.LocalRotation;
        marker.Transform.LocalScale = new Vector3(0.5f);
        marker.Add<Primitive>(box => (box.Type, box.Color) = (PrimitiveType.Cube, colour));
        SceneObject nose = new("Facing", marker);
        nose.Transform.LocalPosition = new Vector3(0, 0, 0.75f);
        nose.Transform.LocalScale = new Vector3(0.5f, 1, 0.5f);
        nose.Add<Primitive>(box => (box.Type, box.Color) = (PrimitiveType.Cube, colour));
        return marker;
    }
}
