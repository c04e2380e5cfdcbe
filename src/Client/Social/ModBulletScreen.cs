/*
 * Declares a client module that adds no members to ClientModule.
 */
namespace GameClient;

public class ModBulletScreen : ClientModule;
