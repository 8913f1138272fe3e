/*
 * Builds a window from the pieces that Template makes and fits them to windowWidth and
 * windowHeight around the object's middle. CreatePart fills partList on creation, and UpdatePart,
 * which reads it, follows at the start; call UpdatePart again after a size or the label changes.
 * Each row is laid from left to right, every part starting at the right edge that Place gave back
 * for the one before.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>A window of nine parts with a tab at its upper left corner, laid out from a size.</summary>
public sealed class InfomationWindow : Component
{
    /// <summary>
    /// The order is part of the layout: a value is the index into partList, and PlaceRow counts on
    /// left, centre and right following each other. Kind stays last, as its value is the number of
    /// parts.
    /// </summary>
    public enum Part
    {
        TopLeftTabLeft,
        TopLeftTabCenter,
        TopLeftTabRight,
        TopCenter,
        TopRight,
        MiddleLeft,
        MiddleCenter,
        MiddleRight,
        BottomLeft,
        BottomCenter,
        BottomRight,
        Kind,
    }

    public int windowWidth, windowHeight;
    /// <summary>What is written on the tab, and how far it may reach over the tab's left part.</summary>
    public FlatRenderer? tabLabel;
    public int tabPermitL, tabOffsetY;
    /// <summary>Put at the upper left corner of the window's body.</summary>
    public SceneObject? anchorObject;
    public Vector3 anchorMargin = new(0, 0, -.1f);

    /// <summary>Makes the piece for each part.</summary>
    public required Func<Part, FlatRenderer> Template { get; init; }

    public FlatRenderer[] partList { get; private set; } = [];

    private FlatRenderer this[Part part] => partList[(int)part];

    public void CreatePart()
    {
        partList = [.. Enumerable.Range(0, (int)Part.Kind).Select(i => Template((Part)i))];
        for (var i = 0; i < partList.Length; i++)
        {
            var name = ((Part)i).ToString();
            World.Add(new(name) { Layer = Object.Layer, ActiveSelf = Object.ActiveSelf, Components = { partList[i] } }, Object);
        }
    }

    public void UpdatePart()
    {
        // Whole numbers are halved towards zero: a width of 301 gives a left edge of -150 and a
        // right one of 151.
        int left = -windowWidth / 2, top = windowHeight / 2;
        var restH = windowHeight - this[Part.TopCenter].Size.Y - this[Part.BottomCenter].Size.Y;
        var restW = windowWidth - this[Part.MiddleLeft].Size.X - this[Part.MiddleRight].Size.X;
        // A window too small for its borders is only reported; the layout goes on with the
        // negative rest.
        if (restH < 0) Complain("restH", restH);
        if (restW < 0) Complain("restW", restW);

        var x = Place(Part.TopLeftTabLeft, left, top);
        if (tabLabel is not null)
        {
            var size = tabLabel.Size;
            // The tab's middle takes what the label does not lay over the left part. A label of
            // 100 with a permit of 10 gives 90, and both end at the same right edge.
            this[Part.TopLeftTabCenter].Size = this[Part.TopLeftTabCenter].Size with { X = MathF.Max(size.X - tabPermitL, 0) };
            tabLabel.Object.Position = Object.Position + new Vector3(x + size.X / 2 - tabPermitL, top - size.Y / 2 + tabOffsetY, -.1f);
        }
        x = Place(Part.TopLeftTabCenter, x, top);
        x = Place(Part.TopLeftTabRight, x, top);
        // Fills the row up to the right border's width. In a window of 400 with the tab ending at
        // -80 and a right border of 20, that is 200 - 20 + 80 = 260.
        this[Part.TopCenter].Size = this[Part.TopCenter].Size with { X = left + windowWidth - this[Part.MiddleRight].Size.X - x };
        x = Place(Part.TopCenter, x, top);
        Place(Part.TopRight, x, top);

        var y = top - this[Part.TopCenter].Size.Y;
        this[Part.MiddleLeft].Size = this[Part.MiddleLeft].Size with { Y = restH };
        this[Part.MiddleCenter].Size = new(restW, restH);
        this[Part.MiddleRight].Size = this[Part.MiddleRight].Size with { Y = restH };
        PlaceRow(Part.MiddleLeft, left, y);
        this[Part.BottomCenter].Size = this[Part.BottomCenter].Size with { X = restW };
        PlaceRow(Part.BottomLeft, left, y - restH);

        // The anchor gets a world position, so it need not be a child of this object.
        if (anchorObject is not null) anchorObject.Position = Object.Position + new Vector3(left, y, 0) + anchorMargin;
    }

    protected override void OnCreate() => CreatePart();

    protected override void OnStart() => UpdatePart();

    private void PlaceRow(Part first, float x, float y)
    {
        for (var i = 0; i < 3; i++) x = Place(first + i, x, y);
    }

    /// <summary>Places a part by its left and upper edge; gives back its right edge.</summary>
    private float Place(Part part, float x, float y)
    {
        var size = this[part].Size;
        this[part].Object.LocalPosition = new(x + size.X / 2, y - size.Y / 2, 0);
        return x + size.X;
    }

    private void Complain(string what, float value)
    {
        Debug.LogWarning($"InfomationWindow#UpdatePart wrong {what}={value}");
        Debug.LogWarning($"InfomationWindow#UpdatePart parent={Object.Parent?.Name}");
    }
}
