using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A row of arrows on the floor from its own object to another, one for each whole metre.</summary>
public sealed class LineMachine : Component
{
    /// <summary>What each arrow is a copy of.</summary>
    public SceneObject? arrow;

    /// <summary>Carries the arrows, and is turned to the target.</summary>
    public SceneObject? line;

    /// <summary>What the line points at. Set it before the line's object is activated.</summary>
    public SceneObject? target;

    private readonly List<SceneObject> lineList = [];
    private Character? character;
    private Character? targetCharacter;

    protected override void OnCreated()
    {
        character = Object.GetInParents<Character>();
        if (arrow != null)
        {
            arrow.Active = false;
        }
    }

    protected override void OnEnabled()
    {
        target = GameModeHelper.isTutorial ? Character.user?.Object : target ?? Object;
        targetCharacter = target?.Get<Character>();
        Aim();
    }

    protected override void OnDisabled() => target = null;

    protected override void OnFrame()
    {
        int count = target == null ? 0 : (int)Vector3.Distance(Transform.Position, target.Transform.Position);
        while (arrow != null && lineList.Count < count)
        {
            SceneObject added = arrow.Copy(line);
            bool pointsBack = character != null && targetCharacter != Character.user;
            added.Transform.LocalPosition = new Vector3(0, 0.1f, lineList.Count + 0.5f);
            added.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, pointsBack ? MathF.PI : 0);
            lineList.Add(added);
        }

        for (int i = 0; i < lineList.Count; i++)
        {
            lineList[i].Active = i < count;
        }

        Aim();
    }

    private void Aim()
    {
        if (line != null && target != null)
        {
            float yaw = VectorEx.Yaw(target.Transform.Position - line.Transform.Position);
            line.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(yaw));
        }
    }
}
