using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>What lies on the floor below a player and follows him.</summary>
public partial class UIObject : Component
{
    public Character? character;
    [SetByCode] public Transform transform = null!;

    /// <summary>The sign that the player's special move is ready.</summary>
    public SceneObject? vimorAlarm { get => field.OrNull(); set; }

    protected override void OnCreated()
    {
        transform = Transform;
        if (character == null)
        {
            Object.Active = false;
        }

        vimorAlarm?.Active = false;
    }

    protected override void OnFrame()
    {
        if (character != null)
        {
            Vector3 place = character.position;
            transform.Position = place with { Y = 0 };
        }
    }
}
