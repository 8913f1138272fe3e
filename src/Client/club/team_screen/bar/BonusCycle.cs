using Zel.Match;

namespace Zel.Club;

/// <summary>
/// Shows over the own footballers the icons that a filter asks for; its first choice, all, takes turns. The choice is kept on the device.
/// </summary>
/// <param name="turns">How many kinds of icon take turns.</param>
/// <param name="show">Shows one kind over a footballer.</param>
public sealed class BonusCycle(TeamManager screen, BonusFilterButton filter, string setting, int turns, Action<Player, int> show)
    : TeamPiece(screen)
{
    private const float TurnTime = 3;

    private Player[] men = [];
    private float timer;

    public int Shown { get; private set; }

    protected override void Begin()
    {
        filter.OnClickSelectionCallBack(Preferences.Current.GetInt(setting));
        Select(filter.SelectedIndex);
        filter.mySelectedCallBack = index =>
        {
            Preferences.Current.SetInt(setting, index);
            Preferences.Current.Save();
            Select(index);
        };
    }

    protected override void Show()
    {
        men = teamManager.IsScouting ? [] : [.. teamManager.playerTeam.Members];
        Display(Shown);
    }

    protected override void OnFrame()
    {
        if (men.Length == 0 || filter.SelectedIndex != 0 || (timer += World.Delta) < TurnTime) return;
        timer = 0;
        Display((Shown + 1) % turns);
    }

    private void Select(int index)
    {
        timer = 0;
        Display(Math.Max(index - 1, 0));
    }

    private void Display(int kind)
    {
        Shown = kind;
        foreach (var player in men) show(player, kind);
    }
}
