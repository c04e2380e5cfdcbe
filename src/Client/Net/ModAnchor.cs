/*
 * Declares a client module that adds nothing to ClientModule's own behaviour.
 */
namespace GameClient;

public class ModAnchor : ClientModule;
