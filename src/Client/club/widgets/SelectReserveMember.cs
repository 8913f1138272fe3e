/*
 * Puts one row into the list per call, without checking whether the player already has one.
 */
using Zel.Engine;

namespace Zel.Club;

/// <summary>Lists reserves by their names alone.</summary>
public sealed class SelectReserveMember(ScrollList list) : Component
{
    public void AddReserveMember(SceneObject player) =>
        list.InsertItem(new(player.Name) { Components = { new LabelListItem { Text = player.Name } } });
}
