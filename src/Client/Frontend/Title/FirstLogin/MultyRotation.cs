using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>Stands objects in a level ring, and turns it so that a neighbour of the first comes to its place.</summary>
public class MultyRotation : Component, IMultyRotation
{
    private const float CentreHeight = -4.89f;
    private const float Exact = 0.0001f;

    /// <summary>The ring, beginning with the object in front.</summary>
    public List<SceneObject> rotationList = [];

    public int current_index;

    /// <summary>In metres.</summary>
    public float radius;

    /// <summary>Degrees in a sixtieth of a second.</summary>
    public float speed;

    /// <summary>Where the first slot is, in radians from z toward x.</summary>
    public float offset_angle;

    /// <summary>Whether the slots are spread evenly.</summary>
    public bool isEquation;

    /// <summary>Whether they are else <see cref="placeAngle"/> apart.</summary>
    public bool isFixedAngle;

    /// <summary>In degrees.</summary>
    public float placeAngle;

    public SceneObject center = null!;

    private Vector3 v3_init;
    private bool isFinished = true;

    private float Slot => 360 / rotationList.Count;

    public void AddRot(SceneObject thing) => rotationList.Add(thing);

    public void AddRots(List<SceneObject> things) => rotationList.AddRange(things);

    public void RemoveRot(SceneObject thing) => rotationList.Remove(thing);

    /// <summary>The object at a slot, or none.</summary>
    public SceneObject? GetGameObject(int index) => rotationList.ElementAtOrDefault(index);

    /// <summary>The number of objects.</summary>
    public int GetRotaoinNum() => rotationList.Count;

    /// <summary>Whether it stands still.</summary>
    public bool GetIsFinishRotation() => isFinished;

    /// <inheritdoc/>
    public int GetCurrent() => current_index;

    /// <summary>
    /// Moves the first object to the end of the list, or the last to its beginning. Nothing is seen to move.
    /// </summary>
    public void ChangeSiblingIndex(bool isRight)
        => rotationList = isRight
            ? [.. rotationList[1..], rotationList[0]]
            : [rotationList[^1], .. rotationList[..^1]];

    /// <inheritdoc/>
    public void SetCurrent(int index, bool isRight, Action? before, Action? after)
    {
        if (isFinished && rotationList.Count >= index + current_index)
        {
            Run(Rotaion(GetAngle(0, index, isRight), before, after));
        }
    }

    /// <summary>Puts the ring exactly on its slots after a turn that went a little too far.</summary>
    public void CorrectPlace()
    {
        Vector3 front = rotationList[0].Transform.Position;
        Vector3 apart = Vector3.Abs((v3_init * v3_init) - (front * front));
        if (front.X * v3_init.X > 0 && apart is { X: > Exact, Z: > Exact })
        {
            Playce(Slot, center.Transform.Position);
        }
    }

    /// <summary>Puts the objects on their slots for the first time.</summary>
    protected void InitRotation()
    {
        center.Transform.Position = new Vector3(0, CentreHeight, 0);
        if (isEquation || isFixedAngle)
        {
            Playce(isEquation ? Slot : placeAngle, center.Transform.Position);
        }

        v3_init = rotationList[0].Transform.Position;
        InitRotationAfter();
    }

    /// <summary>Puts the objects so many degrees apart around a point.</summary>
    protected void Playce(float angle, Vector3 centre)
    {
        for (int i = 0; i < rotationList.Count; i++)
        {
            (float sin, float cos) = MathF.SinCos((float.DegreesToRadians(angle) * i) + offset_angle);
            rotationList[i].Transform.Position = centre + (new Vector3(sin, 0, cos) * radius);
        }
    }

    /// <summary>The degrees of a turn by one slot.</summary>
    protected float GetAngle(int index1, int index2, bool isRight) => isRight ? Slot : -Slot;

    /// <summary>A routine that turns the ring by so many degrees, at the same pace on any display.</summary>
    protected IEnumerator Rotaion(float angle, Action? before, Action? after)
    {
        isFinished = false;
        before?.Invoke();
        RotationBefor();
        yield return null;

        for (float left = MathF.Abs(angle); left > 0;)
        {
            float step = MathF.Min(speed * 60 * Time.Delta, left);
            left -= step;
            Quaternion turn = Quaternion.CreateFromAxisAngle(
                Vector3.UnitY, float.DegreesToRadians(-MathF.CopySign(step, angle)));
            Vector3 centre = center.Transform.Position;
            foreach (SceneObject thing in rotationList)
            {
                thing.Transform.Position = centre + Vector3.Transform(thing.Transform.Position - centre, turn);
            }

            RotationRunning();
            yield return null;
        }

        isFinished = true;
        after?.Invoke();
        RotationAfter();
    }

    /// <summary>The objects stand on their slots for the first time.</summary>
    protected virtual void InitRotationAfter()
    {
    }

    /// <summary>A turn begins.</summary>
    protected virtual void RotationBefor()
    {
    }

    /// <summary>A turn has gone a step further.</summary>
    protected virtual void RotationRunning()
    {
    }

    /// <summary>A turn has ended.</summary>
    protected virtual void RotationAfter() => CorrectPlace();
}
