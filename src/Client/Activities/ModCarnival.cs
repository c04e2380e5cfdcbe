/*
 * Adds no members, so it behaves just as ClientModule does.
 */
namespace GameClient;

public class ModCarnival : ClientModule;
