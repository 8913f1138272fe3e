namespace Zel;

/// <summary>Not among the tables that the server delivers: it is empty until somebody sets it up.</summary>
public class LoginBonusDataManager() : ManagerBase<LoginBonusDataManager, LoginBonusData>("login_bonuses");
