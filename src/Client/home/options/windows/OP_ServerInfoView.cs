namespace Zel.Home;

/// <summary>Tells where the player plays, and lets him leave for the title, which then asks for region and server.</summary>
public sealed class OP_ServerInfoView : GameWindow
{
    private const float ServerXInDevelopment = 200;

    public required Label RegionLabel { get; init; }
    public required Label ServerLabel { get; init; }

    public void OnClickExitButton() => Push(() =>
    {
        isPushButton = true;
        Settings.Instance.ResetConfig();
        GameStateManager.GotoLogin();
    });

    protected override void OnOpen()
    {
        var (settings, line) = (Settings.Instance, ServerLabel.Object.Parent!);

        // A game that has never reached a server knows no names.
        var unknown = TextDataManager.Change("C_OPTION_LABEL_UNKNOWN");
        RegionLabel.Text = settings.All.GetValueOrDefault(settings.Current.LOCALE)?.LOCALE_NAME ?? unknown;
        ServerLabel.Text = settings.Current.GAME_SERVER_NAME ?? unknown;
        if (settings.ForDevelopment) line.LocalPosition = line.LocalPosition with { X = ServerXInDevelopment };
    }
}
