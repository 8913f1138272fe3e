using Zel.Engine;

namespace Zel;

/// <summary>The endless list with the sound of the game's lists and signs at both ends.</summary>
public class ScrollListEx : UIScrollListEx
{
    public Func<SceneObject>? TemplateDec { get; init; }
    public Func<SceneObject>? TemplateInc { get; init; }
    public SceneObject? objectDec { get; init; }
    public SceneObject? objectInc { get; init; }

    public bool isPlaySeSelect { get; set; } = true;

    public string seNameSelect { get; set; } = "";

    /// <summary>Puts the selected row in the middle, always at once.</summary>
    public void SetPositionToSelectedItem(bool smooth)
    {
        if (SelectedItem is not null) GoToItem(SelectedItem.Index);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ListArrow.Create(this, TemplateDec, objectDec, isBack: true);
        ListArrow.Create(this, TemplateInc, objectInc, isBack: false);
    }

    protected override void OnSelect()
    {
        if (isPlaySeSelect) Sound.PlaySe(seNameSelect.Length > 0 ? seNameSelect : ScrollList.DEFAULT_SE_SELECTED);
        base.OnSelect();
    }
}
