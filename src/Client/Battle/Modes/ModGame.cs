namespace GameClient;

public class ModGame : ClientModule;
