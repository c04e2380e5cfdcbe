namespace GameClient;

public class ModWorldBoss : ClientModule;
