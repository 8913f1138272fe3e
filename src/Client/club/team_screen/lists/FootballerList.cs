using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>A list of the team screen's footballers. Its rows stay, and the keyboard on them, as long as their number does.</summary>
public abstract class FootballerList(TeamManager screen) : TeamPiece(screen)
{
    private const float HeadingHeight = 36;

    private int count = -1;

    public ListPane list { get; init; } = new();

    /// <summary>Who stands in the rows; null for the heading of the bench.</summary>
    protected abstract Player?[] Footballers { get; }

    protected override void Begin() => teamManager.dAndD.HeldChanged += Show;

    protected override void Show()
    {
        var players = Footballers;
        if (players.Length != count) list.Show(players, CreateRow, keepPlace: true);
        count = players.Length;
        foreach (var (index, player) in players.Index())
            if (player != null) list.List.GetItem(index).Get<PlayerListItem>()!.UpdatePlayer(player);
    }

    private SceneObject CreateRow(Player? player) => player != null ? PlayerListItemLayout.Create(teamManager, player) : new("Heading")
    {
        Components = { new ListItem { IsTouchable = false, Size = new(0, HeadingHeight) } },
        Children = { Piece.At(8 - list.Size.X / 2, -4, new Label { textId = "C_TEAM_LABEL_SUBSTITUTES", Pivot = new(0, .5f) }) },
    };
}

/// <summary>The eleven of the side on show, and below them the own substitutes.</summary>
public sealed class SelectStartingLinup(TeamManager screen) : FootballerList(screen)
{
    protected override Player?[] Footballers => teamManager.nowShowing is var team && team.subPlayers.Any(player => player != null)
        ? [.. team.Starters, null, .. team.subPlayers.OfType<Player>()]
        : [.. team.Starters];
}

/// <summary>One page of the reserves.</summary>
public sealed class SelectReserveMemberEX(TeamManager screen) : FootballerList(screen)
{
    public required FootballerPagerBar Controls { get; init; }

    private FootballerFilterAndSort<TeamManager.playerIdData> Pager => teamManager.footballerFilterAndSort;

    protected override Player?[] Footballers => [.. Pager.GetCurrentPageProcessFootballerList().Select(entry => entry.Footballer)];

    protected override void Begin()
    {
        base.Begin();
        if (teamManager.isHalf) list.Empty.Say("users-group", "C_TEAM_LABEL_NO_RESERVES_AT_HALF_TIME");
        Controls.Changed = () =>
        {
            Show();
            list.List.ScrollListTo(0);
        };
    }

    protected override void Show()
    {
        // The last man of the last page may just have left it.
        if (Pager.GetPageLength() == 0) Pager.PrevPage();
        base.Show();
        Controls.Object.ActiveSelf = Pager.GetFootballerList().Count > 0;
        Controls.UpdateView();
    }
}
