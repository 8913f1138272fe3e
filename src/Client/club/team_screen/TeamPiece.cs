using Zel.Engine;

namespace Zel.Club;

/// <summary>A piece of the team screen that follows the sides.</summary>
public abstract class TeamPiece(TeamManager screen) : Component
{
    protected TeamManager teamManager { get; } = screen;

    /// <summary>The sides are there; <see cref="Show"/> follows at once.</summary>
    protected virtual void Begin()
    {
    }

    /// <summary>Shows everything as it is now.</summary>
    protected virtual void Show()
    {
    }

    protected override void OnCreate()
    {
        teamManager.OnLoadingScreenDestoryed += Begin;
        teamManager.Changed += Show;
    }
}
