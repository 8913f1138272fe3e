using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Several choices in a line or a column, around its object. The plate under the chosen one glides to the next.</summary>
public sealed class TabBar : Component
{
    private const float PlateZ = .1f;

    private readonly Plate plate = new() { Radius = Theme.ControlRadius };
    private LabelButton[] tabs = [];

    public required IReadOnlyList<string> Texts { get; init; }

    public Vector2 TabSize { get; set; } = new(120, Theme.TabHeight);

    /// <summary>One below the other, with their words at the left.</summary>
    public bool IsUpright { get; init; }

    /// <summary>Of all tabs together.</summary>
    public Vector2 Size => TabSize + Vector2.Abs(Step) * (Texts.Count - 1);

    private Vector2 Step => IsUpright ? new(0, -TabSize.Y - Theme.RowGap) : new(TabSize.X, 0);

    /// <summary>Hears of each choice by the player.</summary>
    public Action<int>? Chosen { get; init; }

    /// <summary>The number of the chosen tab. Setting it tells nobody.</summary>
    public int Selected
    {
        get;
        set
        {
            field = value;
            if (tabs.Length == 0) return;
            for (var i = 0; i < tabs.Length; i++) tabs[i].IsSelected = i == value;
            plate.Object.MoveTo(PlaceOf(value) with { Z = PlateZ }, Theme.TabTime, EaseType.InOutCubic);
        }
    }

    /// <summary>A tab that leads nowhere for now is faint and can't be pressed.</summary>
    public void Allow(int tab, bool isAllowed) => tabs[tab].controlIsEnabled = isAllowed;

    protected override void OnCreate()
    {
        plate.Size = TabSize - new Vector2(2 * TabFace.UsualInset);
        Add("Plate", PlaceOf(Selected) with { Z = PlateZ }, plate);
        tabs = [.. Texts.Select((text, i) =>
            new LabelButton { Size = TabSize, Text = text, IsLeft = IsUpright, Clicked = () => Choose(i) })];
        for (var i = 0; i < tabs.Length; i++)
        {
            tabs[i].IsSelected = i == Selected;
            Add(Texts[i], PlaceOf(i), new TabFace { SharedPlate = plate }, tabs[i]);
        }
    }

    private void Add(string name, Vector3 place, params Component[] components) =>
        Object.Children.Add(new SceneObject(name) { Layer = Object.Layer, LocalPosition = place, Components = { components } });

    private Vector3 PlaceOf(int tab) => new((tab - (Texts.Count - 1) / 2f) * Step, 0);

    private void Choose(int tab)
    {
        Selected = tab;
        Chosen?.Invoke(tab);
    }
}
