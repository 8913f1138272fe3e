/*
 * Builds the scene objects around one footballer on the pitch and places the parts whose width
 * varies. Create makes the token with its plates, touch area, shadow and coach mark, and fills the
 * player's two icon arrays on the way; TeamPitch adds the result to its men. Texts and role marks
 * come later: PitchToken.Show sets them and then calls Arrange, which has to measure them.
 * Coordinates are the token's own, with the man's feet at zero.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>Seen from a man's feet: his name above him, his position and bonus icons at the left, his values at the right.</summary>
internal static class PitchTokenLayout
{
    /// <summary>What belongs to him, with y up.</summary>
    public static readonly SKRect Reach = new(-41, -4, 57, 74);

    /// <summary>
    /// With y up, Reach.Top is the lower edge, -4. NameTop is 73 + 6.5 + 2 = 81.5, so the focus
    /// ring is 98 wide and 85.5 high around (8, 38.75).
    /// </summary>
    private const float NameY = 73, NameHeight = 13, NameTop = NameY + NameHeight / 2 + 2;
    private const float MarkGap = 3, LeftX = -28, ValuesX = 37, ValuesTop = 66, ValuesWidth = 40;
    private const float PlatesZ = -80, ShadowZ = 100, UnitsPerMetre = 34;

    public static SceneObject Create(TeamManager screen, Player player)
    {
        var bonus = new TextDrawing { Style = TextStyles.Badge with { Size = 14, Colour = Colour.White } };
        var token = new PitchToken(screen, player)
        {
            Plates = new(),
            NameLabel = new() { Style = TextStyles.NameOn3D, textHeight = NameHeight, drawAlign = Label.Align.Center, IsNeverCut = true },
            Roles = new() { Side = 15, Pivot = new(0, .5f) },
            Energy = new() { Side = 16, Rim = 2 },
            Position = new(),
            Values = new() { IsSlanted = false, Tint = Theme.WellOn3D, Pivot = new(.5f, 1) },
            Flag = new() { Size = new(24, 16) },
            BaseValue = new()
            {
                Style = TextStyles.StatusValue with { Size = 18 }, textWidth = ValuesWidth - 4, drawAlign = Label.Align.Center,
            },
            Bonus = new() { bonusText = bonus },
            CoachMark = new(),
            Ring = new() { Size = new(Reach.Width, NameTop - Reach.Top) },
        };
        // PitchToken.Follow fades this branch by the man's distance from his place; shadow and
        // coach mark are siblings of it and keep out of that.
        var plates = new SceneObject("Plates")
        {
            LocalPosition = new(0, 0, PlatesZ),
            Components = { token.Plates },
            Children =
            {
                At(0, NameY, token.NameLabel), At(0, NameY, token.Roles), At(0, 12, token.Energy),
                At(LeftX, 22, new PositionPlate { Size = new(26, 19), IsOn3D = true }, token.Position),
                At(ValuesX, ValuesTop, 1, token.Values), At(ValuesX, ValuesTop - 11, token.Flag),
                At(Reach.MidX, (Reach.Top + NameTop) / 2, token.Ring),
                At(ValuesX, ValuesTop - 30, token.BaseValue), At(ValuesX, ValuesTop - 46, bonus, token.Bonus),
            },
        };
        Hang(player.myBonusObjects, Mark.Bonuses, 57, kind => player.HasBonus((BONUS_TYPE)kind));
        Hang(player.myCupBonusObjects, Mark.CupGroups, 41, player.MeetsCupGroup);
        var touch = new BoxCollider { Centre = new(Reach.MidX, Reach.MidY, PlatesZ), Size = new(Reach.Width, Reach.Height, 0) };
        return new("Token")
        {
            Components = { token, touch },
            Children =
            {
                new SceneObject("Shadow")
                {
                    LocalPosition = new(0, 2, ShadowZ), LocalScale = new(.24f), Components = { new GroundShadow { Size = new(140, 40) } },
                },
                new SceneObject("Metres") { LocalScale = new(UnitsPerMetre), Children = { token.CoachMark.Create() } },
                plates,
            },
        };

        // He gets only the icons that he could show.
        void Hang(SceneObject?[] icons, Mark[] marks, float y, Func<int, bool> isHis)
        {
            // One index serves as icon slot, kind of bonus and entry in marks, so marks must reach
            // as far as the icons he gets. The other slots become null. Icons of one array share a
            // single spot and start inactive.
            for (var number = 0; number < icons.Length; number++)
            {
                icons[number] = !isHis(number) ? null : new("Icon_Bonus")
                {
                    ActiveSelf = false, LocalPosition = new(LeftX + 3, y, 0),
                    Components = { new MarkRow { Side = 15, Marks = [marks[number]] } },
                };
                if (icons[number] is { } icon) plates.Children.Add(icon);
            }
        }
    }

    /// <summary>
    /// The name stands over the head as far as it and its marks stay within the token; the plate is as high as it is full.
    /// </summary>
    public static void Arrange(PitchToken token)
    {
        var marks = token.Roles.Marks.Count > 0 ? token.Roles.Size.X + MarkGap : 0;
        token.NameLabel.textWidth = Reach.Width - marks;
        var width = token.NameLabel.DrawnWidth;
        // The name is centred over the head unless its marks would pass the right edge. A name 60
        // wide with marks of 30 gives min(-30, 57 - 60 - 33) = -36: its centre moves to -6 and the
        // marks run from 27 to 57.
        var left = Math.Max(Reach.Left, Math.Min(-width / 2, Reach.Right - width - marks));
        token.NameLabel.Object.LocalPosition = new(left + width / 2, NameY, 0);
        token.Roles.Object.LocalPosition = new(left + width + MarkGap, NameY, 0);
        // The plate hangs from its top at 66 and grows downwards: 42 ends at 24, under the base
        // value at 36, and 54 ends at 12, under the bonus at 20.
        token.Values.Size = new Vector2(ValuesWidth, token.Bonus.bonusText.Text.Length > 0 ? 54 : 42);
    }
}
