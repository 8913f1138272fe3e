namespace Zel.Network;

/// <summary>Whose footballers a club borrows, whatever for.</summary>
public interface IHelperSetting
{
    const int Automatic = 0, Manual = 1, Places = 5;

    int Mode { get; set; }

    /// <summary>The clubs that were chosen by hand, one for each of the <see cref="Places"/>; 0 for an empty one.</summary>
    int[] Lenders { get; set; }
}
