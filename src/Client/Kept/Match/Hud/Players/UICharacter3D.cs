using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Shows one of several models within the interface.</summary>
public partial class UICharacter3D : Component
{
    public Vector3 modelPosition = new(0, -250, -150);
    public Vector3 modelScale = new(250);

    /// <summary>Degrees about x, y and z.</summary>
    public Vector3 modelRotation = new(0, 180, 0);

    public List<SceneObject> modelList = [];
    [SetByCode] public SceneObject root = null!;

    public void ResetModelSelect() => OnSelect(-1);

    /// <summary>Shows one model alone; none for a place outside the list.</summary>
    public void OnSelect(int index)
    {
        for (int i = 0; i < modelList.Count; i++)
        {
            modelList[i].Active = i == index;
        }
    }

    protected override void OnCreated()
    {
        root = new SceneObject("3dTransform", Object);
        root.Transform.LocalPosition = modelPosition;
        root.Transform.LocalScale = modelScale;
        root.Transform.LocalAngles = modelRotation;
        foreach (Transform each in Object.GetAllInChildren<Transform>(inactiveToo: true))
        {
            each.Object.Layer = Layer.Named("UI");
        }
    }
}
