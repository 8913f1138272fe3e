namespace Zel;

/// <summary>Limits, prices, times and switches of the game.</summary>
public class GameConstantDataManager() : ConstantManagerBase<GameConstantDataManager, GameConstantData>("game_constants");
