/*
 * Builds the heading of a result: a constant names the piece for each place, places that name
 * neither piece are dropped, and Lay sets the first that remains at the right.
 */
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The title of a result: the round, or the name of a night cup, and the word "result".</summary>
public sealed class CupResultNameImage(CupRound round) : ResultStrip
{
    private const int Result = 0, Phase = 1, Places = 5;
    private const float Gap = 14;

    private static readonly string[] phases = ["C_CUP_RESULT_PHASE_HOME", "C_CUP_RESULT_PHASE_AREA", "C_CUP_RESULT_PHASE_BLOCK"];

    /// <summary>
    /// The final is asked for first, so phase 4 does not reach the array, which holds phases 1 to
    /// 3.
    /// </summary>
    public static string NameOf(CupRound round) =>
        round.Day is null ? round.Name : TextDataManager.Change(round.IsFinal ? "C_CUP_RESULT_PHASE_FINAL" : phases[round.Phase - 1]);

    protected override IEnumerable<SceneObject> Build() =>
        Lay([.. Enumerable.Range(0, Places).Select(PieceAt).Where(piece => piece is Result or Phase).Select(Write)], Gap);

    /// <summary>
    /// Without a constant a place holds its own number, so 2 to 4 drop out.
    /// </summary>
    private static int PieceAt(int place) =>
        GameConstantDataManager.GetConstantData($"MATCH_RESULT_TITLE_ORDER_{place}")?.intValue ?? place;

    private TextPart Write(int piece) => piece == Phase
        ? new(NameOf(round), TextStyles.SubjectName)
        : new(TextDataManager.Change("C_CUP_RESULT_TITLE"), TextStyles.SubjectName with { Colour = Theme.Muted });
}
