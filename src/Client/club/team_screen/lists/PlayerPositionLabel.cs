using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>The position plate of a row, by which its footballer is picked up. The list stands still while it is held.</summary>
public sealed class PlayerPositionLabel(TeamManager screen) : TouchButton
{
    private Player thisPlayer => Object.GetInParents<PlayerListItem>()!.m_refPlayer;

    public override void OnPress(Vector3 point)
    {
        base.OnPress(point);
        LetListScroll(false);
        screen.dAndD.Press(thisPlayer, point, isRow: true);
    }

    public override void OnDrag(Vector3 point) => screen.dAndD.Drag(point);

    public override void OnRelease(Vector3 point, bool isOver)
    {
        base.OnRelease(point, isOver: false);
        LetListScroll(true);
        screen.dAndD.Release(point);
    }

    public override void OnTouchLost()
    {
        base.OnTouchLost();
        LetListScroll(true);
        screen.dAndD.CancelChange();
    }

    /// <summary>Only the keyboard comes here.</summary>
    protected override void OnClick() => screen.dAndD.Choose(thisPlayer);

    protected override void OnDisable()
    {
        base.OnDisable();
        if (World.Touches.Held == this && screen.IsAlive) OnTouchLost();
    }

    private void LetListScroll(bool on) => Object.GetInParents<ItemList>()?.touchScroll = on;
}
