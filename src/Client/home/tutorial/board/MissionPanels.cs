/*
 * Builds one panel per mission and switches it between covered and free. Build fills the panel
 * list, which the other methods index by mission number less one, so they work only after it has
 * run. Show sets the state of all panels, and Free changes one by calling Show again. The panels
 * take no clicks until Wake; from then on a click passes the mission number to Chosen.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>Three by three panels over one picture: each mission that is cleared frees its part.</summary>
public sealed class MissionPanels : Composite
{
    public static readonly Vector2 PanelSize = new(200, 160);

    private const int Columns = 3;
    private const float Inset = 2, Padding = 16;

    /// <summary>
    /// In order of mission number: mission 1 lies at index 0.
    /// </summary>
    private readonly List<(LabelButton Button, PanelFace Face, SceneObject Cover, SceneObject Tick)> panels = [];

    public Action<int>? Chosen { get; set; }

    /// <summary>Says how many are cleared.</summary>
    public required Label Count { get; init; }

    /// <summary>What the panels cover.</summary>
    public static Picture CreatePicture() =>
        new() { Texture = Pictures.Load(new("Tutorial2/board"))?.DecodeAhead(), Size = Columns * PanelSize };

    public Vector3 PlaceOf(int no) => panels[no - 1].Button.Object.Position;

    public bool IsCovered(int no) => panels[no - 1].Cover.ActiveSelf;

    public void Show(Predicate<int> isFree)
    {
        foreach (var no in MissionBoard.Numbers)
        {
            var (_, face, cover, tick) = panels[no - 1];
            tick.ActiveSelf = isFree(no);
            // Cover and tick are opposites, and the face must follow the cover, since it paints
            // the opaque ground under it.
            cover.ActiveSelf = face.IsCovering = !tick.ActiveSelf;
        }
        // Counts by the covers, so it has to come after the loop.
        Count.Text = $"{MissionBoard.Numbers.Count(no => !IsCovered(no))} / {MissionBoard.Count}";
    }

    /// <summary>
    /// Show asks about a panel before it changes that panel's cover, so the others keep their
    /// state.
    /// </summary>
    public void Free(int number) => Show(no => no == number || !IsCovered(no));

    /// <summary>From now on the panels answer.</summary>
    public void Wake()
    {
        foreach (var panel in panels) panel.Button.Collider!.Enabled = true;
    }

    protected override IEnumerable<SceneObject> Build() =>
    [
        At(0, 0, CreatePicture()),
        .. MissionBoard.Numbers.Select(CreatePanel),
    ];

    private SceneObject CreatePanel(int no)
    {
        // Counts from the top left, row by row: mission 6 gives 5 = 1 * 3 + 2, so row 1 and column
        // 2, which is placed at (200, 0).
        var (mission, (row, column)) = (Tutorial2DataManager.Get(no), Math.DivRem(no - 1, Columns));
        // 16 - 100 = -84, so the mission's name may be 168 wide.
        var left = Padding - PanelSize.X / 2;
        var cover = new SceneObject("Cover")
        {
            LocalPosition = new(0, 0, -.5f),
            Children =
            {
                At(left, 38, TextLine.Left($"{no}", TextStyles.BoardValue, 48)),
                At(-left - 36, 28, new NamedPicture { Size = 72, Picture = new(mission.icon) }),
                At(left, -52, TextLine.Left(mission.name, TextStyles.Choice, -2 * left)),
            },
        };
        var tick = At(-left - 10, -56, -.5f, new Plate { Size = new(30, 24), Tint = Theme.Success });
        tick.Children.Add(At(0, 0, -.2f, new Icon { Symbol = "check", Size = new(18), Tint = Theme.OnAccent }));
        var (button, face) = (new LabelButton { Size = PanelSize, Clicked = () => Chosen?.Invoke(no) }, new PanelFace());
        panels.Add((button, face, cover, tick));
        // The collider starts disabled, so that no mission can be chosen while the board opens or
        // plays a clear.
        return new($"Panel {no}")
        {
            LocalPosition = new(new Vector2(column - 1, 1 - row) * PanelSize, -1),
            Components = { face, new BoxCollider { Size = new(PanelSize, 0), Enabled = false }, button },
            Children = { cover, tick },
        };
    }

    private sealed class PanelFace : Face
    {
        public bool IsCovering
        {
            get;
            set
            {
                field = value;
                Repaint();
            }
        }

        public override object? Key => (base.Key, IsCovering);

        public override float Bleed => 2;

        public override void Paint(SKCanvas canvas)
        {
            var all = new SKRect(0, 0, Size.X, Size.Y);
            // A free panel is a thin veil over the picture: nothing at Hover 0, a tenth opaque at
            // Hover 1.
            using var paint = Slant.Paint(IsCovering ? Theme.Well : Theme.Text with { A = Hover / 10 });
            // A little larger, so that no light comes through between neighbours, nor below the last row.
            canvas.DrawRect(IsCovering ? SKRect.Inflate(all, 1, 1) : all, paint);
            paint.Color = Colour.Mix(Theme.Window, Theme.Control, Hover);
            if (IsCovering) canvas.DrawRoundRect(SKRect.Inflate(all, -Inset, -Inset), Theme.PanelRadius, Theme.PanelRadius, paint);
            // The gap of -3 draws the focus inside the panel, away from its neighbours.
            PaintFocus(canvas, Theme.WindowRadius, isSlanted: false, gap: -Inset - 1);
        }
    }
}
