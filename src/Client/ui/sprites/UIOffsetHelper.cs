using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Shifts its object along one axis by a game constant, and goes.</summary>
public sealed class UIOffsetHelper : Component
{
    public enum TYPE
    {
        X,
        Y,
        Z,
    }

    public string CONSTANT_KEY { get; set; } = "";

    public TYPE type { get; set; }

    protected override void OnStart()
    {
        if (GameConstantDataManager.GetConstantData(CONSTANT_KEY) is { } constant)
        {
            var way = Vector3.Zero;
            way[(int)type] = constant.floatValue;
            Object.LocalPosition += way;
        }
        Remove();
    }
}
