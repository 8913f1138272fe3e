namespace Zel.Engine;

/// <summary>What a clip does at its end: it stops and holds its last pose, or begins again.</summary>
public enum WrapMode
{
    Once,
    Loop
}
