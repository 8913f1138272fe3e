/*
 * Binds the formations to their table; each row builds its arrays in its own AfterSetup.
 */
namespace Zel;

public class FormationDataManager() : ManagerBase<FormationDataManager, FormationData>("formations");
