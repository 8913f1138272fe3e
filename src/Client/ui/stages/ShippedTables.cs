using Zel.DataBase;
using Zel.Engine;

namespace Zel;

/// <summary>Gives a stage the tables that ship with the game, which a whole game loads at its start, and a club to play with.</summary>
public static class ShippedTables
{
    public static void Load()
    {
        if (ClientState.Current.User is null) ClientState.Current = new StageClub();
        if (TextDataManager.Count > 0) return;
        DataDefine.ReadResource = path => World.Current.Resources.Text(Path.ChangeExtension(path, null));
        foreach (var table in DataDefine.AllManager) table.LocalSetup();
    }

    private sealed class StageClub : ClientState
    {
        public override UserData User { get; } = new()
        {
            club_name = "Merrow Bay", invitation_id = "MB24", game_point = 480, tutorial = TutorialState.COMPLETION,
        };
    }
}
