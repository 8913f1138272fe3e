using Zel.Engine;

namespace Zel;

/// <summary>
/// A box that a click marks as done and that stays so until the screen says otherwise. Its object's name begins with its
/// number among its neighbours.
/// </summary>
public sealed class CheckBoxController : TouchButton
{
    public enum ECheckBoxState
    {
        CHECK,
        DISABLE,
        DONE,
        MAX,
    }

    private ECheckBoxState m_eCheckState;
    private CheckBoxFace? face;

    public CheckBoxController() => Size = new(Theme.HitMinimum);

    /// <summary>Own pictures of the states, in their order; the usual box when the layout names none.</summary>
    public List<SceneObject> m_checkBoxList { get; init; } = [];

    /// <summary>Hears of each click with the box's number.</summary>
    public Action<int>? m_callBack { get; set; }

    public ECheckBoxState ECheckState
    {
        get => m_eCheckState;
        set
        {
            m_eCheckState = value;
            defaultCheckBoxState();
        }
    }

    /// <summary>Shows the look of the state and no other.</summary>
    public void defaultCheckBoxState()
    {
        if (m_eCheckState is < ECheckBoxState.CHECK or >= ECheckBoxState.MAX)
        {
            Debug.LogWarning("m_eCheckState Out = MAX Or ???");
            return;
        }
        for (var i = 0; i < m_checkBoxList.Count; i++) m_checkBoxList[i].ActiveSelf = i == (int)m_eCheckState;
        OnState();
    }

    /// <summary>What a click does.</summary>
    public void onClickCheckBox()
    {
        changeBoxState();
        if (char.IsAsciiDigit(Name.FirstOrDefault())) m_callBack?.Invoke(Name[0] - '0');
    }

    /// <summary>Marks the box as done, unless it is out of use.</summary>
    public void changeBoxState()
    {
        if (ECheckState is ECheckBoxState.CHECK) ECheckState = ECheckBoxState.DONE;
        else defaultCheckBoxState();
    }

    protected override void OnCreate()
    {
        if (m_checkBoxList.Count == 0) face = Object.Add(new CheckBoxFace());
        base.OnCreate();
        defaultCheckBoxState();
    }

    protected override void OnState()
    {
        if (face is null) return;
        // A box out of use still answers clicks, so its look is not that of a disabled button.
        face.State = State | m_eCheckState switch
        {
            ECheckBoxState.DISABLE => FaceState.Disabled,
            ECheckBoxState.DONE => FaceState.Selected,
            _ => 0,
        };
    }

    protected override void OnClick()
    {
        if (ECheckState != ECheckBoxState.DISABLE) Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        base.OnClick();
        onClickCheckBox();
    }
}
