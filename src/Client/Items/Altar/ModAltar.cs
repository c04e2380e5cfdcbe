namespace GameClient;

public class ModAltar : ClientModule;
