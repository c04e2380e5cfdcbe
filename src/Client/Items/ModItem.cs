namespace GameClient;

public class ModItem : ClientModule;
