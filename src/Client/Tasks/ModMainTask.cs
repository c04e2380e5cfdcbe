namespace GameClient;

public class ModMainTask : ClientModule;
