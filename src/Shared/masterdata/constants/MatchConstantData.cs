/*
 * Gives the match's constants a row type apart from GameConstantData.
 */
namespace Zel;

public class MatchConstantData : ConstantData;
