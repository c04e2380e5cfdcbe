namespace GameClient;

public class ModMoneyTree : ClientModule;
