using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The eight seats of a room in two columns. Clubs keep their order, and move up when one leaves.</summary>
public sealed class RtmTemaPlateGrid : Composite
{
    public static readonly Vector2 Size = new(620, 420);

    private const int Columns = 2, Rows = BracketPlan.StartingSlots / Columns;

    private static readonly Vector2 step = (Size + new Vector2(Theme.PanelGap)) / new Vector2(Columns, Rows);

    private readonly RtmTemaPlate[] mTeamPlates =
        [.. Enumerable.Range(0, Columns * Rows).Select(_ => new RtmTemaPlate { Size = step - new Vector2(Theme.PanelGap) })];

    public int ValidTeamPlateCount => mTeamPlates.Count(plate => plate.Team != null);

    public RtmTemaPlate? GetTeamPlate(RtmTeam team) => Array.Find(mTeamPlates, plate => team.Is(plate.Team));

    /// <param name="tapOf">What a tap on a club's plate does; null for nothing.</param>
    public void Show(IEnumerable<RtmTeam> teams, int seats, Func<RtmTeam, Action?>? tapOf = null)
    {
        var ordered = teams.OrderBy(team => GetTeamPlate(team) is { } plate ? Array.IndexOf(mTeamPlates, plate) : int.MaxValue).ToArray();
        foreach (var (place, plate) in mTeamPlates.Index())
        {
            if (place < ordered.Length) plate.Setup(ordered[place], tapOf?.Invoke(ordered[place]));
            else plate.Erase(isFree: place < seats);
        }
    }

    protected override IEnumerable<SceneObject> Build() => mTeamPlates.Select((plate, place) =>
        Piece.At((place % Columns - (Columns - 1) / 2f) * step.X, ((Rows - 1) / 2f - place / Columns) * step.Y, plate));
}
