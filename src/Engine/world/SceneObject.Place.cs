using System.Numerics;

namespace Zel.Engine;

/// <summary>Where the object is. Matrices take row vectors: local x parent x ... x root.</summary>
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 matrix;
    private bool matrixIsValid;
    private int placeVersion;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value) return;
            localPosition = value;
            PlaceChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value) return;
            localRotation = value;
            PlaceChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            PlaceChanged();
        }
    }

    /// <summary>The local rotation as degrees about x, y and z, applied in the order z, x, y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>The place in the world.</summary>
    public Vector3 Position
    {
        get => Parent is null ? localPosition : ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>The scale in the world; exact while no ancestor is both turned and unevenly scaled.</summary>
    public Vector3 Scale
    {
        get => Parent is null ? localScale : Parent.Scale * localScale;
        set
        {
            var above = Parent?.Scale ?? Vector3.One;
            LocalScale = new(Divide(value.X, above.X), Divide(value.Y, above.Y), Divide(value.Z, above.Z));
            static float Divide(float a, float b) => b == 0 ? 0 : a / b;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            if (!matrixIsValid)
            {
                matrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
                matrix.Translation = localPosition;
                if (Parent is not null) matrix *= Parent.ToWorld;
                matrixIsValid = true;
            }
            return ref matrix;
        }
    }

    /// <summary>Rises when the object or an ancestor has moved, so that others can tell without comparing matrices.</summary>
    public int PlaceVersion
    {
        get
        {
            _ = ToWorld;
            return placeVersion;
        }
    }

    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(worldPoint, inverse) : Vector3.Zero;

    public Vector3 FromLocal(Vector3 localPoint) => Vector3.Transform(localPoint, ToWorld);

    /// <summary>Turns the object so that its z axis points at a place.</summary>
    public void LookAt(Vector3 target)
    {
        var way = target - Position;
        if (way.LengthSquared() < 1e-12f) return;
        Rotation = Angles.Looking(way);
    }

    private void PlaceChanged()
    {
        // A valid matrix needs valid ones above it, so nothing below this object holds one either: long lists scroll for free.
        if (!matrixIsValid) return;
        placeVersion++;
        matrixIsValid = false;
        foreach (var child in children) child.PlaceChanged();
    }
}
