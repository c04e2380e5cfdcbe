namespace GameClient;

public class ModNetwork : ClientModule;
