using Zel.Engine;

namespace Zel.Home;

/// <summary>One day of a stamp card.</summary>
public sealed class ContinuousLoginBonusStamp : Component
{
    private const float scale = 3, time = 3;

    /// <summary>How far and how fast cards change.</summary>
    public const float targetPositionY = 10, moveTime = .5f;

    private readonly int day;

    internal ContinuousLoginBonusStamp(int day) => this.day = day;

    public required Picture ImageStamp { get; init; }
    public required Picture ImageItem { get; init; }
    public required Picture ImageStampBG { get; init; }
    public required Picture Highlight { get; init; }
    public required Label ItemName { get; init; }
    public required Label ItemCount { get; init; }

    /// <summary>Shows what the day brings. There is no stamp on it yet.</summary>
    public void Show(CLBDisplayData sheet)
    {
        var standsOut = day >= ContinuousLoginBonusDialog.FirstHighlight;
        Paint(ImageStampBG, standsOut ? sheet.stamp_BGHIGHLIGHT : sheet.stamp_BG);
        Paint(Highlight, standsOut ? sheet.stampHighLightMaterial : null);
        var (picture, name, count) = sheet.item_img.GetValueOrDefault(day, (null, "", ""));
        Paint(ImageItem, picture);
        (ItemName.Text, ItemCount.Text) = (name, count);
        Paint(ImageStamp, null);
    }

    /// <summary>Puts a stamp on the day.</summary>
    public void SetStamp(Texture? stamp) => Paint(ImageStamp, stamp);

    /// <summary>Presses the stamp that is there onto the card.</summary>
    public void StartStampAnimation(Action callback)
    {
        var stamp = ImageStamp.Object;
        var size = stamp.LocalScale;
        stamp.LocalScale = size with { X = size.X * scale, Y = size.Y * scale };
        stamp.ScaleTo(size, time, EaseType.InExpo).Then(callback);
    }

    /// <summary>Lifts the box, as a card does that makes way for a new one.</summary>
    public void StartNewStampSheetAnimation(Action? callback = null) =>
        Object.MoveTo(Object.LocalPosition with { Y = Object.LocalPosition.Y + targetPositionY }, time).Then(() => callback?.Invoke());

    private static void Paint(Picture place, Texture? picture) => (place.Texture, place.Enabled) = (picture, picture != null);
}
