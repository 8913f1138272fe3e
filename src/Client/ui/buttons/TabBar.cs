using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Several choices side by side, around the middle of its object. The plate under the chosen one glides to the next.</summary>
public sealed class TabBar : Component
{
    private readonly Plate plate = new() { Radius = Theme.ControlRadius };
    private LabelButton[] tabs = [];

    public required IReadOnlyList<string> Texts { get; init; }

    public Vector2 TabSize { get; init; } = new(120, Theme.TabHeight);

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
            plate.Object.MoveTo(tabs[value].Object.LocalPosition with { Z = plate.Object.LocalPosition.Z }, Theme.TabTime, EaseType.InOutCubic);
        }
    }

    protected override void OnCreate()
    {
        tabs = [.. Texts.Select((text, i) => new LabelButton { Size = TabSize, Text = text, IsSelected = i == Selected, Clicked = () => Choose(i) })];
        plate.Size = TabSize - new Vector2(2 * TabFace.UsualInset);
        Object.Children.Add(new SceneObject("Plate") { Layer = Object.Layer, LocalPosition = PlaceOf(Selected) with { Z = .1f }, Components = { plate } });
        Object.Children.Add(tabs.Select((tab, i) =>
            new SceneObject(tab.Text) { Layer = Object.Layer, LocalPosition = PlaceOf(i), Components = { new TabFace { HasPlate = false }, tab } }));
    }

    private Vector3 PlaceOf(int tab) => new((tab - (Texts.Count - 1) / 2f) * TabSize.X, 0, 0);

    private void Choose(int tab)
    {
        Selected = tab;
        Chosen?.Invoke(tab);
    }
}
