/*
 * Overrides nothing, so ClientModule's own handling applies throughout.
 */
namespace GameClient;

public class ModLimitHero : ClientModule;
