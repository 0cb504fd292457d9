using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Draws simple bodies; they are few, and only there while something is being made.</summary>
internal static class PrimitiveDrawing
{
    private const int Sides = 16;

    public static void Draw(List<Primitive> primitives)
    {
        foreach (Primitive primitive in primitives)
        {
            Rlgl.PushMatrix();
            Rlgl.MultMatrixf(Matrix4x4.Transpose(primitive.Transform.Matrix));
            DrawShape(primitive.Type, primitive.Color.ToRaylib());
            Rlgl.PopMatrix();
        }
    }

    private static void DrawShape(PrimitiveType type, Raylib_cs.Color color)
    {
        switch (type)
        {
            case PrimitiveType.Sphere:
                Raylib.DrawSphereEx(Vector3.Zero, 0.5f, Sides, Sides, color);
                break;
            case PrimitiveType.Cylinder:
                Raylib.DrawCylinder(-Vector3.UnitY, 0.5f, 0.5f, 2, Sides, color);
                break;
            case PrimitiveType.Cube:
                Raylib.DrawCubeV(Vector3.Zero, Vector3.One, color);
                break;
            default:
                Raylib.DrawCapsule(new Vector3(0, -0.5f, 0), new Vector3(0, 0.5f, 0), 0.5f, Sides, Sides, color);
                break;
        }
    }
}
