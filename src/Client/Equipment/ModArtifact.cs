/*
 * Declares a client module that adds no members of its own.
 */
namespace GameClient;

public class ModArtifact : ClientModule;
