namespace GameClient;

public class ModScript : ClientModule;
