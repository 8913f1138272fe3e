namespace Zel.Home;

/// <summary>A developer's panel for series of unattended matches. It stores their settings and starts nothing.</summary>
public sealed class OP_AutomaticPlayView : GameWindow
{
    private readonly AutomaticPlayLayout layout;
    private AutoMatchSettings settings = new(isFriendly: false);

    public OP_AutomaticPlayView()
    {
        layout = new(this);
        layout.UserId.Finished = () => Edit(() => settings.UserId = layout.UserId.Text);
        layout.LevelRange.Changed = value => Edit(() => settings.LevelRange = (int)MathF.Round(value));
        layout.Count.Changed = value => Edit(() => settings.Count = (int)MathF.Round(value));
    }

    /// <summary>Shows what is stored for the chosen kind of match.</summary>
    public void Remind() => Edit(() => settings = new(isFriendly: layout.Modes.Selected == 1));

    public void Save() => Edit(() => settings.Save());

    public void Toggle(AutoMatchSettings.Switch flag) => Edit(() => settings.Flags ^= flag);

    /// <summary>Only the slider reaches the highest count.</summary>
    public void AddMatches(int step) => Edit(() =>
    {
        if (settings.Count + step is >= 0 and < AutoMatchSettings.MostMatches) settings.Count += step;
    });

    protected override void OnOpen()
    {
        layout.Modes.Selected = AutoMatchSettings.WasFriendly ? 1 : 0;
        Remind();
    }

    private void Edit(Action change)
    {
        change();
        layout.Show(settings);
    }
}
