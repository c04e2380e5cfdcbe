/*
 * Declares a client module that takes its whole behaviour from ClientModule.
 */
namespace GameClient;

public class ModNotification : ClientModule;
