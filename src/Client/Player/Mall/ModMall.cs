namespace GameClient;

public class ModMall : ClientModule;
