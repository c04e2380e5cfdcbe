namespace GameClient;

public class ModShop : ClientModule;
