using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>Shows the year of a footballer on the label of its object.</summary>
public sealed class PlayerYearLabel : Component
{
    public void UpdatePlayerYear(Player player) => Get<Label>()!.Text = player.PlayingYear;
}
