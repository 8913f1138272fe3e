using Zel.Engine;
using Zel.Footballers;

namespace Zel.Legend;

/// <summary>Who stands for a legend club: its captain in its kit, or its manager's portrait. His feet are on the object.</summary>
/// <param name="height">Of the captain.</param>
/// <param name="portraitHeight">Of the manager's picture.</param>
/// <param name="portraitY">Of that picture's middle.</param>
public sealed class LegendCaptain(float height, float portraitHeight, float portraitY) : Composite
{
    private readonly Picture portrait = new() { Size = new(portraitHeight), Enabled = false };
    private LegendScheduleData? shown;

    public FootballerPreview Figure { get; } = new() { Height = height, IsCloseUp = height > Canvas.Height / 2 };

    public static string PortraitOf(LegendScheduleData visit) => "GUI/Managers/" + visit.manager_name.ToLowerInvariant().Replace(' ', '_');

    public void Show(LegendScheduleData visit)
    {
        if (shown?.id == visit.id) return;
        shown = visit;
        portrait.Enabled = visit.manager_flg != 0;
        if (portrait.Enabled) portrait.Texture = Pictures.Load(new(PortraitOf(visit)));
        if (portrait.Enabled || PcFootballerDataManager.GetPcFootBaller(visit.captain_id) is not { } captain) Figure.Show();
        else Figure.Show(FootballerLook.Of(captain, KitOf(captain)));

        UniformAvatarInfomation KitOf(PcFootballerData man) =>
            man.position_id == FootballerPositionType.GK ? visit.keeper_uniform : visit.field_uniform;
    }

    protected override IEnumerable<SceneObject> Build() => [Piece.At(0, 0, Figure), Piece.At(0, portraitY, portrait)];
}
