using System.Numerics;
using Zel.Club;
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

/// <summary>The team screen of the invented club, without a server, and the hands that work it.</summary>
public sealed class TeamBench : IDisposable
{
    public TeamBench(int footballers = 43)
    {
        Stage.World.Find<Camera>()!.Object.KeepAcrossLevels = false;
        // A match that another test has finished would bring its result screen up.
        GameResult.ResetThemAll();
        StageSquad.SignIn(footballers);
    }

    public GameStage Stage { get; } = new();
    public World World => Stage.World;
    public TeamManager Screen { get; private set; } = null!;
    public Team Team => Screen.playerTeam;
    public MemberChangeWindow Window => Screen.dAndD.Window;

    public void Dispose()
    {
        World.Quit();
        ClientState.Current = new();
        Assert.Empty(Stage.Errors);
    }

    /// <param name="atRest">Waits until the men have walked to their places.</param>
    public void Open(bool atRest = true)
    {
        World.LoadLevel("Team");
        Stage.Wait(.3f);
        Screen = TeamManager.Instance!;
        if (atRest) Rest();
    }

    public void Rest()
    {
        for (var step = 0; PlayerDragAndDrop.isMoving && step < 40; step++) World.Step(.1f);
        Stage.Wait(3 * GameStage.Frame);
    }

    /// <summary>Leaves for the cut scenes and comes back, as a first half does.</summary>
    public void GoToHalfTime()
    {
        GameResult.ResetThemAll();
        new MatchPlay(Team, Screen.opposingTeam!, new(1)) { Score = GameResult.Score }.PlayHalf(false);
        Screen.ReadyForCutScene();
        Screen.game!.is2ndHalf = true;
        Open();
    }

    public void ShowTab(TeamLists.clipItemName tab)
    {
        World.Find<TeamLists>()!.BringIn(tab);
        World.Step(.3f);
        Stage.Wait();
    }

    /// <summary>Brings a footballer's row into view; a reserve must be on the page.</summary>
    public PlayerListItem RowOf(Player player)
    {
        ShowTab(player.positionID < Team.RESERVER_INDEX ? TeamLists.clipItemName.STARTING : TeamLists.clipItemName.RESERVE);
        var row = World.FindAll<PlayerListItem>(includeInactive: true).Single(row => row.m_refPlayer == player);
        var item = row.Get<ListItem>()!;
        item.List!.ScrollToItem(item);
        Stage.Wait(2 * GameStage.Frame);
        return row;
    }

    /// <summary>The pixel on a man's chest.</summary>
    public Vector2 At(Player player) => At(Screen.Pitch.PlaceOf(player) + new Vector3(0, 40, 0));

    public static Vector2 At(Vector3 place) => new(480 + place.X, 320 + place.Y);

    /// <summary>Presses on one pixel and moves to another, without letting go.</summary>
    public void Pull(Vector2 from, Vector2 to)
    {
        World.Input.Pointer = from;
        World.Input.Press();
        foreach (var place in (Vector2[])[from, from + new Vector2(0, 20), to])
        {
            World.Input.Pointer = place;
            Stage.Wait();
        }
    }

    public void Release()
    {
        World.Input.Release();
        Stage.Wait(2 * GameStage.Frame);
    }

    /// <summary>Drags a man, or the plate of his row, onto another.</summary>
    public void Drag(Player man, Player onto, bool byRow = false)
    {
        Pull(byRow || man.positionID >= Team.RESERVER_INDEX ? At(RowOf(man).posLabel.Object.Position) : At(man), At(onto));
        Release();
    }

    /// <summary>Says OK in the change window, and to the news of partners that may follow.</summary>
    public void Confirm()
    {
        Assert.True(Window.IsOpen);
        Window.OnClickOKButton();
        Stage.Wait();
        for (var step = 0; DialogManager.Instance.IsModal && step < 40; step++)
        {
            Stage.Press(Key.Enter);
            World.Step(.1f);
        }
    }
}
