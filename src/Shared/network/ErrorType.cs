namespace Zel.Network;

/// <summary>What kind of failure a finished request had, which chooses the standard dialog.</summary>
public enum ErrorType
{
    Non = 0,
    Connect = 1,
    Etc = 2,
    Maintainance = 3,
    Session = 4,
}
