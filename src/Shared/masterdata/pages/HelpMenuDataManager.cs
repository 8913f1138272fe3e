/*
 * Binds the help menu rows to the table "help_menus" through ManagerBase.
 */
namespace Zel;

public class HelpMenuDataManager() : ManagerBase<HelpMenuDataManager, HelpMenuData>("help_menus");
