/*
 * Declares the chat type as a ClientModule without adding members here.
 */
namespace GameClient;

public class ModChat : ClientModule;
