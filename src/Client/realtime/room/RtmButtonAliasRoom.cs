using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The room's two buttons. The main one is what the player should do next: his line-up, and then the host's start.</summary>
public sealed class RtmButtonAliasRoom(Action lineUp, Action start)
{
    public LabelButton Main { get; } = LabelButton.InDialog("C_LIVE_LINE_UP", 200, lineUp, ButtonKind.Primary);

    public LabelButton Other { get; } = LabelButton.InDialog("C_LIVE_START", 160, start);

    public void Show(bool isRoomOwner, bool isReady)
    {
        var (main, other) = (("C_LIVE_LINE_UP", lineUp), ("C_LIVE_START", start));
        if (isRoomOwner && isReady) (main, other) = (other, main);
        (Main.textId, Main.Clicked) = main;
        (Other.textId, Other.Clicked) = other;
        Other.Object.ActiveSelf = isRoomOwner;
        var (face, kind) = (Main.Get<ButtonFace>()!, isRoomOwner || !isReady ? ButtonKind.Primary : ButtonKind.Secondary);
        if (face.Kind != kind) face.Kind = kind;
    }
}
