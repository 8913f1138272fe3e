using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// A button that stands in a scene by itself: it looks where the pointer is through the camera that shows it. It may keep its
/// state, and fire when the touch begins.
/// </summary>
public sealed class SimpleButton : Component
{
    private Renderer? drawn;
    private Camera? camera;
    private Vector3 home, homeScale;

    /// <summary>One switch for all these buttons.</summary>
    public static bool Enable { get; set; } = true;

    /// <summary>What is drawn and touched; the own object when the layout names none.</summary>
    public SceneObject? m_objButton { get; set; }

    /// <summary>The camera for the touch test; that of the tagged object when the layout names none.</summary>
    public Camera? m_Camera { get; set; }

    public string m_strSearchCameraTag { get; set; } = "MainCamera";

    /// <summary>The looks pressed or on, and released or off. A face of the look needs none: it knows its states.</summary>
    public Material? m_MaterialOn { get; init; }
    public Material? m_MaterialOff { get; init; }

    /// <summary>Keeps being on or off between touches.</summary>
    public bool m_bToggle { get; init; }

    public bool On { get; set; }

    /// <summary>The pressed size as a share of the usual one.</summary>
    public float PushScl { get; set; } = 1;

    /// <summary>How far it goes right and down when it is pressed.</summary>
    public float PushOfs { get; init; }

    /// <summary>Fires when the touch begins, not when it ends.</summary>
    public bool PushTrigger { get; set; }

    public string m_strPushButton { get; set; } = LabelButton.DEFAULT_SE_CLICK;

    public Component? scriptWithMethodToInvoke { get; set; }

    public string methodToInvokeOnSelect { get; set; } = "";

    /// <summary>Handed to the method; none for a method without a value.</summary>
    public object? methodParam { get; set; }

    /// <summary>A touch that began on the button goes on.</summary>
    public bool IsTouch { get; private set; }

    protected override void OnStart()
    {
        m_objButton ??= Object;
        drawn = m_objButton.Get<Renderer>();
        (home, homeScale) = (m_objButton.LocalPosition, m_objButton.LocalScale);
        camera = m_Camera ?? World.FindByTag(m_strSearchCameraTag)?.Get<Camera>();
        Show(false);
    }

    protected override void OnFrame()
    {
        if (drawn is null) return;
        if (m_bToggle) Show(On);
        if (!Enable || DialogManager.Instance.IsModal)
        {
            if (IsTouch) End();
            return;
        }
        var input = World.Input;
        var isOver = IsOver();
        if (!IsTouch && input.IsPressed && isOver)
        {
            IsTouch = true;
            Place(new(PushOfs, -PushOfs, 0), PushScl);
            if (PushTrigger) Fire();
        }
        if (!IsTouch) return;
        if (!m_bToggle) Show(isOver);
        if (input is { IsReleased: false, IsLost: false }) return;
        if (input.IsReleased && !PushTrigger && isOver) Fire();
        End();
    }

    private void End()
    {
        IsTouch = false;
        Place(Vector3.Zero, 1);
        if (!m_bToggle) Show(false);
    }

    private void Place(Vector3 shift, float scale)
    {
        m_objButton!.LocalPosition = home + shift;
        m_objButton.LocalScale = homeScale * scale;
    }

    private void Fire()
    {
        if (m_bToggle) On = !On;
        scriptWithMethodToInvoke?.Send(methodToInvokeOnSelect, methodParam);
        Sound.PlaySe(m_strPushButton);
    }

    private bool IsOver()
    {
        if ((camera ?? Utility.GetUiCamera()) is not { IsAlive: true } seer || (World.Touches.Mask >> Object.Layer & 1) == 0) return false;
        var depth = Vector3.Transform(m_objButton!.Position, seer.View).Z;
        var point = m_objButton.ToLocal(seer.ScreenToWorld(new(World.Input.Pointer, depth)));
        var (low, high) = (drawn!.Bounds.Min, drawn.Bounds.Max);
        return point.X >= low.X && point.X <= high.X && point.Y >= low.Y && point.Y <= high.Y;
    }

    private void Show(bool isOn)
    {
        if (drawn is Face face) face.State = isOn ? m_bToggle ? FaceState.Selected : FaceState.Pressed : FaceState.Normal;
        if ((isOn ? m_MaterialOn : m_MaterialOff) is not { } material) return;
        if (drawn is Picture picture) (picture.Texture, picture.Tint) = (material.Texture, material.Colour);
        else if (drawn is MeshRenderer mesh) mesh.Materials[0] = material;
    }
}
