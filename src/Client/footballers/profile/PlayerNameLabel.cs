using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Shows whom a detail view is about: footballers' objects bear their names.</summary>
public sealed class PlayerNameLabel : Component
{
    public void UpdatePlayerName(SceneObject player) => Get<Label>()?.Text = player.Name;
}
