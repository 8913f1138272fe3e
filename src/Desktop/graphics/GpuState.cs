using Raylib_cs;

namespace Zel.Desktop;

internal enum Blending
{
    /// <summary>Replaces what lies below.</summary>
    None,
    /// <summary>Lies over it; colours are multiplied with their alpha already.</summary>
    Over,
    /// <summary>Writes depth only.</summary>
    Invisible,
}

/// <summary>The switches of the graphics card, each thrown only when it changes.</summary>
internal sealed class GpuState
{
    private const int Front = 0, Back = 1;

    private Blending? blending;
    private bool? writesDepth, culls, isMirrored;
    private uint texture;
    private GpuProgram? program;

    /// <summary>Draw calls since the frame began.</summary>
    public int Draws { get; set; }

    /// <summary>Begins a frame: others may have thrown switches.</summary>
    public void Begin()
    {
        Draws = 0;
        (blending, writesDepth, culls, isMirrored) = (null, null, null, null);
        Mix(BlendMode.AlphaPremultiply);
    }

    /// <summary>How <see cref="Blending.Over"/> mixes colours. The library drops texture and program on the way.</summary>
    public void Mix(BlendMode mode)
    {
        Rlgl.SetBlendMode(mode);
        (texture, program) = (0, null);
    }

    public void Set(Blending value, bool writesDepth)
    {
        if (blending != value)
        {
            var isVisible = value != Blending.Invisible;
            Rlgl.ColorMask(isVisible, isVisible, isVisible, isVisible);
            if (value == Blending.Over) Rlgl.EnableColorBlend();
            else Rlgl.DisableColorBlend();
            blending = value;
        }
        if (this.writesDepth == writesDepth) return;
        if (writesDepth) Rlgl.EnableDepthMask();
        else Rlgl.DisableDepthMask();
        this.writesDepth = writesDepth;
    }

    /// <summary>Draws only the fronts of triangles, also of those that a mirrored object turns round.</summary>
    public void CullBacks(bool value, bool isMirrored = false)
    {
        if (culls != value)
        {
            if (value) Rlgl.EnableBackfaceCulling();
            else Rlgl.DisableBackfaceCulling();
            culls = value;
        }
        if (this.isMirrored == isMirrored) return;
        Rlgl.SetCullFace(isMirrored ? Front : Back);
        this.isMirrored = isMirrored;
    }

    public void Use(uint value)
    {
        if (texture == value) return;
        Rlgl.EnableTexture(value);
        texture = value;
    }

    public void Use(GpuProgram value)
    {
        if (program == value) return;
        value.Use();
        program = value;
    }
}
