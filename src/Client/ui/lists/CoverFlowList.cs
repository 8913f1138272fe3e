using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// A strip of things that is swiped sideways: the one in the middle is selected and large, its neighbours stand back step by
/// step. It is built from records.
/// </summary>
public sealed class CoverFlowList : Component
{
    private const float LeastSpeedSquared = .001f;
    private const float LeastScaleChange = 5e-6f;
    private const float LeastScale = .1f;
    private const float DepthStep = .1f;

    private readonly Swipe swipe = new();
    private readonly NotchCounter notchCounter = new();
    private (SceneObject Row, IEnumerable<KeyValuePair<string, object?>> Record)[]? m_List;
    private int m_nSelect = -1;
    private float m_fOffset, m_fLastOffset, m_fDelta;

    /// <summary>One switch for all strips.</summary>
    public static bool Enable { get; set; } = true;

    public Func<SceneObject> RowTemplate { get; init; } = () => CoverFlowListItem.Create();

    /// <summary>The scale from one step to the next.</summary>
    public float m_fSmallRate { get; init; } = .9f;

    /// <summary>The distance of neighbours.</summary>
    public float m_fItemWidth { get; init; } = 50;

    /// <summary>The speed kept from frame to frame.</summary>
    public float m_fSlowDownRate { get; init; } = .75f;

    public float m_fScalingSpeedRate { get; init; } = .2f;

    /// <summary>The share of the way to a row that is left after each frame while the strip settles.</summary>
    public float m_fPositionCorrectRate { get; init; } = .75f;

    /// <summary>Rows further from the middle are hidden.</summary>
    public int m_nDispLevel { get; init; } = 3;

    /// <summary>A shorter touch is a tap.</summary>
    public int m_nSlideStartFrame { get; init; } = 20;

    public float m_offsetY { get; init; }

    /// <summary>Measures depths from the list's own place.</summary>
    public bool m_bExceptUpdatePos { get; init; }

    /// <summary>The camera that shows the strip; the interface's when the layout names none.</summary>
    public Camera? m_Camera { get; set; }

    /// <summary>The object whose drawing is the touch area.</summary>
    public SceneObject? m_objArea { get; set; }

    /// <summary>Hears of a tap on the row in the middle.</summary>
    public Action? Tapped { get; init; }

    public int Length => m_List?.Length ?? 0;

    /// <summary>The number of the selected row, -1 while there is none. Setting it puts the nearest row there is in the middle.</summary>
    public int SelectIndex
    {
        get => m_List is null ? -1 : m_nSelect;
        set
        {
            if (m_List is null) return;
            m_nSelect = value;
            m_fOffset = -m_fItemWidth * Math.Clamp(value, 0, Math.Max(m_List.Length - 1, 0));
        }
    }

    public SceneObject? SelectItem => HasSelection ? m_List![m_nSelect].Row : null;

    public IEnumerable<KeyValuePair<string, object?>>? SelectItemData => HasSelection ? m_List![m_nSelect].Record : null;

    private bool HasSelection => m_List is not null && m_nSelect >= 0 && m_nSelect < m_List.Length;

    /// <summary>The share of its speed that the strip loses in a frame; never quite none, or it would not arrive.</summary>
    private float Braking => 1 - Math.Clamp(m_fSlowDownRate, 0, .99f);

    private float Depth => m_objArea?.Position.Z ?? Object.Position.Z;

    public IEnumerable<KeyValuePair<string, object?>> GetItem(int n) => m_List![n].Record;

    /// <summary>Builds the strip anew: a row for each record that is not empty, filled through its component of a type.</summary>
    public int SetItem(Type? type, IReadOnlyList<IEnumerable<KeyValuePair<string, object?>>> records)
    {
        Clear();
        if (type is null)
        {
            Debug.LogError("CoverFlowList error:Type is not found.");
            return 0;
        }
        m_List = [.. records.Where(record => record.Any()).Select(record => (MakeRow(type, record), record))];
        return m_List.Length;
    }

    public void Clear()
    {
        foreach (var (row, _) in m_List ?? []) row.Destroy();
        m_List = null;
        m_nSelect = -1;
        m_fOffset = 0;
    }

    /// <summary>Glides some rows on from the one that the strip is on its way to.</summary>
    public void Step(int rows)
    {
        var goal = MathF.Round(-(m_fOffset + m_fDelta / Braking) / m_fItemWidth) + rows;
        m_fDelta = (-Math.Clamp(goal, 0, Math.Max(Length - 1, 0)) * m_fItemWidth - m_fOffset) * Braking;
    }

    /// <summary>Forgets the swipe under way.</summary>
    public void Reset()
    {
        swipe.Reset();
        m_fDelta = 0;
    }

    protected override void OnStart() => m_Camera ??= Utility.GetUiCamera();

    protected override void OnFrame()
    {
        if (!Enable || DialogManager.Instance.IsModal || (World.Touches.Mask >> Object.Layer & 1) == 0)
        {
            swipe.End();
            return;
        }
        if (m_List is null) return;
        if (StripKeys.Take(World.Focus, Length) is not 0 and var rows) Step(rows);
        if (!swipe.IsTouch) TryBegin();
        if (swipe.IsTouch) Follow();
        if (!swipe.IsTouch) Settle();
        KeepInside();
        Select();
        Arrange();
    }

    private SceneObject MakeRow(Type type, IEnumerable<KeyValuePair<string, object?>> record)
    {
        var row = RowTemplate();
        row.SetLayerRecursively(Object.Layer);
        row.LocalPosition = new(0, m_offsetY, 0);
        Object.Children.Add(row);
        if (RowRecord.Find(row, type) is { } component) RowRecord.Fill(component, record);
        row.ActiveSelf = false;
        return row;
    }

    /// <summary>The pointer in units from the left, so that the strip keeps to it at every window size.</summary>
    private Vector3 Pointer => m_Camera!.ScreenToWorld(new(World.Input.Pointer, Vector3.Transform(new(0, 0, Depth), m_Camera.View).Z));

    private void TryBegin()
    {
        if (m_Camera is null || m_objArea?.Get<FlatRenderer>() is not { } area || !area.IsOver(Pointer)) return;
        if (notchCounter.Count(World.Input.SideWheel, World.Time) is not 0 and var notches) Step(-notches);
        if (!World.Input.IsPressed) return;
        swipe.Begin(Pointer.X);
        m_fLastOffset = m_fOffset;
    }

    private void Follow()
    {
        var x = Pointer.X;
        swipe.Move(x);
        m_fOffset = m_fLastOffset + swipe.Way;
        if (World.Input is { IsReleased: false, IsLost: false }) return;
        m_fDelta = swipe.End();
        // Another program has come to the front, and the strip runs on from where it was let go.
        if (!World.Input.IsReleased) return;
        // A tap beside the middle brings that row there.
        var isTap = !World.Touches.IsEcho && swipe.Frames < m_nSlideStartFrame && MathF.Abs(swipe.Way) < m_fItemWidth / 10;
        if (!isTap) return;
        m_fDelta = 0;
        var rows = (int)MathF.Round((x - Object.Position.X) / m_fItemWidth);
        Step(rows);
        if (rows == 0 && TouchArea.IsUnderPointer(m_objArea)) Tapped?.Invoke();
    }

    private void Settle()
    {
        var next = m_fOffset + m_fDelta;
        m_fDelta *= Math.Clamp(m_fSlowDownRate, 0, 1);
        if (m_fDelta * m_fDelta < LeastSpeedSquared)
        {
            m_fDelta = 0;
            var target = m_fItemWidth * MathF.Truncate(m_fOffset / m_fItemWidth - .5f);
            if ((next - target) * (next - target) > .01f) next = target + (next - target) * m_fPositionCorrectRate;
        }
        m_fOffset = next;
    }

    private void KeepInside()
    {
        var inside = Math.Clamp(m_fOffset, -Math.Max(m_List!.Length - 1, 0) * m_fItemWidth, 0);
        if (inside == m_fOffset) return;
        m_fOffset = inside;
        m_fDelta = 0;
    }

    private void Select()
    {
        if (m_List!.Length > 0) m_nSelect = Math.Clamp((int)MathF.Ceiling(-m_fOffset / m_fItemWidth - .5f), 0, m_List.Length - 1);
    }

    private void Arrange()
    {
        for (var i = 0; i < m_List!.Length; i++)
        {
            var row = m_List[i].Row;
            var steps = Math.Abs(Math.Max(m_nSelect, 0) - i);
            if (steps > m_nDispLevel)
            {
                row.ActiveSelf = false;
                continue;
            }
            var target = MathF.Pow(m_fSmallRate, steps);
            var scale = row.LocalScale.X;
            if (!row.ActiveSelf) scale = target;
            else if ((target - scale) * (target - scale) > LeastScaleChange)
                scale = MathF.Max(scale * (1 + (target - scale) * m_fScalingSpeedRate), LeastScale);
            var depth = Depth + DepthStep * steps - (m_bExceptUpdatePos ? Object.Position.Z : 0);
            row.LocalPosition = new(m_fOffset + i * m_fItemWidth, row.LocalPosition.Y, depth);
            row.LocalScale = new(scale, scale, row.LocalScale.Z);
            row.ActiveSelf = true;
        }
    }
}
