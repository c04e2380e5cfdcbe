namespace GameClient;

public class ModPlayer : ClientModule;
