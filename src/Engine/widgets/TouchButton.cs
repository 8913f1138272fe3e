using System.Collections;
using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// A rectangle that can be clicked, by pointer or keyboard. It calls its target a moment after the click, never inside it.
/// The faces on its object and on the children of that show its state.
/// </summary>
public class TouchButton : Component, IFocusable
{
    /// <summary>Nobody takes more than 0.4 seconds for it, but the frames that notice its halves may lie further apart.</summary>
    internal const float DoubleClickTime = .45f;

    private Vector2 size;
    private double changedAt;
    private bool isEnabled = true, isSelected, isHovered, isPressed, isEcho;
    private FaceState state;

    /// <summary>What can be touched, around the object's middle.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            if (Collider is { } box) box.Size = new(value, 0);
            OnResize();
        }
    }

    /// <summary>False for a piece that only looks like one: no shape is made for it.</summary>
    public bool IsTouchable { get; init; } = true;

    /// <summary>
    /// It spends or sends something, or does something else after each click: it takes no second half of a double click or double press,
    /// not even of its own, and no click in the moment in which it comes up.
    /// </summary>
    public bool IsWary { get; set; }

    /// <summary>
    /// A wary button that spends, sends and starts nothing: whoever presses Enter again and again gets on, a moment for each page. Any
    /// other takes only the first of these presses.
    /// </summary>
    public bool IsHarmless { get; set; }

    /// <summary>The shape that takes the touches; made at creation when the layout has none.</summary>
    public BoxCollider? Collider => Object?.Get<BoxCollider>();

    /// <summary>Whether it answers; otherwise it shows that it does not.</summary>
    public bool controlIsEnabled
    {
        get => isEnabled;
        set => Change(ref isEnabled, value);
    }

    /// <summary>Marks the current choice among several.</summary>
    public bool IsSelected
    {
        get => isSelected;
        set => Change(ref isSelected, value);
    }

    /// <summary>What a click does, in code.</summary>
    public Action? Clicked { get; set; }

    /// <summary>The component whose method a click calls by name.</summary>
    public Component? scriptWithMethodToInvoke { get; set; }

    public string methodToInvoke { get; set; } = "";

    public FaceState State => state;

    protected bool HasFocus => IsWorking && World.Focus.Current == this;

    /// <summary>Buttons mark the focus only for those who use the keyboard.</summary>
    protected virtual bool ShowsFocus => HasFocus && World.Focus.IsShown;

    public void Click()
    {
        if (controlIsEnabled) OnClick();
    }

    /// <summary>The same by Enter or Space.</summary>
    public void ClickByKey()
    {
        if (IsWary && World.Focus.IsEcho && (!IsHarmless || HasJustChanged)) return;
        if (!World.Focus.Confirms(this)) return;
        changedAt = World.Time;
        Click();
    }

    public virtual void OnPress(Vector3 point)
    {
        if (isEnabled) World.Focus.Set(this);
        isEcho = IsWary && HasJustChanged;
        Change(ref isPressed, true);
    }

    public virtual void OnDrag(Vector3 point) => Change(ref isPressed, Contains(point));

    public virtual void OnRelease(Vector3 point, bool isOver)
    {
        Change(ref isPressed, false);
        if (!isOver || isEcho) return;
        changedAt = World.Time;
        Click();
    }

    public virtual void OnTouchLost() => Change(ref isPressed, false);

    public virtual void OnHover(bool isOver) => Change(ref isHovered, isOver);

    public virtual void OnFocus(bool hasIt)
    {
        ShowState();
        if (ShowsFocus && Object.GetInParents<ListItem>() is { List: { } list } row) list.Complete(row);
    }

    public virtual bool OnKey(Key key, bool shift)
    {
        // After a click Enter belongs to the main button: nobody sees that this one has the focus.
        if (key != Key.Space && (key != Key.Enter || !World.Focus.IsShown))
            return this is not ListItem && Object.GetInParents<ListItem>() is { } row && row.Step(this, key);
        ClickByKey();
        return true;
    }

    public virtual void OnType(string text) { }

    /// <summary>Calls the target; derived widgets put their own work before it.</summary>
    protected virtual void OnClick()
    {
        if (Object.GetInParents<ItemList>() is { } list) list.LastClickedControl = this;
        CallTarget(Clicked);
    }

    protected void CallTarget(Action? call)
    {
        if (call is not null) Run(Soon(call));
        scriptWithMethodToInvoke?.SendSoon(methodToInvoke);
    }

    /// <summary>The size has changed; also runs once at creation.</summary>
    protected virtual void OnResize() { }

    /// <summary>The state has changed; also runs once at the start.</summary>
    protected virtual void OnState()
    {
        Tell(Object);
        // A button inside a row has a state of its own.
        foreach (var child in Object.Children)
            if (child.Get<TouchButton>() is null)
                Tell(child);

        void Tell(SceneObject place)
        {
            foreach (var component in place.Components)
                if (component is IFace face)
                    face.State = state;
        }
    }

    protected override void OnCreate()
    {
        if (IsTouchable && Collider is null) Object.Add(new BoxCollider { Size = new(size, 0) });
        OnResize();
        state = Now;
        OnState();
    }

    protected override void OnEnable() => changedAt = World.Time;

    protected override void OnDisable()
    {
        isHovered = isPressed = false;
        ShowState();
    }

    protected bool Contains(Vector3 worldPoint)
    {
        var point = Vector3.Abs(Object.ToLocal(worldPoint));
        return point.X <= size.X / 2 && point.Y <= size.Y / 2;
    }

    private FaceState Now =>
        (isEnabled ? 0 : FaceState.Disabled) | (isSelected ? FaceState.Selected : 0) | (isHovered ? FaceState.Hovered : 0)
        | (isPressed ? FaceState.Pressed : 0) | (ShowsFocus ? FaceState.Focused : 0);

    private bool HasJustChanged => World.Time - changedAt < DoubleClickTime;

    private static IEnumerator Soon(Action call)
    {
        yield return null;
        call();
    }

    private void Change(ref bool flag, bool value)
    {
        if (flag == value) return;
        flag = value;
        ShowState();
    }

    protected void ShowState()
    {
        if (Object is null || state == Now) return;
        state = Now;
        OnState();
    }
}
