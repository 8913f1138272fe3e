/*
 * Stacks three buttons at one place and lets Show pick the visible one from HasPoints and
 * IsBorrowed. Both setters call Show, and Build calls it too, so that a button whose flags were
 * never set starts with the plain sign. All three run the same action, so a change of sign changes
 * only the look.
 */
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Leads from a footballer's row to his profile: a plain sign, or a yellow plus while he has points to spend.</summary>
public sealed class PlayerInformationButton : Composite
{
    private const float PlusSide = 36;

    private readonly LabelButton information = Button("info-circle"), plus = Button("plus"), lender = Button("users");

    public required Action Clicked
    {
        init => information.Clicked = plus.Clicked = lender.Clicked = value;
    }

    public bool IsEnabled
    {
        set => information.controlIsEnabled = plus.controlIsEnabled = lender.controlIsEnabled = value;
    }

    public bool HasPoints
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>He belongs to another club, which the sign tells.</summary>
    public bool IsBorrowed
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override IEnumerable<SceneObject> Build()
    {
        Show();
        return [Part(information, IconButtonKind.InRow), Part(lender, IconButtonKind.InRow), Part(plus, IconButtonKind.Accent, PlusSide)];
    }

    /// <summary>
    /// One button is visible in each of the four cases. Being borrowed outranks having points: with
    /// both set, the lender's sign shows and the plus stays hidden.
    /// </summary>
    private void Show()
    {
        lender.SetVisible(IsBorrowed);
        plus.SetVisible(HasPoints && !IsBorrowed);
        information.SetVisible(!HasPoints && !IsBorrowed);
    }

    private static LabelButton Button(string icon) => new() { Icon = icon, Size = new(Theme.HitMinimum) };

    private static SceneObject Part(LabelButton button, IconButtonKind kind, float side = Theme.HitMinimum) =>
        Piece.At(0, 0, new IconButtonFace { Kind = kind, Size = new(side) }, button);
}
