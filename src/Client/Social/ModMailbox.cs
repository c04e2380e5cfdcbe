/*
 * Declares the mailbox type as a ClientModule, with no members here.
 */
namespace GameClient;

public class ModMailbox : ClientModule;
