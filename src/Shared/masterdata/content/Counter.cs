namespace Zel.DataBase;

/// <summary>A column whose numbers grow from one round to the next.</summary>
/// <param name="When">The cell that a row must have for it; without one all rows count.</param>
public record Counter(string Column, int Step, (string Column, string Value)? When = null);
