/*
 * Binds the "greeting_comments" table to its row type; the lookups come from ManagerBase.
 */
namespace Zel;

public class GreetingCommentDataManager() : ManagerBase<GreetingCommentDataManager, GreetingCommentData>("greeting_comments");
