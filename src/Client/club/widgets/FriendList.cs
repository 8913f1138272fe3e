using Zel.Engine;

namespace Zel.Club;

/// <summary>Plays the first music of the game while friends are listed.</summary>
public sealed class FriendList : Component
{
    protected override void OnStart()
    {
        if (Sound.IsSoundLoad) Sound.PlayBgm(0);
    }
}

public sealed class FriendListItem : Component
{
    public new string Name { get; set; } = "";
}

/// <summary>Begins a list with one friend's banner.</summary>
public sealed class FriendScrollList(ScrollList list, Func<SceneObject> friendBanner) : Component
{
    protected override void OnStart() => list.InsertItem(Piece.Place(0, 2, friendBanner(), -1));
}
