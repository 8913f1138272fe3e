/*
 * Gives the game's constants a row type apart from MatchConstantData.
 */
namespace Zel;

public class GameConstantData : ConstantData;
