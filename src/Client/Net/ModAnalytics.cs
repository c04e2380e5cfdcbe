/*
 * Declares a client module with no members beyond those of ClientModule.
 */
namespace GameClient;

public class ModAnalytics : ClientModule;
