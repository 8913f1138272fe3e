/*
 * Binds the domain rows to their table; ManagerBase supplies the behaviour.
 */
namespace Zel;

public class DomainDataManager() : ManagerBase<DomainDataManager, DomainData>("master_domains");
