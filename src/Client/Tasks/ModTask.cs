namespace GameClient;

public class ModTask : ClientModule;
