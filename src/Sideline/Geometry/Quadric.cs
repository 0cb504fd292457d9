/*
 * Sums up weighted planes so that the squared distance of a point to all of them costs the same
 * however many there are. Quadrics start from one plane or from the default, which is an empty
 * sum, and grow through Add; Error then rates a point and TryFindMinimum looks for the best one.
 */
using System.Numerics;

namespace Sideline;

/// <summary>
/// The sum of squared distances to a set of planes, as a symmetric 4 x 4 matrix. It tells how far a vertex
/// may move before the shape changes.
/// </summary>
internal struct Quadric
{
    private double _xx, _xy, _xz, _xw, _yy, _yz, _yw, _zz, _zw, _ww;

    /// <summary>
    /// The normal must have length 1 and the offset be minus its dot product with a point on the
    /// plane, or Error yields no true distance.
    /// </summary>
    public static Quadric FromPlane(Vector3 normal, double offset, double weight) => new()
    {
        _xx = weight * normal.X * normal.X,
        _xy = weight * normal.X * normal.Y,
        _xz = weight * normal.X * normal.Z,
        _xw = weight * normal.X * offset,
        _yy = weight * normal.Y * normal.Y,
        _yz = weight * normal.Y * normal.Z,
        _yw = weight * normal.Y * offset,
        _zz = weight * normal.Z * normal.Z,
        _zw = weight * normal.Z * offset,
        _ww = weight * offset * offset,
    };

    /// <summary>
    /// Changes this value in place; copy it first to keep the old sum.
    /// </summary>
    public void Add(in Quadric other)
    {
        _xx += other._xx;
        _xy += other._xy;
        _xz += other._xz;
        _xw += other._xw;
        _yy += other._yy;
        _yz += other._yz;
        _yw += other._yw;
        _zz += other._zz;
        _zw += other._zw;
        _ww += other._ww;
    }

    public readonly double Error(Vector3 p)
    {
        double x = p.X;
        double y = p.Y;
        double z = p.Z;
        // For the plane y = 2 with weight 3, a point at y = 5 gives 75 - 60 + 12 = 27, which is 3
        // times 3 squared.
        return _xx * x * x + 2 * _xy * x * y + 2 * _xz * x * z + 2 * _xw * x
            + _yy * y * y + 2 * _yz * y * z + 2 * _yw * y
            + _zz * z * z + 2 * _zw * z + _ww;
    }

    /// <summary>The point with the least error (Cramer's rule); false where the surface is flat.</summary>
    public readonly bool TryFindMinimum(out Vector3 point)
    {
        double minorX = _yy * _zz - _yz * _yz;
        double minorY = _xy * _zz - _yz * _xz;
        double minorZ = _xy * _yz - _yy * _xz;
        double determinant = _xx * minorX - _xy * minorY + _xz * minorZ;
        // Planes that are all parallel to one line leave the point free to slide along it, so the
        // determinant is about zero and no single minimum exists.
        if (Math.Abs(determinant) <= 1e-18)
        {
            point = default;
            return false;
        }

        double x = -(_xw * minorX - _xy * (_yw * _zz - _yz * _zw) + _xz * (_yw * _yz - _yy * _zw)) / determinant;
        double y = -(_xx * (_yw * _zz - _yz * _zw) - _xw * minorY + _xz * (_xy * _zw - _yw * _xz)) / determinant;
        double z = -(_xx * (_yy * _zw - _yw * _yz) - _xy * (_xy * _zw - _yw * _xz) + _xw * minorZ) / determinant;
        point = new Vector3((float)x, (float)y, (float)z);
        return true;
    }
}
